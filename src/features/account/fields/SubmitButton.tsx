import { ActivityIndicator, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';

import { ColorConfig } from '@/ui/colors';
import { scaled } from '@/ui/sizing';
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
  restingColor = '#CCCCCC',
  restingTitleColor = '#FFFFFF',
  isBusy = false,
  style,
}: Props) {
  const backgroundColor = isReady ? ColorConfig.findColor('btn_border_chose') : restingColor;
  return (
    <TouchableOpacity
      style={[styles.button, { backgroundColor }, style]}
      onPress={onPress}
      disabled={isBusy}
      activeOpacity={0.7}
      role="button"
      aria-busy={isBusy}
    >
      {isBusy ? (
        <ActivityIndicator color="#FFFFFF" />
      ) : (
        <Text style={[styles.title, !isReady && { color: restingTitleColor }]}>{title}</Text>
      )}
    </TouchableOpacity>
  );
}

const styles = scaled({
  button: { height: 96, alignItems: 'center', justifyContent: 'center', borderRadius: 48 },
  title: { fontSize: 34, lineHeight: 48, fontWeight: '600', color: '#FFFFFF' },
});
