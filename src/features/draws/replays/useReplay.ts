/*
 * Loads a replay when the lottery or the issue changes, and holds either the result or an error
 * text. Both are missing while a request runs, because the state is emptied first. The returned
 * load starts the same request again.
 */
import { useCallback, useEffect, useState } from 'react';

import { newest } from '@/lib/newest';
import type { GameTypeRecord } from '@/lib/records';

import { type LoadedReplay, loadReplay } from './loadReplay';

/** What the screen of a recorded draw shows, or why it can't be had. */
export function useReplay(lottery: GameTypeRecord | undefined, issue: string) {
  const [state, setState] = useState<{ loaded?: LoadedReplay; errorText?: string }>({});
  const [latest] = useState(newest);

  const load = useCallback(async () => {
    if (!lottery || !issue) return;
    // Taken before the request starts, so that an answer overtaken by a later load is dropped and
    // can't replace the newer state.
    const isNewest = latest();
    setState({});
    const outcome = await loadReplay(lottery, issue).then(
      loaded => ({ loaded }),
      (error: Error) => ({ errorText: error.message || '请求失败' }),
    );
    if (isNewest()) setState(outcome);
  }, [lottery, issue, latest]);

  useEffect(() => void load(), [load]);
  return { ...state, load };
}
