import { createContext, type PropsWithChildren, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardRoom } from '@/platform/KeyboardRoom';

type Props = PropsWithChildren<{
  /** Of what stands in the bar, such as a row. */
  style?: StyleProp<ViewStyle>;
  color?: string;
}>;

const IsInside = createContext(false);

/**
 * A bar at the end of a page that doesn't scroll. It stays above the keyboard and above the system's buttons, and the
 * list over it gives way:
 *
 *     <CommonPageLayout title="评论" scrollEnabled={false}>
 *       <PageList … />
 *       <BottomBar>
 *         <TextInput … />
 *       </BottomBar>
 *     </CommonPageLayout>
 *
 * Bars that stand one above the other share one around them. A form over a bar is a `KeyboardScroll` that `hasBar`.
 */
export function BottomBar({ style, color = colors.white, children }: Props) {
  const isInside = useContext(IsInside);
  return (
    <IsInside value={true}>
      <View style={{ backgroundColor: color }}>
        <View style={style}>{children}</View>
        {!isInside && <KeyboardRoom />}
      </View>
    </IsInside>
  );
}
