import { type ComponentType, useEffect, useState } from 'react';

/** How long a browser without network waits before it asks again. A phone has all code with it. */
const RETRY_AFTER = 3000;

/** A screen whose code loads when it is first opened, or before that by its `preload`. */
export function later<P extends object>(load: () => Promise<{ default: ComponentType<P> }>) {
  let Screen: ComponentType<P> | undefined;
  const loadScreen = async () => void (Screen = (await load()).default);

  function Later(props: P) {
    const [, redraw] = useState(false);
    useEffect(() => {
      if (Screen) return;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const ask = () =>
        loadScreen().then(
          () => redraw(true),
          error => {
            console.warn('A screen could not be loaded:', error);
            timer = setTimeout(ask, RETRY_AFTER);
          },
        );
      void ask();
      return () => clearTimeout(timer);
    }, []);
    return Screen ? <Screen {...props} /> : null;
  }

  /** One that fails is no matter: the screen asks again when it opens. */
  const preload = () => loadScreen().catch(() => {});
  return Object.assign(Later, { preload });
}
