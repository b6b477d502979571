import { useEffect, useState } from 'react';

import { countdownText } from './nextDraw';

type Props = {
  /** An instant; nothing, or not a number, while it isn't known. */
  target?: number;
  /** Writes the milliseconds that are left. */
  write?: (left: number) => string;
};

/** The time that is left until an instant. Only this text is drawn again each second. */
export function Countdown({ target = NaN, write = countdownText }: Props) {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (!target) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [target]);

  return write(target - now);
}
