import { useEffect, useRef } from 'react';

import type { LotteryTypeCode } from '@/lib/records';
import { isComplete } from '@/stores';
import { useLatest } from '@/ui/hooks/useLatest';

import { useLatestDraw } from './useLatestDraw';

/**
 * All phones that follow a draw see its last ball within two seconds. Each then waits for a random part of this time,
 * in milliseconds, so that they don't all ask at once.
 */
const SPREAD = 20_000;

/**
 * Runs an action when the lottery's next draw is complete: at once for a phone that slept during the draw, and some
 * seconds after the last ball for one that has followed it. Call it from an observer.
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
    if (!issue || before.code !== code || before.issue === null || before.issue === issue) return;
    const hasFollowed = !before.issue;
    const timer = setTimeout(() => current.current(), hasFollowed ? Math.random() * SPREAD : 0);
    return () => clearTimeout(timer);
  }, [code, issue, current]);
}
