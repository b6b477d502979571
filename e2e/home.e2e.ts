/*
 * Checks the list of newspapers on the home screen as a guest sees it: its two columns, its
 * filters, how little of a long list is drawn, and how pictures that failed are fetched later.
 * Cards are found by the ends of their names, such as 玄机图, and their places are measured in the
 * browser.
 */
import { expect, test } from '@playwright/test';

import { openApp } from './app';

test('newspapers stand in two columns, and are narrowed by series and by filter', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '玄机系列' }).click();
  const cards = page.getByRole('button', { name: /玄机图$/ });
  await expect(cards.nth(1)).toBeVisible();
  const [left, right] = [await cards.nth(0).boundingBox(), await cards.nth(1).boundingBox()];
  // Precision 0 allows a difference of less than half a pixel.
  expect(left!.width).toBeCloseTo(right!.width, 0);
  expect(left!.width + right!.width).toBeGreaterThan(350);

  await page.getByRole('button', { name: '更多', exact: true }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: '黑白' }).click();
  await sheet.getByRole('button', { name: /^跑狗图/ }).click();
  await sheet.getByRole('button', { name: '确认' }).click();
  // Picking a newspaper in the sheet also moves the selected tab to its series, away from 玄机系列.
  await expect(page.getByRole('tab', { name: '跑狗系列' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText(/^第\d+期 黑白$/)).toBeVisible();
  await expect(page.getByRole('button', { name: /跑狗图$/ }).first()).toBeVisible();
});

test('a long list draws only the newspapers near the window, and they keep their places', async ({ page }) => {
  await openApp(page);
  const series = page.getByRole('tab', { name: '玄机系列' });
  await series.click();
  const cards = page.getByRole('button', { name: /玄机图$/ });
  await expect(cards.nth(3)).toBeAttached();
  const first = await cards.first().getAttribute('aria-label');
  // Gives the distance from the tab down to the card, both measured in the same moment, so it can
  // be compared before and after scrolling.
  const place = () =>
    series.evaluate((tab, name) => {
      const card = document.querySelector(`[aria-label="${name}"]`)!;
      return card.getBoundingClientRect().top - tab.getBoundingClientRect().top;
    }, first);
  const before = await place();

  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 2500);
    await expect(page.getByText('没有更多了')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  // The end of the list has been reached, yet few cards are in the document, since those far away
  // are taken out.
  expect(await cards.count()).toBeLessThan(30);

  await page.mouse.wheel(0, -100_000);
  await expect(page.getByRole('button', { name: first! }).first()).toBeAttached();
  // The first card is drawn anew and must stand exactly where it stood before.
  expect(await place()).toBe(before);
});

test("a newspaper that didn't load is asked for again when its screen comes back", async ({ page }) => {
  await page.route(/\/msecret-/, route => route.abort());
  await openApp(page);
  const missing = page.getByRole('button', { name: /图$/ }).first().locator('img').first();
  await expect(missing).toBeAttached();
  await page.waitForTimeout(1000);
  // A picture that has loaded carries a blob: address, so this one is still missing.
  await expect(missing).not.toHaveAttribute('src', /^blob:/);

  await page.unroute(/\/msecret-/);
  // Leaving the home screen and coming back is the only trigger here; nothing is tapped to retry.
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('tab', { name: '星河彩苑' }).click();
  await expect(missing).toHaveAttribute('src', /^blob:/, { timeout: 5000 });
});
