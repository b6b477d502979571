/*
 * Drives the app's start in a browser under good and bad conditions: with services reachable,
 * refused, silent, late or answering with the wrong page. Routes set before the app opens decide
 * what its first requests meet, and lifting them later on the same page shows whether the app
 * recovers. What must outlast a start is checked through localStorage, either planted beforehand
 * or read afterwards.
 */
import { expect, test } from '@playwright/test';

import { openApp, openAppAs, openScreen, tapUntil } from './app';
import { ask } from './roomService';

/**
 * A route handler that never settles leaves the request pending, so the app gets neither an answer
 * nor an error. An aborted request would fail at once and test something else.
 */
const silence = () => new Promise<void>(() => {});

test('the app opens on its five tabs, and a backup address can be copied', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openApp(page);
  for (const name of ['星河彩苑', '发现', '淘料市场', '寻宝', '我的']) {
    await expect(page.getByRole('tab', { name })).toBeVisible();
  }

  await page.getByRole('button', { name: '备用网址' }).click();
  await page
    .getByRole('button', { name: /^复制 http/ })
    .first()
    .click();
  await expect(page.getByText('已拷贝此域名')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^http:\/\//);
});

test('customer service answers inside the app', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '客服' }).click();
  await page.getByRole('button', { name: '在线客服' }).click();
  await expect(page.frameLocator('iframe').getByText('客服').first()).toBeVisible();
});

test('without network the app still opens, and it fills itself once there is one', async ({ page }) => {
  await page.route(/\.localhost:/, route => route.abort());
  await openApp(page);
  await page.getByRole('button', { name: '备用网址' }).click();
  await expect(page.getByRole('button', { name: /^复制 http/ }).first()).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();

  // Nothing reloads the page after this, so the tabs and advertisements below can come only from
  // the app trying again by itself.
  await page.unrouteAll();
  await expect(page.getByRole('tab', { name: '澳彩' })).toBeVisible();
  await expect(page.getByRole('link', { name: '广告' }).first()).toBeVisible();
  await expect(page.getByRole('tab', { name: '跑狗系列' })).toBeVisible();
});

test('services that stay silent hold nobody up for long, and the backup addresses of an earlier start show', async ({
  page,
}) => {
  // Init scripts run before the page's own scripts, so the list is already stored when the app
  // first looks for it.
  await page.addInitScript(() => localStorage.setItem('domainList', '[{"type":"p","url":"kept.example"}]'));
  await page.route(/\.localhost:/, silence);
  await openApp(page);
  await page.getByRole('button', { name: '备用网址' }).click();
  await expect(page.getByRole('button', { name: '复制 http://kept.example' })).toBeVisible();
});

test('a member whose session comes back late is not sent to sign in, and is heard in a room', async ({ page }) => {
  const { data: roomId } = await ask('1007', 'create', { type: 'CHAT', title: '迟到的人', note: '' });
  // The promise executor runs at once, so bringBack holds the real resolver before the route can
  // be hit. Until it is called, the answer about the member is held back.
  let bringBack = () => {};
  const late = new Promise<void>(resolve => (bringBack = resolve));
  await page.route(/\/biz\/user\/self/, async route => {
    await late;
    await route.continue();
  });
  await openAppAs(page, '1022');
  await openScreen(page, 'ChatRoomMainView', { roomId, type: 'enterRoom' });
  const field = page.getByPlaceholder('聊点什么...');
  await field.fill('我来晚了');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(page.getByRole('progressbar', { name: '加载中...' }).last()).toBeVisible();
  bringBack();
  await tapUntil(page.getByRole('button', { name: '发送' }), async () => !(await field.inputValue()));
  await expect(page.getByText('我来晚了', { exact: true })).toBeInViewport();
  await expect(page.getByRole('textbox', { name: '手机号' })).toHaveCount(0);
});

test('a log-in page in place of the site record is not kept', async ({ page }) => {
  // The reply has status 200, so only its content shows that it isn't the site record.
  await page.route(/\/app\/uuid\//, route =>
    route.fulfill({ contentType: 'text/html', body: '<h1>Welcome to the hotel</h1>' }),
  );
  await openApp(page);
  await page.unroute(/\/app\/uuid\//);
  // The wait starts before the second opening, or the answer could pass unnoticed. Both openings
  // use one page, so whatever the first had stored would still be there.
  const found = page.waitForResponse(/\/app\/uuid\//);
  await openApp(page);
  expect((await found).ok()).toBe(true);
  expect(await page.evaluate(() => localStorage.getItem('DomainSimple'))).toContain('manageSiteId');
});
