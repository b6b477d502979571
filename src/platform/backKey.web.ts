import { useEffect } from 'react';

/** A page in a frame keeps all keys to itself. */
export const leavesPages = false;

const closers: (() => void)[] = [];

/**
 * Lets the back key close something that lies on a screen, such as a panel, before the screen itself. Call what it
 * returns when that has closed.
 */
export function takeBackKey(close: () => void) {
  closers.push(close);
  return () => void closers.splice(closers.indexOf(close), 1);
}

/**
 * In a browser Escape and the browser's own back button do what a phone's back key does. `goBack` leaves the top screen,
 * and tells whether there was one to leave.
 */
export function useBackKey(goBack: () => boolean) {
  useEffect(() => {
    const step = () => {
      const close = closers.at(-1);
      close?.();
      return !!close || goBack();
    };
    const press = (event: KeyboardEvent) => {
      // Dialogs handle Escape themselves, and Chinese input uses it to cancel a word.
      if (event.key !== 'Escape' || event.isComposing || isDialogOpen()) return;
      const { activeElement } = document;
      if (activeElement?.matches('input, textarea')) (activeElement as HTMLElement).blur();
      else step();
    };

    // The browser's back button takes an entry off the history. It gets one of the app's own, or it would leave the app.
    let hasEntry = false;
    const addEntry = () => {
      if (!hasEntry) window.history.pushState(null, '');
      hasEntry = true;
    };
    const takeEntry = () => {
      hasEntry = false;
      if (isDialogOpen()) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
      else if (!step()) return window.history.back();
      addEntry();
    };

    // Captured on the way down, since fields don't let key events bubble up.
    window.addEventListener('keydown', press, true);
    window.addEventListener('popstate', takeEntry);
    // Browsers skip history entries that were added before the first click.
    window.addEventListener('click', addEntry, true);
    return () => {
      window.removeEventListener('keydown', press, true);
      window.removeEventListener('popstate', takeEntry);
      window.removeEventListener('click', addEntry, true);
    };
  }, [goBack]);
}

const isDialogOpen = () => !!document.querySelector('[aria-modal=true]');
