import { useEffect, useState } from 'react';

import { type CurrentDrawInfo, currentDrawInfo, type GameTypeRecord, type LotteryTypeCode } from '@/lib/records';
import { readTime } from '@/lib/times';
import { getKvListByKeys } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';

type NextDraws = Record<LotteryTypeCode, CurrentDrawInfo>;

const CHECK_INTERVAL = 60_000;

/**
 * The time of each lottery's next draw, by its code. One request loads them all, whenever `active` turns true and after
 * each draw. Missing ones are requested again.
 */
export function useNextDraws(lotteries: GameTypeRecord[] | null, active = true) {
  const [draws, setDraws] = useState<NextDraws>({});
  const codes = lotteries?.map(({ gameTypeCode }) => gameTypeCode).join(',');

  useEffect(() => {
    if (!codes || !active) return;
    let known: NextDraws = {};
    let isComplete = false;
    let isWanted = true;
    const areToCome = () => codes.split(',').every(code => readTime(known[code]?.nextOpenTime, 'beijing') > Date.now());

    const read = async () => {
      const infos = await getKvListByKeys(keysOf(codes), currentDrawInfo);
      if (infos && isWanted) setDraws((known = byCode(infos)));
      isComplete = areToCome();
      return isComplete;
    };
    let stop = keepTrying(read);
    // It only checks the clock, since timers don't run while the phone sleeps.
    const timer = setInterval(() => {
      if (!isComplete || areToCome()) return;
      isComplete = false;
      stop = keepTrying(read);
    }, CHECK_INTERVAL);
    return () => {
      isWanted = false;
      stop();
      clearInterval(timer);
    };
  }, [codes, active]);

  return draws;
}

const keysOf = (codes: string) => codes.split(',').map(code => `gr/${code}/issue/info`);

const byCode = (infos: Record<string, CurrentDrawInfo>) =>
  Object.fromEntries(
    Object.entries(infos).flatMap(([key, info]) => {
      const code = key.match(/gr\/([^/]+)\/issue\/info/)?.[1];
      return code ? [[code, info]] : [];
    }),
  );
