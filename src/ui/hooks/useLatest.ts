import { useEffect, useRef } from 'react';

/** The newest value of something, for code that runs later: a timer, a listener, an answer. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
