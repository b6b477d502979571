/**
 * In a browser nothing on a covered screen has a size. Lists would take that for the end of their rows, and tabs would
 * close: so nobody hears of it.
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
