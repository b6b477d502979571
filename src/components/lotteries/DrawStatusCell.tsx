/*
 * Shows the draw of one issue on a card. `loadDraw` asks for the current draw first and for a past
 * one only if the issue isn't the next. The component then takes the loaded numbers, or else the
 * complete ones of the store, or else counts down to the draw. The draw is loaded again on return
 * to the screen, on a pull and once its time has come.
 */
import { observer } from 'mobx-react-lite';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { getBallNumberData } from '@/lib/numbers';
import type { CurrentDrawInfo, DrawBall, LotteryTypeCode, Outcome } from '@/lib/records';
import { isSameIssue, shortIssueOf } from '@/lib/texts';
import { drawTime } from '@/lib/times';
import { DetailStore, isComplete, LotteryStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { LoadingPart } from '@/ui/lists/LoadingPart';
import { useLoad } from '@/ui/lists/useLoad';
import { useOnPull } from '@/ui/lists/useOnPull';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { Countdown } from './Countdown';
import { DrawRow } from './DrawRow';
import { drawTimeText, formatCountdown } from './nextDraw';
import { useReloadOnceDrawn } from './useReloadOnceDrawn';

type Props = { code?: LotteryTypeCode; year?: number; issue?: string };

/**
 * The draw of the issue that a screen is about: its numbers, those that are being drawn right now, or the time that is
 * left until then.
 */
export const DrawStatusCell = observer(function DrawStatusCell({ code = '', year = 0, issue = '' }: Props) {
  // Without a lottery or an issue this gives an empty result and asks the service for nothing.
  const draw = useLoad(() => loadDraw(code, year, issue), [code, year, issue]);
  const { data, reload } = draw;
  // Without a lottery, the time of the chosen lottery's next draw shows.
  const latest = LotteryStore.latest.of(code || LotteryStore.choseLotteryType);
  const nextTime = drawTime(data?.next?.nextOpenTime ?? latest?.nextTime);
  // The hooks stand above the early returns below, because React needs the same hooks in the same
  // order at each render.
  useOnReturn(reload);
  useOnPull(reload);
  // Waits only while the answer is there but has no numbers. An issue that isn't the next one
  // passes 0 instead of a time.
  useReloadOnceDrawn(!!data && !!issue && !data.balls, data?.isNext ? nextTime : 0, reload);

  // The store follows the latest draw, and may know its numbers first.
  const known = code && latest?.year === year && isSameIssue(latest.issue, issue) ? latest : null;
  const balls = data?.balls ?? (isComplete(known) ? known.openCode : undefined);
  // Comes before the check for data, so numbers that the store knows show even while the request
  // runs or after it has failed.
  if (balls) return <LotteryResultCard year={year} issue={issue} balls={balls} />;
  if (!data)
    return (
      <Card>
        <LoadingPart part={draw} />
      </Card>
    );
  if (!issue) return null;

  // `known` is set here when the store's latest draw is this issue but isn't complete: its numbers
  // show as they come in.
  return known ? (
    <LiveDrawCountdownCard issue={issue} nextTime={nextTime} balls={known.openCode} />
  ) : (
    <NextDrawCountdownCard issue={issue} nextTime={nextTime} />
  );
});

/**
 * Empty when nothing was asked for, `next` with `isNext` before the draw, `next` with `balls`
 * after it, and `next` alone for a past draw without numbers.
 */
type IssueDraw = { next?: CurrentDrawInfo; isNext?: boolean; balls?: DrawBall[] };

async function loadDraw(code: LotteryTypeCode, year: number, issue: string): Promise<Outcome<IssueDraw>> {
  if (!code || !issue) return { ok: true, data: {} };
  const current = await DetailStore.requestCurrentLottery(code);
  if (!current.ok) return current;
  const next = current.data;
  // A strict comparison, unlike the one with the store's issue: `issue` has to be written just as
  // the service writes `nextCompleteIssue`.
  if (next?.nextCompleteIssue === issue) return { ok: true, data: { next, isNext: true } };
  const past = await DetailStore.requestLotteryWithDate(code, year, issue);
  // Dropping empty parts turns "01,02," into two numbers, not three. A failed request leaves false
  // here, which the next check catches as well.
  const numbers = past.ok && past.data?.openCode?.split(',').filter(Boolean);
  // A past draw without numbers: without `isNext` they are requested at once, not after the next draw.
  if (!numbers || !numbers.length) return past.ok ? { ok: true, data: { next } } : past;
  return { ok: true, data: { next, balls: getBallNumberData(numbers, past.data?.openTimeStamp).openCode } };
}

type CardProps = { issue: string; nextTime: number };

const LotteryResultCard = ({ year, issue, balls }: Required<Omit<Props, 'code'>> & { balls: DrawBall[] }) => (
  <Card>
    <Text style={styles.title}>{`${year}年 第${shortIssueOf(issue)}期`}</Text>
    <DrawRow balls={balls} />
  </Card>
);

const NextDrawCountdownCard = ({ issue, nextTime }: CardProps) => (
  <Card>
    <Header issue={issue} nextTime={nextTime} dateText={drawTimeText(nextTime, true)} />
    <ComingBalls />
  </Card>
);

/**
 * Numbers that are still undrawn roll, while those already drawn stand still.
 */
const LiveDrawCountdownCard = ({ balls, ...draw }: CardProps & { balls: DrawBall[] }) => (
  <Card>
    <Header {...draw} dateText={drawTimeText(draw.nextTime)} />
    <DrawRow balls={balls} live />
  </Card>
);

/**
 * The key starts a new `Countdown` for a new time. It then reads the clock at once, where the old
 * one would count from its last tick, up to a second ago.
 */
const Header = ({ issue, nextTime, dateText }: CardProps & { dateText: string }) => (
  <View style={styles.header}>
    <Text style={styles.line} numberOfLines={1} adjustsFontSizeToFit>
      第<Text style={styles.marked}>{shortIssueOf(issue)}</Text>期{'\u00A0'}
      {dateText}
    </Text>
    <Text style={[styles.line, styles.countdown]} numberOfLines={1}>
      倒计时：
      <Text style={styles.marked}>
        <Countdown key={nextTime} target={nextTime} write={formatCountdown} />
      </Text>
    </Text>
  </View>
);

/**
 * Seven characters fill the seven places of a draw, the last one behind the plus sign. They have
 * no zodiac or element, so `showElements` must be false below, or the captions would read
 * "undefined/undefined".
 */
const COMING = [...'开奖日敬请关注'].map(value => ({ value, color: 'black' }) as DrawBall);

const ComingBalls = memo(() => <DrawRow balls={COMING} showElements={false} />);

const Card = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

/**
 * `countdown` doesn't shrink, so a long date gives way first. Its digits are equally wide, which
 * keeps the line from shaking each second.
 */
const styles = scaled({
  // The same height in every state, so that nothing below it moves.
  card: {
    height: 200,
    justifyContent: 'center',
    gap: 14,
    marginHorizontal: 20,
    paddingHorizontal: 16,
    borderWidth: pt(1),
    borderColor: colors.primary,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  title: { textAlign: 'center', fontSize: 28, lineHeight: 36, fontWeight: '600', color: colors.primary },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  line: { flexShrink: 1, fontSize: 24, lineHeight: 34, color: colors.text },
  countdown: { flexShrink: 0, fontVariant: ['tabular-nums'] },
  marked: { fontWeight: '600', color: colors.accent },
});
