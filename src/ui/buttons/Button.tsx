import { type ReactNode, useContext } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { IsCovered } from '../overlays/TopView';
import { scaled } from '../sizing';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { Touchable } from './Touchable';

type Props = {
  title: string;
  onPress?: () => void;
  /** For the main action, for one that ends or removes something, for a second choice, or only text. */
  look?: keyof typeof looks;
  /** Stands before the title. */
  icon?: ReactNode;
  /** Taps are dropped, and a spinner takes the place of the title, unless the loading layer has one already. */
  busy?: boolean;
  disabled?: boolean;
  /** Milliseconds in which a tap that follows another is dropped. */
  throttle?: number;
  /** Changes only the colour: a tap still works, and tells what is missing in the form. */
  isReady?: boolean;
  restingColor?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** A button with a title. It is as wide as its place, unless its style says else. */
export function Button({
  title,
  onPress,
  look = 'filled',
  icon,
  busy,
  disabled,
  throttle,
  isReady = true,
  restingColor = colors.disabled,
  style,
  titleStyle,
}: Props) {
  const isCovered = useContext(IsCovered);
  const { ground, color } = looks[look];
  const words = disabled && look === 'plain' ? colors.disabled : color;
  return (
    <Touchable
      style={[styles.button, { backgroundColor: isReady ? ground : restingColor }, style]}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      throttle={throttle}
      role="button"
      aria-label={title}
    >
      {busy && !isCovered ? (
        <Spinner color={color} />
      ) : (
        <>
          {icon}
          <Text style={[styles.title, { color: words }, titleStyle]} numberOfLines={1}>
            {title}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const looks = {
  filled: { ground: colors.primary, color: colors.white },
  danger: { ground: colors.danger, color: colors.white },
  quiet: { ground: colors.field, color: colors.textSoft },
  plain: { ground: undefined, color: colors.primary },
};

const styles = scaled({
  button: {
    height: 88,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    borderRadius: 44,
  },
  title: { flexShrink: 1, fontSize: 32, lineHeight: 44, fontWeight: '600' },
});
