import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { KeyboardRoom } from '@/platform/KeyboardRoom';

import { scaled } from '../sizing';

type Props = PropsWithChildren<{
  /** Of what stands in the bar, such as a row. */
  style?: StyleProp<ViewStyle>;
}>;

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
 */
export const BottomBar = ({ style, children }: Props) => (
  <View style={styles.bar}>
    <View style={style}>{children}</View>
    <KeyboardRoom />
  </View>
);

const styles = scaled({ bar: { backgroundColor: colors.white } });
