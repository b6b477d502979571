/*
 * Shows a label with its value, as a button if there is something to press and as a plain row if
 * not. Both share the same content, and the chevron is there only with onPress, so that a row that
 * can't be pressed doesn't look as if it could.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { label: string; value: string; onPress?: () => void };

/** What was chosen, and the way to choose it. */
export function ChoiceRow({ label, value, onPress }: Props) {
  const content = (
    <>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value} numberOfLines={1}>
        {value}
      </Text>
      {onPress && <ChevronIcon size={calculateResponsiveWidth(40)} />}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  // Label and value are two texts, so they are joined for a screen reader into one name that tells
  // the current choice too.
  return (
    <Touchable exact style={styles.row} onPress={onPress} role="button" aria-label={label + value}>
      {content}
    </Touchable>
  );
}

const styles = scaled({
  row: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 28,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  label: { fontSize: 30, lineHeight: 42, color: colors.text },
  value: { flex: 1, fontSize: 30, lineHeight: 42, color: colors.textFaint },
});
