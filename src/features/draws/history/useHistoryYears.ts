import { useCallback, useState } from 'react';

import type { LotteryTypeCode, StartYear } from '@/lib/records';
import { request } from '@/services/client';

/** The years for which draws of a lottery are kept, newest first, and how to ask for them. */
export function useHistoryYears(code: LotteryTypeCode) {
  const [starts, setStarts] = useState<StartYear[]>([]);

  const loadYears = useCallback(async () => {
    try {
      const { success, data } = await request('historyStartYearRequest');
      if (success && data) setStarts(data);
    } catch {
      // The years known before stay.
    }
  }, []);

  const start = starts.find(({ gameTypeCode }) => gameTypeCode === code)?.startYear;
  return { years: start ? yearsSince(start, new Date().getFullYear()) : [], loadYears };
}

const yearsSince = (start: number, now: number) =>
  Array.from({ length: Math.max(0, now - start + 1) }, (_, index) => String(now - index));
