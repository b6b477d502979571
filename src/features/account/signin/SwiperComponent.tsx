/*
 * Shows short lines about the benefits of signing in as slides of a looping pager. The caller
 * decides the size, and the content is fixed in `SLIDES`.
 */
import chart from '@assets/images/chart.png';
import favorite from '@assets/images/favorite.png';
import gift from '@assets/images/gift.png';
import good from '@assets/images/good.png';
import promote from '@assets/images/promote.png';
import reviews from '@assets/images/reviews.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { LoopingPager } from '@/ui/pictures/LoopingPager';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Each inner array is one slide. A line's text is also its React key, so it must not occur twice
 * in the same slide.
 */
const SLIDES = [
  [
    { picture: gift, text: '成为大牛瓜分500万大奖！！！' },
    { picture: promote, text: '领取红包，可提现～' },
    { picture: chart, text: '查看大牛心水图纸, 获取高中神秘图纸！' },
  ],
  [
    { picture: good, text: '参与活动，领取积分兑换礼物～' },
    { picture: favorite, text: '参与竞猜，领取猜中大礼包！' },
    { picture: reviews, text: '获得独家资讯，助你赢大奖～' },
  ],
];

/** What somebody can do once signed in. */
export const SwiperComponent = ({ width, height }: { width: number; height: number }) => (
  <LoopingPager
    items={SLIDES}
    width={width}
    height={height}
    turnEvery={5000}
    renderItem={lines => (
      <View style={styles.slide}>
        {lines.map(({ picture, text }) => (
          <View key={text} style={styles.line}>
            <Image source={picture} style={styles.picture} />
            <Text style={styles.text} numberOfLines={1}>
              {text}
            </Text>
          </View>
        ))}
      </View>
    )}
  />
);

/**
 * Going by the pictures, three lines of 44 with two gaps of 28 take 188 of the height. `flex: 1`
 * limits the text to the width beside the picture, so a long one is cut to its single line.
 */
const styles = scaled({
  slide: { flex: 1, justifyContent: 'center', gap: 28, paddingHorizontal: 28 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 44, height: 44 },
  text: { flex: 1, fontSize: 30, color: '#434343' },
});
