import { useEffect, useState } from 'react';

/** A value that changes often, as it was when it last stood still for so many milliseconds. */
export function useRested<T>(value: T, time: number) {
  const [rested, setRested] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), time);
    return () => clearTimeout(timer);
  }, [value, time]);
  return rested;
}
