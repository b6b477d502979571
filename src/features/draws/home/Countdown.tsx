import { useEffect, useState } from 'react';

import { countdownText } from './nextDraw';

/** The time that is left until an instant. Only this text is drawn anew each second. */
export function Countdown({ target }: { target?: number }) {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (!target) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [target]);

  return target ? countdownText(target, now) : '00:00:00';
}
