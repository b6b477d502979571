/*
 * Shows a lottery's latest balls, a countdown and the way to its history. The hook below reads the
 * draw from the store, requests it when it is missing or outdated, and checks again on a timer.
 * What it returns can lag behind the choice: after a switch, the former draw stays until the new
 * one arrives. So the card labels the draw with the code that came with it, and uses the chosen
 * code for what it opens.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { UNDRAWN } from '@/components/lotteries/balls';
import { DrawRow } from '@/components/lotteries/DrawRow';
import { whenSignedIn } from '@/components/people/whenSignedIn';
import { colors } from '@/lib/colors';
import type { DrawRecord } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { drawTime } from '@/lib/times';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/colors';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { Countdown } from './Countdown';
import { drawTimeText } from './nextDraw';

type Props = {
  /** Of the two upper corners, in design units. */
  borderTopRadius?: number;
};

/**
 * In milliseconds, so an outdated draw is noticed within about fifteen seconds.
 */
const CHECK_INTERVAL = 15_000;

/** The chosen lottery's latest draw and the time until the next one. It stays live while a draw is being made. */
export const HomeLotteryCard = observer(function HomeLotteryCard({ borderTopRadius = 10 }: Props) {
  const navigation = useNavigation();
  const chosen = LotteryStore.choseGameType?.gameTypeCode ?? 'a6';
  // While a switched lottery loads, code still names the former one. Issue numbers must be
  // shortened with it, as they belong to the draw in view.
  const { code, draw } = useLatestDraw(chosen, navigation.isFocused);
  const radius = calculateResponsiveWidth(borderTopRadius);
  const frame = [styles.card, { borderTopLeftRadius: radius, borderTopRightRadius: radius }];

  // Covers both no draw at all and a draw without balls.
  if (!draw?.openCode?.length) {
    return (
      <View style={[frame, styles.waiting]}>
        <Spinner />
      </View>
    );
  }

  // Takes the chosen lottery, not the one in view, because the history screen follows the choice
  // too.
  const openHistory = () => {
    // Asked for before the screen opens, so that its rows are there sooner.
    void LotteryStore.requestLotteryHistory(chosen, LotteryStore.latestYearOf(chosen));
    navigation.navigate('LotteryHistory');
  };
  // Also the countdown's key: a new target mounts a new countdown. The old one would compute from
  // the time of its last tick, which may be long past if it had no target to tick for.
  const nextTime = drawTime(draw.nextTime);

  return (
    <View style={frame} testID="current-draw">
      <View style={styles.header}>
        <Text style={styles.issue} numberOfLines={1} adjustsFontSizeToFit>
          第<Text style={styles.green}>{getShortIssue(draw.issue, code)}</Text>期开奖结果
        </Text>
        <Text style={styles.countdown} numberOfLines={1} adjustsFontSizeToFit>
          距下期开奖:
          <Countdown key={nextTime} target={nextTime} />
        </Text>
        <Touchable
          style={styles.signIn}
          role="button"
          onPress={() => whenSignedIn(() => navigation.navigate('SigninTask'))}
        >
          <Text style={styles.signInText}>签到有奖</Text>
        </Touchable>
      </View>

      <DrawRow balls={draw.openCode} live />

      <View style={styles.footer}>
        <Text style={styles.next} numberOfLines={1} adjustsFontSizeToFit>
          第<Text style={styles.nextIssue}>{getShortIssue(draw.nextIssue, code)}</Text>期 {drawTimeText(nextTime)}
        </Text>
        <Touchable role="button" onPress={openHistory}>
          <Text style={styles.history}>历史记录</Text>
        </Touchable>
      </View>
    </View>
  );
});

/**
 * A lottery's latest draw. Until it arrives, the draw shown before stays, together with its lottery; it goes when the new
 * one can't be had. A draw that the phone slept through, or that the network kept away, is asked for again.
 */
function useLatestDraw(code: string, isFocused: () => boolean) {
  const draw = LotteryStore.drawOf(code);
  // Draw and code are kept as one value, so that they can't come from different lotteries.
  const [shown, setShown] = useState({ code, draw });
  // Set during rendering, so the new draw appears without first drawing the old one again. The
  // comparison ends the loop, since the next pass finds the same draw.
  if (draw && draw !== shown.draw) setShown({ code, draw });

  useEffect(() => {
    // Belongs to this run of the effect. A late answer for a lottery that was left must not blank
    // the one now shown.
    let isShown = true;
    const ask = async () => {
      await LotteryStore.requestLotteryCurrentInfo(code);
      // Just when the store still holds nothing. If a refresh brings nothing new, an outdated draw
      // stays in view.
      if (isShown && !LotteryStore.drawOf(code)) setShown({ code, draw: null });
    };
    // The start, or another screen, has mostly asked already.
    if (isOutdated(LotteryStore.drawOf(code))) void ask();
    // Reads the store anew at each tick, because a draw captured when the effect began would be
    // stale.
    const timer = setInterval(() => {
      const held = LotteryStore.drawOf(code);
      // A held draw that the store marks as being drawn is left alone by the timer, even though
      // its undrawn balls make it outdated.
      const isFollowed = held && LotteryStore.isLotteryDrawingDetail;
      // No requests while another screen is in front; the first tick after coming back catches up.
      if (!isFollowed && isOutdated(held) && isFocused()) void ask();
    }, CHECK_INTERVAL);
    return () => {
      isShown = false;
      clearInterval(timer);
    };
  }, [code, isFocused]);

  // Returns the remembered pair instead of the store's draw, which is empty right after a switch
  // to a lottery not loaded yet.
  return shown;
}

function isOutdated(draw: DrawRecord | null) {
  if (!draw) return true;
  const nextTime = drawTime(draw.nextTime);
  // Outdated once the next draw's time has passed: with 21:30:00 as that time, a check at 21:30:05
  // asks again. A time of 0 says nothing about age and is skipped. A single undrawn ball is also
  // enough, as the result is then incomplete.
  return (nextTime > 0 && nextTime < Date.now()) || draw.openCode.some(({ value }) => value === UNDRAWN);
}

const red = ColorConfig.findColor('lottery_countdown_red');

/**
 * The minimum height keeps the card from shrinking around the spinner. Tabular digits are equally
 * wide, so the countdown doesn't shift from second to second.
 */
const styles = scaled({
  card: {
    minHeight: 245,
    marginHorizontal: 20,
    paddingHorizontal: 14,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: colors.white,
  },
  waiting: { justifyContent: 'center' },
  header: { height: 63, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  issue: { flexShrink: 1, fontSize: 26, color: colors.text },
  green: { color: colors.primary, fontWeight: '600' },
  countdown: { flexShrink: 1, fontSize: 26, color: red, fontVariant: ['tabular-nums'] },
  signIn: {
    width: 130,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  signInText: { fontSize: 24, fontWeight: '500', color: colors.white },
  footer: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  next: { flexShrink: 1, fontSize: 26, color: red },
  nextIssue: { fontSize: 28 },
  history: { fontSize: 26, color: colors.primary },
});
