import { expect, test } from '@playwright/test';

import { openApp } from './app';

test('a newer version is offered after the start', async ({ page, context }) => {
  await page.route(/app_update\/android$/, route =>
    route.fulfill({
      json: { value: '99.0.1@x', remark: 'http://web.localhost/app.apk' },
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await openApp(page);
  await expect(page.getByRole('alertdialog')).toContainText('版本号: v99.0.1');
  const asked = context.waitForEvent('request', request => request.url().includes('app.apk'));
  await page.getByRole('button', { name: '立即更新' }).click();
  expect((await asked).url()).toBe('http://web.localhost/app.apk?value=99.0.1');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
