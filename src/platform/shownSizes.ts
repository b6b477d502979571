/**
 * In a browser everything on a covered screen has the size 0. Lists would take that for the end of their rows, and tabs
 * would close, so such changes aren't reported.
 */
class ShownSizes extends window.ResizeObserver {
  constructor(tell: ResizeObserverCallback) {
    super((entries, observer) => {
      const shown = entries.filter(({ target }) => target.getClientRects().length > 0);
      if (shown.length) tell(shown, observer);
    });
  }
}

window.ResizeObserver = ShownSizes;
