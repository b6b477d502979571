/*
 * Shows two totals, likes and collections, in a sheet with a button that closes it. The caller
 * owns `visible`: the button and the sheet both report through `onClose`, and nothing closes until
 * the caller changes the prop.
 */
import star from '@assets/images/favorite.png';
import heart from '@assets/images/good.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * The counts are optional, for a caller that hasn't loaded them yet. A missing one leaves its
 * place blank, while 0 is printed as 0.
 */
type Props = { visible: boolean; likeCount?: number; collectCount?: number; onClose: () => void };

/** How often others like and keep what a person has made. */
export const LikeCollectSummarySheet = ({ visible, likeCount, collectCount, onClose }: Props) => (
  <Sheet visible={visible} title="喜欢与收藏" closesBeside={false} onClose={onClose}>
    <View style={styles.content}>
      <Line picture={heart} text="当前获得喜欢数" count={likeCount} />
      <Line picture={star} text="当前获得收藏数" count={collectCount} />
      <Button title="我知道了" onPress={onClose} style={styles.button} />
    </View>
  </Sheet>
);

/**
 * `picture` is a number because React Native's bundler turns an imported image into an asset id.
 */
const Line = ({ picture, text, count }: { picture: number; text: string; count?: number }) => (
  <View style={styles.line}>
    <Image source={picture} style={styles.picture} />
    <Text style={styles.text}>{text}</Text>
    <Text style={styles.count}>{count}</Text>
  </View>
);

/**
 * `text` takes the free width, which pushes the count to the right edge.
 */
const styles = scaled({
  content: { paddingHorizontal: 32, paddingBottom: 32 },
  line: { height: 96, flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 56, height: 56 },
  text: { flex: 1, fontSize: 30, lineHeight: 42, color: colors.text },
  count: { fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
  button: { marginTop: 32 },
});
