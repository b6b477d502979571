import { expect, type Page } from '@playwright/test';

import { currentInfo, history, liveResult } from '../sandbox/draws';

/** Opens the app and waits for its tabs. The announcements that Home opens stay away, unless a test wants them. */
export async function openApp(page: Page, { announcements = false } = {}) {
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
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible({ timeout: 20_000 });
}

/** Opens the app at another time, with the draws of that time. */
export async function openAppAt(page: Page, time: string) {
  const answer = (url: RegExp, give: (code: string, last: string, now: number) => unknown) =>
    page.route(url, async route => {
      const [, code = '', last = ''] = /gr\/(\w+)\/.*?(\w+)$/.exec(route.request().url()) ?? [];
      const now = await page.evaluate(() => Date.now());
      await route.fulfill({ json: give(code, last, now), headers: { 'Access-Control-Allow-Origin': '*' } });
    });
  await answer(/issue\/currentInfo$/, (code, _, now) => currentInfo(code, now));
  await answer(/issue\/open$/, (code, _, now) => liveResult(code, now));
  await answer(/history\/\d+$/, (code, year, now) => history(code, Number(year), now));
  await page.clock.install({ time: new Date(time) });
  await openApp(page);
}
