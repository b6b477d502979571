import { useEffect, useRef } from 'react';

import type { LotteryTypeCode } from '@/lib/records';
import { isComplete } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

import { useLatestDraw } from './useLatestDraw';

/**
 * Runs an action when the lottery's next draw is complete, also when the phone slept during the draw. Call it from an
 * observer.
 */
export function useOnceDrawn(code: LotteryTypeCode, action: () => void) {
  const { draw } = useLatestDraw(code);
  // An empty text while the draw is being made, null while no draw is known.
  const issue = draw && (isComplete(draw) ? (draw.issue ?? '') : '');
  const last = useRef({ code, issue });
  const current = useLatest(action);
  useEffect(() => {
    const before = last.current;
    last.current = { code, issue };
    if (issue && before.code === code && before.issue !== null && before.issue !== issue) current.current();
  }, [code, issue, current]);
}
