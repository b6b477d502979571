/*
 * Switches between the live player and a note on the draw times, as the store says whether the
 * lottery is being drawn now. The player is mounted in both cases and only its frame changes
 * height, so its page is loaded before the draw begins. Playing also needs the screen to be in
 * front. The note appears only for a lottery with a code.
 */
import hongKongSign from '@assets/common/hk6.png';
import { useIsFocused } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { LOTTERY_OPEN_TIME } from '@/lib/constants';
import type { LotteryTypeCode } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { DESIGN_WIDTH, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LiveLotteryVideoWebPlayer } from './LiveLotteryVideoWebPlayer';

type Props = {
  /** Empty for a lottery that is not shown live. */
  code: LotteryTypeCode | '';
};

/** The player during the lottery's draw; at other times, when the next draw is. */
export const LivePlayerArea = observer(function LivePlayerArea({ code }: Props) {
  // Leaving the screen during a draw stops the playing but not the display: the frame keeps its
  // height, and coming back starts the player again.
  const isFocused = useIsFocused();
  const isDrawing = LotteryStore.isDrawingNow(code);
  return (
    <>
      {/* The page stays loaded, so that it can start at once. With `display: none` a phone would unload it. */}
      <View style={isDrawing ? styles.shown : styles.hidden} aria-hidden={!isDrawing}>
        <View style={styles.player}>
          <LiveLotteryVideoWebPlayer lotteryType={code} isPlaying={isDrawing && isFocused} />
          {code === 'hk6' && <Image source={hongKongSign} style={styles.sign} contentFit="cover" />}
        </View>
      </View>
      {!!code && !isDrawing && <DrawTimeTip code={code} />}
    </>
  );
});

/**
 * The lottery's name comes from the store and the hours from a fixed table, in which one entry can
 * serve several lotteries. Being an observer of its own, it renders again when the lottery's data
 * arrives, without the player doing so.
 */
const DrawTimeTip = observer(function DrawTimeTip({ code }: { code: LotteryTypeCode }) {
  const lottery = LotteryStore.findLotteryCreateData('gameTypeCode', code);
  const window = LOTTERY_OPEN_TIME.find(({ lotteryTypes }) => lotteryTypes.includes(code));
  return (
    <View style={styles.tip}>
      <Text style={styles.tipText}>{lottery?.gameTypeLongName}搅珠直播时间为开奖日</Text>
      <Text style={styles.tipText}>
        <Text style={styles.time}>{`${window?.openTimeStart} - ${window?.openTimeEnd}`}</Text>（北京时间）敬请查看
      </Text>
    </View>
  );
});

/**
 * Keeps the proportion of 640 to 368 at full width, so the height is 0.575 times the width.
 */
const PLAYER_HEIGHT = (DESIGN_WIDTH * 368) / 640;

/**
 * The hidden frame has no height but its child keeps its full size, so the overflow must be cut
 * off or the player would cover what follows. It takes no touches either.
 */
const styles = scaled({
  shown: { height: PLAYER_HEIGHT },
  hidden: { height: 0, overflow: 'hidden', pointerEvents: 'none' },
  player: { width: DESIGN_WIDTH, height: PLAYER_HEIGHT, backgroundColor: '#052F22' },
  sign: {
    position: 'absolute',
    top: 8,
    right: 12,
    width: 140,
    height: 60,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.9)',
  },
  tip: { height: 156, alignItems: 'center', justifyContent: 'center', backgroundColor: '#3E3E3E' },
  tipText: { fontSize: 32, lineHeight: 48, color: colors.white },
  time: { fontWeight: '600', color: '#FFD56B' },
});
