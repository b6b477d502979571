/*
 * Draws one recording as a card with a still picture, a play sign over it and the title below. The
 * picture comes with the app and depends on the lottery alone: a6 has its own, and any other code,
 * or none, gets the second one.
 */
import hongKong from '@assets/ad_image/live_bg_hk6.jpg';
import macau from '@assets/ad_image/Live_lottery_initial_screen.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode, ReplayVideoRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { PlayIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * Its videoTitle follows 第 in the caption, and the whole record is given back on a press.
   */
  item: ReplayVideoRecord;
  /** The lottery that the recording belongs to; it chooses the picture. */
  code?: LotteryTypeCode | null;
  onPress: (item: ReplayVideoRecord) => void;
};

/** The way to the recording of one draw. */
export const LiveLotteryItemCell = ({ item, code, onPress }: Props) => (
  <Touchable style={styles.card} role="button" onPress={() => onPress(item)}>
    <Image source={code === 'a6' ? macau : hongKong} style={styles.picture} contentFit="fill" />
    <View style={styles.play}>
      <PlayIcon size={calculateResponsiveWidth(60)} />
    </View>
    <Text style={styles.caption} numberOfLines={1}>
      第{item.videoTitle}
    </Text>
  </Touchable>
);

/**
 * Picture and caption, 197 and 60 high, nearly fill the 258 of the card, and the hidden overflow
 * cuts the picture to the round corners. The play sign starts at 70 and is 60 high, so its middle
 * is at 100, about half the picture's height.
 */
const styles = scaled({
  card: {
    width: 345,
    height: 258,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: ColorConfig.findColor('btn_border_notChose'),
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  picture: { width: 345, height: 197 },
  play: { position: 'absolute', top: 70, left: 0, right: 0, alignItems: 'center' },
  caption: { textAlign: 'center', fontSize: 28, lineHeight: 60, color: colors.text },
});
