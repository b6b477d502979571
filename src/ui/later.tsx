import { type ComponentType, useEffect, useState } from 'react';

/** A screen whose code loads when it is first opened. */
export function later<P extends object>(load: () => Promise<{ default: ComponentType<P> }>) {
  let Screen: ComponentType<P> | undefined;
  return function Later(props: P) {
    const [, redraw] = useState(false);
    useEffect(() => {
      if (Screen) return;
      load().then(
        module => {
          Screen = module.default;
          redraw(true);
        },
        error => console.warn('A screen could not be loaded:', error),
      );
    }, []);
    return Screen ? <Screen {...props} /> : null;
  };
}
