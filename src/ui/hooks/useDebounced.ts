import { useEffect, useState } from 'react';

/** The last value that didn't change for `time` milliseconds. Until there is one, it returns `first`. */
export function useDebounced<T>(value: T, time: number, first = value) {
  const [rested, setRested] = useState(first);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), time);
    return () => clearTimeout(timer);
  }, [value, time]);
  return rested;
}
