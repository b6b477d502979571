import { useEffect, useState } from 'react';

import { type CurrentDrawInfo, currentDrawInfo, type GameTypeRecord, type LotteryTypeCode } from '@/lib/records';
import { beijingDate, drawTime, localDate, localTime, readTime } from '@/lib/times';
import { getKvListByKeys } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { isComplete, LotteryStore } from '@/stores';

type NextDraws = Record<LotteryTypeCode, CurrentDrawInfo>;

const CHECK_INTERVAL = 20_000;
/** How long a draw takes. Until its last ball has fallen, the service names no later one. */
const DRAW_LENGTH = 5 * 60_000;

/**
 * The time of each lottery's next draw, by its code. One request loads them all, whenever `active` turns true and after
 * each draw. Missing ones are requested again. Call it from an observer.
 */
export function useNextDraws(lotteries: GameTypeRecord[] | null, active = true) {
  const [draws, setDraws] = useState<NextDraws>({});
  const codes = lotteries?.map(({ gameTypeCode }) => gameTypeCode).join(',');

  useEffect(() => {
    if (!codes || !active) return;
    let known: NextDraws = {};
    let isAnswered = false;
    let isWanted = true;
    const areToCome = () => codes.split(',').every(code => timeOf(known[code]) + DRAW_LENGTH > Date.now());

    const read = async () => {
      const infos = await getKvListByKeys(keysOf(codes), currentDrawInfo);
      if (infos && isWanted) setDraws((known = byCode(infos)));
      isAnswered = areToCome();
      return isAnswered;
    };
    let stop = keepTrying(read);
    // It only checks the clock, since timers don't run while the phone sleeps.
    const timer = setInterval(() => {
      if (!isAnswered || areToCome()) return;
      isAnswered = false;
      stop = keepTrying(read);
    }, CHECK_INTERVAL);
    return () => {
      isWanted = false;
      stop();
      clearInterval(timer);
    };
  }, [codes, active]);

  return Object.fromEntries(Object.entries(draws).map(([code, info]) => [code, newestOf(code, info)]));
}

const timeOf = (info?: CurrentDrawInfo) => readTime(info?.nextOpenTime, 'beijing');

/** After the last ball the store knows the next draw before this list names it. */
function newestOf(code: LotteryTypeCode, info: CurrentDrawInfo): CurrentDrawInfo {
  const latest = LotteryStore.latest.of(code);
  const nextTime = drawTime(latest?.nextTime);
  if (!isComplete(latest) || !(nextTime > timeOf(info))) return info;
  const date = beijingDate(nextTime);
  return { ...info, nextOpenTime: `${localDate(date)} ${localTime(date)}` };
}

const keysOf = (codes: string) => codes.split(',').map(code => `gr/${code}/issue/info`);

const byCode = (infos: Record<string, CurrentDrawInfo>) =>
  Object.fromEntries(
    Object.entries(infos).flatMap(([key, info]) => {
      const code = key.match(/gr\/([^/]+)\/issue\/info/)?.[1];
      return code ? [[code, info]] : [];
    }),
  );
