import { type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

type Props = {
  title: string;
  onPress: () => void;
  /** Only its colour: a tap on a form that isn't ready says what is missing. */
  isReady?: boolean;
  restingColor?: string;
  restingTitleColor?: string;
  /** For requests that don't cover the screen. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The round button that sends a form. Its screen guards against a second tap, since the return key sends the form too. */
export function SubmitButton({
  title,
  onPress,
  isReady = true,
  restingColor = colors.disabled,
  restingTitleColor = colors.white,
  isBusy = false,
  style,
}: Props) {
  const backgroundColor = isReady ? colors.primary : restingColor;
  return (
    <Touchable
      style={[styles.button, { backgroundColor }, style]}
      onPress={onPress}
      disabled={isBusy}
      role="button"
      aria-busy={isBusy}
    >
      {isBusy ? (
        <Spinner color={colors.white} />
      ) : (
        <Text style={[styles.title, !isReady && { color: restingTitleColor }]}>{title}</Text>
      )}
    </Touchable>
  );
}

const styles = scaled({
  button: { height: 96, alignItems: 'center', justifyContent: 'center', borderRadius: 48 },
  title: { fontSize: 34, lineHeight: 48, fontWeight: '600', color: colors.white },
});
