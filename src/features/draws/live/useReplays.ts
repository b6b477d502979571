/*
 * Holds a lottery's recordings together with the code they were loaded for, and loads them anew
 * when the code changes or reload is called. Only the latest call may store its list or show its
 * error.
 */
import { useCallback, useEffect, useState } from 'react';

import { newest } from '@/lib/newest';
import type { LotteryTypeCode, ReplayVideoRecord } from '@/lib/records';
import { request } from '@/services/client';
import { LotteryStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

/**
 * One shared array, so that an empty result is the same object on every render.
 */
const NONE: ReplayVideoRecord[] = [];

/** The two newest recordings of a lottery whose draws are recorded; `code` is empty for the others. */
export function useReplays(code: LotteryTypeCode | '') {
  const [held, setHeld] = useState({ code, list: NONE });
  // React calls newest once, on the first render, so all calls of reload share one guard.
  const [latest] = useState(newest);

  const reload = useCallback(async () => {
    const isNewest = latest();
    const gameType = LotteryStore.findLotteryCreateData('gameTypeCode', code)?.gameType;
    if (!gameType) return;
    const list = await newestReplays(gameType).catch((error: Error) => {
      if (isNewest()) VelToast.toast(error.message || '请求失败');
      return NONE;
    });
    if (isNewest()) setHeld({ code, list });
  }, [code, latest]);

  useEffect(() => {
    void reload();
  }, [reload]);

  // Right after a switch the held list still belongs to the former code, so none is shown until
  // the new one is in.
  return { replays: held.code === code ? held.list : NONE, reload };
}

async function newestReplays(gameType: number) {
  const body = { page: 1, size: 2, gameType };
  const { success, data } = await request('a6LotteryHistoryVideoListNew', body);
  return success && Array.isArray(data?.list) ? data.list : NONE;
}
