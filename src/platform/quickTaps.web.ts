import { useEffect } from 'react';

/**
 * In a browser the next screen or dialog stands there at once, under a finger that taps twice: the second tap is dropped
 * when the first has changed what is on top. `findScreen` names the top screen.
 */
export function useQuickTaps(findScreen: () => string | undefined) {
  useEffect(() => {
    let first: unknown[] = [];
    const tap = (event: MouseEvent) => {
      const place = [findScreen(), document.querySelectorAll('[aria-modal=true]').length];
      // Browsers count the taps that follow each other quickly at the same spot.
      if (event.detail < 2) first = place;
      else if (place.some((part, index) => part !== first[index])) {
        event.stopPropagation();
        event.preventDefault();
      }
    };
    // A field takes the focus when the button goes down, all else answers the click.
    const events = ['mousedown', 'click'] as const;
    for (const name of events) window.addEventListener(name, tap, true);
    return () => events.forEach(name => window.removeEventListener(name, tap, true));
  }, [findScreen]);
}
