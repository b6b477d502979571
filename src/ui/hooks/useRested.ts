import { useEffect, useState } from 'react';

/**
 * A value that changes often, as it was when it last stood still for so many milliseconds. Until it has for the first
 * time, `first` stands for it.
 */
export function useRested<T>(value: T, time: number, first = value) {
  const [rested, setRested] = useState(first);
  useEffect(() => {
    const timer = setTimeout(() => setRested(value), time);
    return () => clearTimeout(timer);
  }, [value, time]);
  return rested;
}
