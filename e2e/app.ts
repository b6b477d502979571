import { type Browser, type BrowserContext, expect, type Locator, type Page } from '@playwright/test';

import { currentInfo, currentIssue, history, liveResult } from '../sandbox/draws';
import { personOfId, startSession } from '../sandbox/people';
import { CLOCK_MOVED, datesBy } from '../sandbox/sameDay';

export { openScreen } from './openScreen';

/**
 * For tests that open pages of their own: `test.afterEach(closePages)`. Pages that stay open slow down the other tests.
 */
export async function closePages({ browser }: { browser: Browser }) {
  await Promise.all(browser.contexts().map(context => context.close()));
}

/**
 * Taps a button until `isDone` is true, since the button drops taps that follow each other closely. `isDone` must look
 * for something that stays: a busy machine looks late.
 */
export const tapUntil = (button: Locator, isDone: () => Promise<boolean>) =>
  expect(async () => {
    if (await isDone()) return;
    await button.click({ timeout: 2000 });
    await expect.poll(isDone, { timeout: 1000 }).toBe(true);
  }).toPass();

/**
 * Opens a swiped tab and waits until its page stands still, since a tap into a moving page is lost. The line under the
 * tab is fully drawn by then.
 */
export async function openTab(page: Page, name: string) {
  const tab = page.getByRole('tab', { name, exact: true });
  await tab.click();
  await expect(tab.locator(':scope > *').last()).toHaveCSS('opacity', '1');
}

/** Taps a button that drops quick taps until it sends a call, and gives what was sent. */
export async function tapToSend(button: Locator, call: RegExp) {
  let body: unknown;
  button.page().on('request', request => {
    if (request.method() === 'POST' && call.test(request.url())) body ??= request.postDataJSON();
  });
  await tapUntil(button, async () => !!body);
  return body;
}

declare global {
  interface Window {
    /** What toasts have said, without what `said` has found already. */
    toasts: string[];
  }
}

/**
 * Runs in the page and keeps what its toasts say, since each is gone after two seconds. A busy machine would miss some.
 */
function keepToasts() {
  window.toasts = [];
  let last = { text: '', time: 0 };
  const look = () => {
    const shown = document.querySelectorAll<HTMLElement & { heard?: string }>('[role="status"]');
    for (const toast of Array.from(shown)) {
      const text = toast.textContent;
      if (!text || toast.heard === text) continue;
      toast.heard = text;
      // While a layer lies over the app, the same toast shows there too.
      if (text !== last.text || performance.now() - last.time > 300) window.toasts.push(text);
      last = { text, time: performance.now() };
    }
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true, characterData: true });
}

/** Waits until a toast with this text shows, or finds it among the earlier ones. What came before it counts as read. */
export const said = (page: Page, text: string) =>
  expect
    .poll(() =>
      page.evaluate(wanted => {
        const place = window.toasts.findIndex(each => each.includes(wanted));
        return place < 0 ? window.toasts : (window.toasts.splice(0, place + 1), wanted);
      }, text),
    )
    .toBe(text);

const moved = new WeakSet<BrowserContext>();

/** Moves the browser's clock to the time of the tests. */
async function moveClock(page: Page) {
  const context = page.context();
  if (moved.has(context)) return;
  moved.add(context);
  await context.addInitScript(`{ const { now } = Date; Date = (${datesBy})(() => now() + ${CLOCK_MOVED}); }`);
}

/** Gives a page that is still to be opened a clock that the test can turn. */
export async function setClock(page: Page, time = new Date()) {
  await moveClock(page);
  await page.clock.install({ time });
}

/** Opens the app and waits for its tabs. Home's announcements don't open unless a test wants them. */
export async function openApp(page: Page, { announcements = false } = {}) {
  await page.addInitScript(keepToasts);
  await moveClock(page);
  if (!announcements) {
    await page.addInitScript(() => {
      const now = new Date();
      const date = [now.getFullYear(), now.getMonth() + 1, now.getDate()]
        .map(part => String(part).padStart(2, '0'))
        .join('-');
      localStorage.setItem('annViewNoShowTime', date);
    });
  }
  await page.goto('/');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
}

/** Opens the app at another time, with the draws of that time. */
export async function openAppAt(page: Page, time: string) {
  const answer = (url: RegExp, give: (now: number, found: string[]) => unknown) =>
    page.route(url, async route => {
      const found = url.exec(route.request().url())!.slice(1);
      const now = await page.evaluate(() => Date.now());
      await route.fulfill({ json: give(now, found), headers: { 'Access-Control-Allow-Origin': '*' } });
    });
  await answer(/gr\/(\w+)\/issue\/currentInfo$/, (now, [code = '']) => currentInfo(code, now));
  await answer(/gr\/(\w+)\/issue\/open$/, (now, [code = '']) => liveResult(code, now));
  await answer(/gr\/(\w+)\/history\/(\d+)$/, (now, [code = '', year]) => history(code, Number(year), now));
  await answer(/\?keys=(gr\/.*)$/, (now, [keys = '']) =>
    Object.fromEntries(keys.split(',').map(key => [key, currentIssue(key.split('/')[1]!, now)])),
  );
  await setClock(page, new Date(time));
  await openApp(page);
}

/** Opens the app as a member who signed in before: the demo member, unless another one is wanted. */
export async function openAppAs(page: Page, userId = '1001') {
  const { accessToken, refreshToken } = startSession(personOfId(userId)!);
  await page.addInitScript(
    ([access, refresh]) => {
      if (localStorage.getItem('accessToken')) return;
      localStorage.setItem('accessToken', access!);
      localStorage.setItem('refreshToken', refresh!);
    },
    [accessToken, refreshToken],
  );
  await openApp(page);
}
