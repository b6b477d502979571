import { type ComponentType, useEffect, useState } from 'react';

/** How long a browser without network waits before it asks again. A phone has all code with it. */
const RETRY_AFTER = 3000;

/** A screen whose code loads when it is first opened. */
export function later<P extends object>(load: () => Promise<{ default: ComponentType<P> }>) {
  let Screen: ComponentType<P> | undefined;
  return function Later(props: P) {
    const [, redraw] = useState(false);
    useEffect(() => {
      if (Screen) return;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const ask = () =>
        load().then(
          module => {
            Screen = module.default;
            redraw(true);
          },
          error => {
            console.warn('A screen could not be loaded:', error);
            timer = setTimeout(ask, RETRY_AFTER);
          },
        );
      void ask();
      return () => clearTimeout(timer);
    }, []);
    return Screen ? <Screen {...props} /> : null;
  };
}
