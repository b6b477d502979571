/*
 * Checks that an update offer displaces announcements already on screen, survives Escape, and
 * gives way once the download is requested.
 */
import { expect, test } from '@playwright/test';

import { openApp } from './app';

test('a newer version takes the place of the announcements until it is fetched', async ({ page, context }) => {
  const notices = page.getByRole('dialog', { name: '公告' });
  await page.route(/app_update\/android$/, async route => {
    // The answer is held until the announcements show, so the offer has to replace an open dialog.
    await notices.waitFor();
    await route.fulfill({
      json: { value: '99.0.1@x', remark: 'http://web.localhost/app.apk' },
      headers: { 'Access-Control-Allow-Origin': '*' },
    });
  });
  await openApp(page, { announcements: true });
  const offer = page.getByRole('alertdialog');
  await expect(offer).toContainText('版本号: v99.0.1');
  await expect(notices).toBeHidden();
  await page.keyboard.press('Escape');

  const asked = context.waitForEvent('request', request => request.url().includes('app.apk'));
  await page.getByRole('button', { name: '立即更新' }).click();
  expect((await asked).url()).toBe('http://web.localhost/app.apk?value=99.0.1');
  await expect(offer).toBeHidden();
  await page.getByRole('button', { name: '关闭', exact: true }).click();
  await expect(notices).toBeHidden();
});
