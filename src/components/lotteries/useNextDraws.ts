import { useEffect, useState } from 'react';

import { type CurrentDrawInfo, currentDrawInfo, type GameTypeRecord, type LotteryTypeCode } from '@/lib/records';
import { readTime } from '@/lib/times';
import { getKvListByKeys } from '@/services/client';

type NextDraws = Record<LotteryTypeCode, CurrentDrawInfo>;

const CHECK_INTERVAL = 60_000;

/**
 * When each lottery is drawn next, by its code. It is read in one request, anew whenever `active` turns true, and from
 * then on as often as a draw has passed or is missing.
 */
export function useNextDraws(lotteries: GameTypeRecord[] | null, active = true) {
  const [draws, setDraws] = useState<NextDraws>({});
  const codes = lotteries?.map(({ gameTypeCode }) => gameTypeCode).join(',');

  useEffect(() => {
    if (!codes || !active) return;
    let known: NextDraws = {};
    let isWanted = true;
    const keys = codes.split(',').map(code => `gr/${code}/issue/info`);
    const read = async () => {
      const infos = await getKvListByKeys(keys, currentDrawInfo);
      if (infos && isWanted) setDraws((known = byCode(infos)));
    };
    const isToCome = (code: LotteryTypeCode) => readTime(known[code]?.nextOpenTime, 'beijing') > Date.now();

    void read();
    const timer = setInterval(() => {
      if (!codes.split(',').every(isToCome)) void read();
    }, CHECK_INTERVAL);
    return () => {
      isWanted = false;
      clearInterval(timer);
    };
  }, [codes, active]);

  return draws;
}

const byCode = (infos: Record<string, CurrentDrawInfo>) =>
  Object.fromEntries(
    Object.entries(infos).flatMap(([key, info]) => {
      const code = key.match(/gr\/([^/]+)\/issue\/info/)?.[1];
      return code ? [[code, info]] : [];
    }),
  );
