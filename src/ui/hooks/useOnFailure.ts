import { useEffect } from 'react';

import type { Failure } from '@/lib/records';

import { useLatest } from './useLatest';

/** Tells why something could not be had: once, however often it is asked for again. */
export function useOnFailure(failure: Failure | undefined, tell?: (failure: Failure) => void) {
  const current = useLatest({ failure, tell });
  const hasFailed = !!failure;
  useEffect(() => {
    const { failure: reason, tell: say } = current.current;
    if (hasFailed && reason) say?.(reason);
  }, [hasFailed, current]);
}
