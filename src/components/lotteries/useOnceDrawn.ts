import { useEffect, useRef } from 'react';

import type { LotteryTypeCode } from '@/lib/records';
import { isComplete } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

import { useLatestDraw } from './useLatestDraw';

/**
 * Runs an action when all numbers of a lottery's next draw are there, and when a phone wakes that has slept through it. For
 * observers.
 */
export function useOnceDrawn(code: LotteryTypeCode, action: () => void) {
  const { draw } = useLatestDraw(code);
  // Empty while the draw is being made, nothing as long as none is known.
  const issue = draw && (isComplete(draw) ? (draw.issue ?? '') : '');
  const last = useRef({ code, issue });
  const current = useLatest(action);
  useEffect(() => {
    const before = last.current;
    last.current = { code, issue };
    if (issue && before.code === code && before.issue !== null && before.issue !== issue) current.current();
  }, [code, issue, current]);
}
