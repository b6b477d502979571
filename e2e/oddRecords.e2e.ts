import { expect, type Page, test } from '@playwright/test';

import { openApp } from './app';

/**
 * Puts odd entries into every list of an answer: null, an empty record, and copies of the first record, each of which
 * has one member of a wrong type.
 */
function withOddEntries(value: unknown): unknown {
  if (!value || typeof value !== 'object') return value;
  if (!Array.isArray(value)) {
    return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, withOddEntries(member)]));
  }
  const [first, ...others] = value;
  const isRecord = !!first && typeof first === 'object' && !Array.isArray(first);
  const copies = isRecord ? Object.keys(first).flatMap(name => [{}, 7].map(odd => ({ ...first, [name]: odd }))) : [];
  return [...(value.length ? [withOddEntries(first)] : []), null, {}, ...copies, ...others.map(withOddEntries)];
}

/**
 * Adds odd entries to the answers of the sandbox, except the list of the site's hosts, without which nothing would
 * load.
 */
const sendOddEntries = (page: Page) =>
  page.route(/\/\/(kv|draws|biz\d)\.localhost.*(?<!api\/list|tk-check)$/, async route => {
    const request = route.request();
    if (request.method() === 'OPTIONS') return route.fallback();
    const { host, port } = new URL(request.url());
    const response = await route.fetch({
      url: request.url().replace(host, `127.0.0.1:${port}`),
      headers: { ...request.headers(), host },
    });
    await route.fulfill({ response, json: withOddEntries(await response.json()) });
  });

test('one odd record in a list costs only itself', async ({ page }) => {
  const errors: string[] = [];
  page.on('pageerror', error => errors.push(error.message));
  await sendOddEntries(page);
  await openApp(page, { announcements: true });

  await page.getByRole('button', { name: '关闭', exact: true }).click();
  await expect(page.getByTestId('current-draw')).toContainText(/第\d{3}期开奖结果/);
  await expect(page.getByRole('link', { name: '广告' }).first()).toBeVisible();
  await expect(page.getByRole('tab', { name: '澳彩' }).first()).toBeVisible();
  await expect(page.getByRole('link', { name: '半山彩谈' }).first()).toBeVisible();
  await expect(page.getByRole('tab', { name: '跑狗系列' }).first()).toBeVisible();

  await page.mouse.move(200, 500);
  for (let turn = 0; turn < 10; turn++) {
    await page.mouse.wheel(0, 1000);
    await expect(page.getByRole('button', { name: /图表?$/ }).first()).toBeAttached();
  }

  await page.getByRole('tab', { name: '寻宝' }).click();
  await expect(page.getByRole('link', { name: '开奖通' }).first()).toBeVisible();
  expect(errors).toEqual([]);
});
