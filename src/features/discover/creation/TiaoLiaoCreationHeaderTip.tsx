/*
 * Draws a fixed block of a title, two texts and three example pictures between them. The pictures
 * are listed as third, first, second, and that is their order from left to right. Their positions
 * can serve as keys because the list never changes.
 */
import example1 from '@assets/ad_image/Post_example1.png';
import example2 from '@assets/ad_image/Post_example2.png';
import example3 from '@assets/ad_image/Post_example3.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Invites to write, with posts of others as examples. */
export const TiaoLiaoCreationHeaderTip = () => (
  <View style={styles.block}>
    <Text style={styles.title}>创作一条想法</Text>
    <Text style={styles.text}>高手云集/共创好料</Text>
    <View style={styles.examples}>
      {[example3, example1, example2].map((example, place) => (
        <Image key={place} source={example} style={styles.example} contentFit="fill" />
      ))}
    </View>
    <Text style={styles.text}>
      {CommonString.AppName}
      是认真、专业、友善的社区，请广大资深彩民发表想法，带来新的思考和新的视野！精彩想法有机会获得大奖哦！（尊重原创/禁止抄帖）
    </Text>
  </View>
);

/**
 * Three pictures of 180 take 540 of the row's 600, and space-between splits the remaining 60 into
 * two gaps of 30. A wider example narrows these gaps. The fill setting stretches a picture that
 * isn't 3 to 4, like 180 by 240.
 */
const styles = scaled({
  block: { marginBottom: 20, padding: 20, gap: 10, alignItems: 'center', backgroundColor: colors.white },
  title: { fontSize: 40, lineHeight: 54, fontWeight: '600', color: colors.text },
  text: { maxWidth: 600, fontSize: 32, lineHeight: 46, color: colors.text },
  examples: { width: 600, height: 280, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  example: { width: 180, height: 240 },
});
