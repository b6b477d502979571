/*
 * Shows the latest draw of the lottery chosen in `LotteryStore`, with a countdown, a sign-in
 * button and a way to the history. The outer component reads the choice and draws the frame; the
 * inner one gets the draw for that code and shows a spinner or a retry line until there are balls
 * to show. As both are observers, a change in the store that they read renders them again without
 * any props from the parent.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { drawTime } from '@/lib/times';
import { LotteryStore, whenSignedIn } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { RetryLine } from '@/ui/lists/RetryLine';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { Countdown } from './Countdown';
import { DrawRow } from './DrawRow';
import { drawTimeText } from './nextDraw';
import { useLatestDraw } from './useLatestDraw';

type Props = {
  /** Of the two upper corners, in design units. */
  borderTopRadius?: number;
};

/** The chosen lottery's latest draw and the time until the next one. It stays live while a draw is being made. */
export const HomeLotteryCard = observer(function HomeLotteryCard({ borderTopRadius = 10 }: Props) {
  // Until a lottery has been chosen, the card shows a6.
  const code = LotteryStore.choseGameType?.gameTypeCode ?? 'a6';
  // Converted here because it comes as a prop at run time, outside the fixed values given to
  // `scaled`.
  const radius = calculateResponsiveWidth(borderTopRadius);
  return (
    <View style={[styles.card, { borderTopLeftRadius: radius, borderTopRightRadius: radius }]} testID="current-draw">
      {/* The key gives each lottery its own card, so that none shows the numbers of another. */}
      <LatestDraw key={code} code={code} />
    </View>
  );
});

/**
 * Apart from the card, so that its key can discard the hooks' state when the code changes while
 * the frame stays.
 */
const LatestDraw = observer(function LatestDraw({ code }: { code: LotteryTypeCode }) {
  const navigation = useNavigation();
  const { draw, failed, reload } = useLatestDraw(code);
  // A draw that has no balls yet counts as not loaded. `failed` matters only in that case: once
  // there are balls, a failed reload leaves them on the screen. The return stands after the hooks,
  // which must run in the same order on each render.
  if (!draw?.openCode?.length) return failed ? <RetryLine onRetry={reload} /> : <Spinner />;

  // The request isn't awaited, so a slow network doesn't hold back the navigation.
  const openHistory = () => {
    // Asked for before the screen opens, so that its rows are there sooner.
    void LotteryStore.requestLotteryHistory(code, LotteryStore.latestYearOf(code));
    navigation.navigate('LotteryHistory');
  };
  // Serves as target and key of the countdown: when the next draw gets another time, a new
  // countdown is mounted in place of the old one. If the time is missing, `drawTimeText` returns
  // an empty text and the footer shows the issue alone.
  const nextTime = drawTime(draw.nextTime);

  return (
    <>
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
    </>
  );
});

/**
 * Shared by the countdown and the line about the next issue.
 */
const red = ColorConfig.findColor('lottery_countdown_red');

/**
 * The minimum height keeps room while the spinner or retry line stands in the middle, so the page
 * below moves less when the draw arrives. Header and footer take 63 + 56 = 119 of the 245, which
 * leaves 126 for the balls. The upper corners are missing here because they come from the prop.
 */
const styles = scaled({
  card: {
    minHeight: 245,
    justifyContent: 'center',
    marginHorizontal: 20,
    paddingHorizontal: 14,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: colors.white,
  },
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
