import { expect, test } from '@playwright/test';

import { openApp } from './app';

test('newspapers stand in two columns, and are narrowed by series and by filter', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '玄机系列' }).click();
  const cards = page.getByRole('button', { name: /玄机图$/ });
  await expect(cards.nth(1)).toBeVisible();
  const [left, right] = [await cards.nth(0).boundingBox(), await cards.nth(1).boundingBox()];
  expect(left!.width).toBeCloseTo(right!.width, 0);
  expect(left!.width + right!.width).toBeGreaterThan(350);

  await page.getByRole('button', { name: '更多', exact: true }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: '黑白' }).click();
  await sheet.getByRole('button', { name: /^跑狗图/ }).click();
  await sheet.getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('tab', { name: '跑狗系列' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText(/^第\d+期 黑白$/)).toBeVisible();
  await expect(page.getByRole('button', { name: /跑狗图$/ }).first()).toBeVisible();
});
