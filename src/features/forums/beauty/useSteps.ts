import { useEffect, useRef, useState } from 'react';

const STEP = 10;
const PAUSE = 300;

/** Rows that are all here, shown a few at a time, so that not all of their pictures load at once. */
export function useSteps<T>(rows: T[]) {
  const [shown, setShown] = useState({ rows, count: STEP });
  const count = shown.rows === rows ? shown.count : STEP;
  const step = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => {
    clearTimeout(step.current);
    step.current = undefined;
  };
  useEffect(() => stop, [rows]);

  const next = () => {
    if (step.current || count >= rows.length) return;
    step.current = setTimeout(() => {
      stop();
      setShown({ rows, count: count + STEP });
    }, PAUSE);
  };
  return { rows: rows.slice(0, count), ended: count >= rows.length, next };
}
