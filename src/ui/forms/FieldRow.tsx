import { Image } from 'expo-image';
import { isValidElement, type PropsWithChildren, type ReactElement, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { useBringIntoView } from '@/platform/KeyboardScroll';

import { pt, scaled } from '../sizing';

type Props = PropsWithChildren<{
  /** A picture of the app, or a drawing. */
  icon?: number | ReactElement;
  isWrong?: boolean;
  /** When this changes to a new fault, the row scrolls into view. */
  soughtBy?: object;
  /** Its background, unless it is wrong. A white row has a frame. */
  color?: string;
  wrongColor?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** Where a field of a form stands: a rounded row that turns red when its content is wrong. */
export function FieldRow({
  icon,
  isWrong,
  soughtBy,
  color = colors.white,
  wrongColor = '#FFECEC',
  style,
  children,
}: Props) {
  const row = useRef<View>(null);
  const bringIntoView = useBringIntoView();
  useEffect(() => {
    if (soughtBy && row.current) void bringIntoView(row.current);
  }, [soughtBy, bringIntoView]);

  return (
    <View
      ref={row}
      style={[
        styles.row,
        color === colors.white && styles.framed,
        { backgroundColor: isWrong ? wrongColor : color },
        style,
      ]}
    >
      {isValidElement(icon) ? icon : icon && <Image source={icon} style={styles.icon} contentFit="contain" />}
      {children}
    </View>
  );
}

const styles = scaled({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderRadius: 20,
  },
  framed: { borderWidth: pt(1), borderColor: colors.line },
  icon: { width: 44, height: 44 },
});
