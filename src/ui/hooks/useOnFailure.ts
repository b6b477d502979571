import { useEffect } from 'react';

import type { Failure } from '@/lib/records';

import { useLatest } from './useLatest';

/** Shows why something could not be loaded: once, however often it is retried. */
export function useOnFailure(failure: Failure | undefined, tell?: (failure: Failure) => void) {
  const current = useLatest({ failure, tell });
  const hasFailed = !!failure;
  useEffect(() => {
    const { failure: reason, tell: say } = current.current;
    if (hasFailed && reason) say?.(reason);
  }, [hasFailed, current]);
}
