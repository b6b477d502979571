import { makeAutoObservable, observable, runInAction } from 'mobx';

import { UNDRAWN } from '@/lib/numbers';
import { draw, type DrawBall, type DrawRecord, type LotteryTypeCode } from '@/lib/records';
import { shared } from '@/lib/shared';
import { isSameIssue } from '@/lib/texts';
import { drawTime } from '@/lib/times';
import { askAt, attempt, get } from '@/services/client';
import { BASE_LOTTERY_KV_URL } from '@/services/settings';

/** A draw that has lasted this long has been broken off. */
const LONGEST_DRAW = 60 * 60_000;

/** The latest known draw of each lottery. */
export class LatestDraws {
  private held = observable.map<LotteryTypeCode, DrawRecord>({}, { deep: false });

  constructor() {
    makeAutoObservable(this, { request: false, follow: false });
  }

  of(code?: LotteryTypeCode | null) {
    return (code && this.held.get(code)) || null;
  }

  /** Whether a lottery's draw has begun and still lacks balls. */
  isUnderWay(code?: LotteryTypeCode | null) {
    const held = this.of(code);
    const lasted = Date.now() - drawTime(held?.openTime);
    return lasted >= 0 && lasted < LONGEST_DRAW && !isComplete(held);
  }

  hold(code: LotteryTypeCode, record: DrawRecord | null) {
    if (record) this.held.set(code, record);
    else this.held.delete(code);
  }

  /** Shared, since many components request it when another lottery is chosen. */
  request = shared((code: LotteryTypeCode) => this.read(code));

  private async read(code: LotteryTypeCode) {
    const outcome = await attempt(get(`${BASE_LOTTERY_KV_URL}/gr/${code}/issue/currentInfo`, undefined, draw));
    if (!outcome.ok || !outcome.data) return outcome;
    const { openCode = [], ...rest } = outcome.data;
    // While a draw is being made, and for some time after it, the service may still tell the previous one. But if the
    // time of the draw that is held here is still to come, that draw was announced by mistake, and the answer is right.
    const isToCome = drawTime(rest.nextTime) > Date.now();
    if (!isToCome && isSameIssue(this.of(code)?.issue, rest.nextIssue)) return outcome;
    this.hold(code, { ...rest, openCode: openCode.map(withValidity) });
    return outcome;
  }

  /** Asks once whether another ball has fallen. A request that fails is no matter: the next one follows in a moment. */
  follow = shared(async (code: LotteryTypeCode) => {
    const outcome = await askAt('liveLotteryIssueOpenRequest', code, 'issue', 'open');
    const held = this.of(code);
    const live = outcome.ok ? outcome.data : undefined;
    // The live service may still tell the draw before the one that is held here.
    if (!held || !live?.openCode || isSameIssue(live.nextIssue, held.issue)) return;
    runInAction(() => this.hold(code, merged(held, live)));
  });
}

/** Whether all numbers of a draw are there. */
export const isComplete = (record?: DrawRecord | null): record is DrawRecord =>
  !!record?.openCode?.length && record.openCode.every(({ value }) => value !== UNDRAWN);

const isDrawn = ({ value }: DrawBall) => Number(value) > 0;

function withValidity(ball: DrawBall) {
  const isValid = isDrawn(ball);
  return isValid ? { ...ball, isValid } : { ...ball, isValid, value: UNDRAWN, color: 'black' as const };
}

/**
 * Adds the live result to the known draw; what is empty in it stays as it was. On an evening without a draw the service
 * sends the last one without its numbers, so known numbers of the same issue stay too.
 */
function merged(held: DrawRecord, live: DrawRecord): DrawRecord {
  const known = isSameIssue(live.issue, held.issue) ? held.openCode : [];
  return {
    ...held,
    openCode: live.openCode.map((ball, place) => (isDrawn(ball) ? ball : (known[place] ?? ball))),
    year: live.year || held.year,
    issue: live.issue || held.issue,
    openTime: live.openTime || held.openTime,
    nextTime: live.nextTime || held.nextTime,
    nextIssue: live.nextIssue || held.nextIssue,
  };
}
