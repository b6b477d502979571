/*
 * Draws one row with a label, the current value and an arrow, and hands each press to its owner.
 * It keeps no state: the owner passes a new `value` after a choice, and the row follows.
 */
import arrow from '@assets/taoliao/tiaoliao_arrowDown.png';
import { Image } from 'expo-image';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * A missing `value` and an empty one both disable the row, because the check is for falsiness. The
 * label that is read out is then `label` alone, as the two are joined without a space.
 */
type Props = { label: string; value?: string; onPress: () => void };

/** Shows the current choice; a tap changes it. It is disabled while there is no choice yet. */
export const ChoiceLine = ({ label, value, onPress }: Props) => (
  <Touchable
    style={styles.choice}
    role="button"
    aria-label={`${label}${value ?? ''}`}
    disabled={!value}
    onPress={onPress}
  >
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
    <Image source={arrow} style={styles.arrow} contentFit="contain" />
  </Touchable>
);

/**
 * `flex-start` keeps the row as wide as its content in a column, so the space beside the arrow
 * doesn't react to a tap.
 */
const styles = scaled({
  choice: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { fontSize: 30, lineHeight: 42, color: colors.text },
  value: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.primary },
  arrow: { width: 28, height: 28 },
});
