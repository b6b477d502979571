import { UNDRAWN } from '@/lib/numbers';
import type { DrawRecord, GameTypeRecord } from '@/lib/records';
import { shortIssueText } from '@/lib/texts';
import { beijingDate, drawTime } from '@/lib/times';

/** What the player page needs to show a draw. */
type PlayerScene = {
  title: string;
  issue: string;
  /** The balls that have fallen, in their order. */
  balls: { value: string; pet: string; ws: string }[];
  /** The draw window opens on days without a draw, too. */
  isDrawDay: boolean;
  /** When the next draw is, "12月24日 21:30". */
  next: string;
};

/** The current state of a lottery's draw. Until today's result comes in, the latest draw is an older one. */
export function playerScene(draw: DrawRecord | null, lottery: GameTypeRecord | undefined, now: number): PlayerScene {
  const title = lottery?.gameTypeLongName ?? lottery?.gameTypeName ?? '';
  if (!draw) return { title, issue: '', balls: [], isDrawDay: true, next: '' };

  const today = beijingDate(now).toDateString();
  const next = beijingDate(drawTime(draw.nextTime));
  const isToday = beijingDate(drawTime(draw.openTime)).toDateString() === today;
  const missing = draw.openCode.findIndex(({ value }) => value === UNDRAWN);
  const balls = isToday ? draw.openCode.slice(0, missing < 0 ? undefined : missing) : [];
  const issue = isToday ? draw.issue : draw.nextIssue;
  return {
    title,
    issue: shortIssueText(issue, lottery?.gameTypeCode),
    balls: balls.map(({ value, pet, ws }) => ({ value, pet, ws })),
    isDrawDay: isToday || next.toDateString() === today,
    next: `${next.getMonth() + 1}月${next.getDate()}日 ${next.toTimeString().slice(0, 5)}`,
  };
}
