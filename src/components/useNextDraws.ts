/*
 * Fetches the next-draw records of several lotteries together and turns the answer, keyed by path,
 * into one keyed by lottery code.
 */
import { useEffect, useState } from 'react';

import type { CurrentDrawInfo, GameTypeRecord, LotteryTypeCode } from '@/lib/records';
import { getKvListByKeys } from '@/services/client';

/** When each lottery is drawn next, by its code; read in one request, anew whenever `active` turns true. */
export function useNextDraws(lotteries: GameTypeRecord[] | null, active = true) {
  const [draws, setDraws] = useState<Record<LotteryTypeCode, CurrentDrawInfo>>({});
  // A string is compared by value, so a new array with the same codes starts no new request. Null
  // or an empty list asks for nothing.
  const codes = lotteries?.map(({ gameTypeCode }) => gameTypeCode).join(',');

  useEffect(() => {
    if (!codes || !active) return;
    let isWanted = true;
    const keys = codes.split(',').map(code => `gr/${code}/issue/info`);
    void getKvListByKeys<Record<string, CurrentDrawInfo>>(keys).then(infos => {
      if (infos && isWanted) setDraws(byCode(infos));
    });
    // Drops an answer that comes after the codes have changed or the component has gone.
    return () => {
      isWanted = false;
    };
  }, [codes, active]);

  return draws;
}

const byCode = (infos: Record<string, CurrentDrawInfo>) =>
  Object.fromEntries(
    Object.entries(infos).flatMap(([key, info]) => {
      // 'gr/a6/issue/info' gives 'a6'; keys of another shape are left out.
      const code = key.match(/gr\/([^/]+)\/issue\/info/)?.[1];
      return code ? [[code, info]] : [];
    }),
  );
