/**
 * Runs in every page that the web view has loaded: the page then tells the app each address that it moves to, also
 * where it changes only its history and loads nothing. Reports go out once for each change.
 */
export const routeHook = `(() => {
  if (window.__veltraRouteHooked) return;
  window.__veltraRouteHooked = true;

  const tell = text => {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  };

  let reported = '';
  const report = () => {
    const { href: url, pathname: path } = window.location;
    if (url === reported) return;
    reported = url;
    tell(JSON.stringify({ type: 'ROUTE_CHANGE', payload: { url, path } }));
  };

  for (const name of ['pushState', 'replaceState']) {
    const change = window.history[name];
    window.history[name] = function (...details) {
      const result = change.apply(this, details);
      report();
      return result;
    };
  }
  window.addEventListener('popstate', report);
  window.addEventListener('hashchange', report);
  report();
})();
true;`;
