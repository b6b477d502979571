/*
 * Wraps a page's content in the shared document: header, styles and scripts. `html` escapes the
 * title, while styles and scripts go in raw, so `script` must be code and never text from a
 * visitor. `APP_LINK` runs before the page's own script, and both come after the content so that
 * they find its elements. `APP_LINK` posts messages to a React Native web view or, failing that,
 * to a parent window; with neither, the back arrow uses the browser's history. It also wraps
 * `pushState` and `replaceState`, which fire no event of their own, to report each new address
 * once.
 */
import { html, raw } from 'hono/html';

/** Markup that is safe to send: what `html` fills in is escaped. */
export type Markup = ReturnType<typeof html>;

/** One page of the app's own web site, made for the width of a phone. */
export const page = (title: string, content: Markup, script = '') =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <link rel="icon" href="data:," />
        <title>${title} · 星河彩苑</title>
        <style>
          ${raw(STYLE)}
        </style>
      </head>
      <body>
        <header>
          <a href="#" id="back" aria-label="返回">
            <svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round">
              <path d="m15 5-7 7 7 7" />
            </svg>
          </a>
          <h1>${title}</h1>
        </header>
        <main>${content}</main>
        <script>
          ${raw(APP_LINK)};
          ${raw(script)};
        </script>
      </body>
    </html>`;

/**
 * Sent raw because a style element doesn't decode entities, so escaped quotes would break the font
 * names. Other pages use its variables and classes, and `.red`, `.blue` and `.green` must match
 * the colours that `ball` writes as class names; a ball of another colour gets a border in the
 * text's colour. The title's right margin equals the width of the back arrow, which keeps the
 * title in the middle. Header sizes grow with the window up to a limit: 10.67vw is about 40px at a
 * width of 375 and stops at 46px from about 431 on.
 */
const STYLE = `
  :root { --green: #34c759; --ink: #262626; --soft: #8a8f99; --line: #eceef1; }
  * { box-sizing: border-box; }
  html { -webkit-text-size-adjust: 100%; }
  body { margin: 0 auto; max-width: 480px; min-height: 100vh; display: flex; flex-direction: column; color: var(--ink);
    background: #f5f6f8; font: 15px/1.6 -apple-system, Roboto, "Noto Sans SC", "Noto Sans CJK SC", sans-serif; }
  /* As high and as large as in the app, which scales with the window. */
  header { position: sticky; top: 0; z-index: 1; display: flex; align-items: center; height: min(10.67vw, 46px);
    background: #fff; }
  header h1 { flex: 1; margin: 0 13.3vw 0 0; font-size: min(5.33vw, 23px); font-weight: 600; text-align: center; }
  #back { width: 13.3vw; height: 24px; color: var(--ink); }
  #back svg { display: block; margin-left: 14px; width: 24px; height: 24px; }
  a { color: var(--green); text-decoration: none; }
  main { flex: 1; padding: 12px; display: flex; flex-direction: column; gap: 12px; }
  section { padding: 14px; border-radius: 12px; background: #fff; }
  h2 { margin: 0 0 8px; font-size: 16px; }
  h2::before { content: ""; display: inline-block; width: 4px; height: 14px; margin-right: 7px; border-radius: 2px;
    background: var(--green); vertical-align: -1px; }
  p { margin: 0 0 8px; }
  p:last-child { margin: 0; }
  small, .soft { color: var(--soft); font-size: 13px; }
  table { width: 100%; border-collapse: collapse; font-size: 14px; }
  th { font-weight: normal; color: var(--soft); }
  th, td { padding: 6px 4px; border-bottom: 1px solid var(--line); text-align: left; }
  tr:last-child td { border: 0; }
  nav { display: flex; gap: 8px; overflow-x: auto; scrollbar-width: none; }
  nav a { flex: none; padding: 4px 14px; border-radius: 16px; background: #fff; color: var(--ink); }
  nav a.chosen, button { border: 0; background: var(--green); color: #fff; }
  button { padding: 9px 18px; border-radius: 20px; font: inherit; }
  input { flex: 1; min-width: 0; padding: 8px 14px; border: 1px solid var(--line); border-radius: 20px; font: inherit; }
  .ball { display: inline-flex; align-items: center; justify-content: center; width: 32px; height: 32px; margin: 2px;
    border: 3px solid; border-radius: 50%; font-weight: bold; font-size: 13px; color: var(--ink); background: #fff; }
  .red { border-color: #f0453a; } .blue { border-color: #2f8af5; } .green { border-color: #2fb457; }
`;

/** What the pages tell the app around them: where they are, and that somebody wants to leave them. */
const APP_LINK = `
  (function () {
    function tell(type, payload) {
      var text = JSON.stringify({ type: type, payload: payload });
      if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
      else if (window.parent !== window) window.parent.postMessage(text, '*');
      else return false;
      return true;
    }
    document.getElementById('back').addEventListener('click', function (event) {
      event.preventDefault();
      if (!tell('NAVIGATE_BACK')) history.back();
    });
    // Some pages exist as screens of the app. In a browser the app can't stop its frame from following a link, so the
    // page stops the tap itself and tells the app, which opens the screen.
    document.addEventListener('click', function (event) {
      var link = event.target.closest('a[data-screen]');
      if (!link || window.ReactNativeWebView) return;
      if (tell('ROUTE_CHANGE', { url: link.href, path: link.pathname })) event.preventDefault();
    });
    if (window.__veltraRouteHooked) return;
    window.__veltraRouteHooked = true;
    var last = '';
    function report() {
      if (location.href === last) return;
      last = location.href;
      tell('ROUTE_CHANGE', { url: location.href, path: location.pathname });
    }
    ['pushState', 'replaceState'].forEach(function (name) {
      var original = history[name];
      history[name] = function () {
        var result = original.apply(this, arguments);
        report();
        return result;
      };
    });
    addEventListener('popstate', report);
    addEventListener('hashchange', report);
    report();
  })()
`;
