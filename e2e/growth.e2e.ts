/*
 * Runs the pages around a member's standing: check-in and tasks, rankings, invited customers, the
 * invitation, medals and levels. The tests open the app as a member or a guest, go to the page by
 * its buttons or directly by screen name, and compare what is shown and sent. Where timing or
 * failure matters, a route delays, replaces or aborts an answer, and is taken away when the test
 * needs the real one again. Waits for requests, responses and downloads are set up before the step
 * that causes them, so that none is missed.
 */
import { expect, type Page, test } from '@playwright/test';

import { SITE } from '../sandbox/seeds/site';
import { openApp, openAppAs, openScreen, openTab, said } from './app';

/**
 * With a string the whole name has to match. `exact` does nothing for a regular expression, so
 * those bring their own anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const openProfile = (page: Page) => page.getByRole('tab', { name: '我的' }).click();

test('a member checks in once, however often the button is tapped, and goes on to the tasks', async ({ page }) => {
  await openAppAs(page, '1003');
  await button(page, '签到有奖').click();
  await expect(page.getByText('用户发布帖子+10积分')).toBeVisible();
  await expect(page.getByRole('img', { name: '已完成' })).toHaveCount(0);

  // The new state loads slowly. A tap in the meantime would be refused.
  await page.route(/checkinpage\/config/, async route => {
    // The delay opens a gap between the successful check-in and the new state of the button; the
    // second tap below falls into it.
    await page.waitForTimeout(1500);
    await route.continue();
  });
  // Goes up by one for each POST to the check-in address, since Number makes 1 or 0 of the
  // condition.
  let sent = 0;
  page.on(
    'request',
    request => (sent += Number(/checkinpage\/checkin/.test(request.url()) && request.method() === 'POST')),
  );
  // The place is measured once and tapped by coordinates, because the button changes its name to
  // 已签到 and is disabled, so a locator with the old name would find nothing to click.
  const checkIn = await button(page, '签到领取').boundingBox();
  const tap = () => page.mouse.click(checkIn!.x + checkIn!.width / 2, checkIn!.y + checkIn!.height / 2);
  await tap();
  await said(page, '领取成功');
  await tap();
  await expect(button(page, '已签到')).toBeDisabled();
  await expect(page.getByRole('img', { name: '已完成' })).toHaveCount(1);
  await tap();
  expect(sent).toBe(1);
  // Lets a delayed handler finish before the routes go, so that the next wait for the same address
  // starts from a quiet page.
  await page.unrouteAll({ behavior: 'wait' });

  // The page loads again when the app comes back to the front, since another day may have begun.
  const renewed = page.waitForRequest(/checkinpage\/config/);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await renewed;

  await button(page, '领取规则').click();
  // Escape closes the sheet only once it has opened fully.
  await expect(page.getByText('3.特殊日期签到有意外惊喜哦。')).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await button(page, '去邀请').click();
  await expect(page.getByRole('heading', { name: '我的推广' })).toBeVisible();
  // The last of the matching buttons is the one of the screen on top.
  await button(page, '返回').last().click();
  await button(page, '去投票').click();
  await expect(button(page, '签到有奖')).toBeVisible();
  // This task leads back to the home screen and takes the task page away instead of covering it.
  await expect(page.getByText('任务中心')).toHaveCount(0);
});

test('a ranking shows the podium, the own place, and everybody else as one scrolls', async ({ page }) => {
  await openAppAs(page);
  await openProfile(page);
  const asked = page.waitForRequest(/rankingInfo/);
  await button(page, '粉丝排行榜').click();
  expect((await asked).postDataJSON()).toEqual({ keys: [11], userId: '1001' });
  await expect(page.getByText(/^\d+粉丝$/)).toHaveCount(3);
  await expect(button(page, /^我 排名:\d+ 粉丝:\d+$/)).toBeVisible();
  // The podium takes the first three places, so the list beneath begins with 4.
  await expect(page.getByText('4', { exact: true })).toBeVisible();

  await page.mouse.move(200, 600);
  // One turn of the wheel may not reach the end while more rows are loading. The short inner
  // timeout makes the loop scroll again instead of waiting long for a text that isn't near.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('没有更多了')).toBeInViewport({ timeout: 500 });
  }).toPass();
});

test('a ranking without people says so, and guests are not looked up in it', async ({ page }) => {
  // Has to start before the app opens, so that the empty list at the end of the test covers all
  // three rankings.
  const lookedUp: string[] = [];
  page.on('request', request => /rankingInfo/.test(request.url()) && lookedUp.push(request.url()));
  await openApp(page);
  await openScreen(page, 'RankingDetail', { type: '积分榜' });
  await expect(page.getByText(/^积分 [\d,]+$/).first()).toBeVisible();

  await page.route(/user\/ranking\/heat/, route => route.fulfill({ json: { data: null } }));
  await openScreen(page, 'RankingDetail', { type: '人气榜' });
  await said(page, '数据异常');
  // The three empty places of the podium and the empty list differ only in the exclamation mark,
  // so the exact match keeps them apart.
  await expect(page.getByText('暂无排名', { exact: true })).toHaveCount(3);
  await expect(page.getByText('暂无排名!')).toBeVisible();

  await page.route(/user\/ranking\/fans/, route => route.abort());
  await openScreen(page, 'RankingDetail', { type: '粉丝榜' });
  await expect(button(page, '重试')).toBeVisible();
  // Without the route the retry gets a real answer, which fills the podium again.
  await page.unrouteAll();
  await button(page, '重试').click();
  await expect(page.getByText(/^\d+粉丝$/)).toHaveCount(3);
  expect(lookedUp).toEqual([]);
});

test('customers are searched by name, and each group shows its own', async ({ page }) => {
  await openAppAs(page);
  await openProfile(page);
  await button(page, '我的推广').click();
  await expect(page.getByText('总邀请客户: 23人')).toBeVisible();

  await page.getByPlaceholder('搜索邀请客户').fill('阿');
  await button(page, '搜索').click();
  await expect(page.getByText('糖炒栗子')).toHaveCount(0);
  await expect(page.getByText('没有更多了')).toBeVisible();

  // An answer for the other group that comes late changes nothing.
  await page.route(/otherCustomerList/, async route => {
    await page.waitForTimeout(1500);
    await route.continue();
  });
  const late = page.waitForResponse(/otherCustomerList/);
  await openTab(page, '其他客户');
  await openTab(page, '我的客户');
  await expect(page.getByText('糖炒栗子')).toBeVisible();
  // Only after the late answer has arrived does the check below mean anything: the list of 我的客户
  // must still stand.
  await late;
  await page.unrouteAll({ behavior: 'wait' });
  await expect(page.getByText('糖炒栗子')).toBeVisible();

  await openTab(page, '其他客户');
  await expect(page.getByText('总邀请客户: 10人')).toBeVisible();
  await expect(page.getByText('柚子的室友')).toBeVisible();
  // The search text is carried over to the other group but not applied there: all 10 customers
  // count and 柚子的室友 is listed until the search button is tapped.
  await expect(page.getByPlaceholder('搜索邀请客户')).toHaveValue('阿');
  await button(page, '搜索').click();
  await expect(page.getByText('柚子的室友')).toHaveCount(0);
  await expect(page.getByText('菜市场阿珍')).toBeVisible();
});

test('the invitation is copied and saved as it is drawn', async ({ page, context }) => {
  // Without these permissions the page could not read the clipboard back for the comparison below.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openAppAs(page);
  await openProfile(page);
  await button(page, '邀请好友').click();
  const link = `https://${SITE.domain}/login?inviter=88001`;
  await expect(page.getByRole('img', { name: link })).toBeVisible();
  await button(page, '复制邀请链接').click();
  await said(page, '已复制邀请链接');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link);

  const download = page.waitForEvent('download');
  await button(page, '保存二维码').click();
  expect((await download).suggestedFilename()).toMatch(/^invite_qrcode_\d+\.png$/);
  await said(page, '已保存到相册');
});

test('a site without a domain invites nobody to a dead link', async ({ page }) => {
  const headers = { 'Access-Control-Allow-Origin': '*' };
  // Everything but the domain stays as in SITE, so the invitation code 88001 is still shown while
  // the link and its QR code have nothing to point to.
  await page.route(/\/app\/uuid\//, route => route.fulfill({ json: { ...SITE, domain: '' }, headers }));
  await openAppAs(page);
  await openProfile(page);
  await button(page, '邀请好友').click();
  await expect(page.getByText('88001', { exact: true })).toBeVisible();
  await button(page, '复制邀请链接').click();
  await said(page, '暂无可复制的链接');
  await button(page, '保存二维码').click();
  await said(page, '暂无可保存的二维码');
});

test('medals show the latest first, and the strip of levels moves to the own one', async ({ page }) => {
  await openAppAs(page);
  // Five medals with the ids 001 to 005, given with the oldest first. The page turns them round
  // and shows three: 005, 004 and 003.
  const medals = ['甲', '乙', '丙', '丁', '戊'].map((name, index) => ({ id: `00${index + 1}`, name, flag: 1 }));
  await page.route(/userMedal\/page/, route =>
    route.fulfill({ json: { success: true, data: { platformGroups: [{ type: '空组' }], myAll: medals } } }),
  );
  await openProfile(page);
  await button(page, '我的勋章').click();
  await expect(page.getByText(/^[甲乙丙丁戊]$/)).toHaveText(['戊', '丁', '丙']);
  // This group comes without a list of medals, and its heading must appear all the same.
  await expect(page.getByText('空组')).toBeVisible();
  await button(page, '返回').last().click();

  await button(page, '我的等级').click();
  await expect(page.getByText(/^升级进度：\d+\/36000$/)).toBeVisible();
  const own = page.getByText('VIP6', { exact: true });
  await expect(async () => {
    const { x, width } = (await own.boundingBox())!;
    // With a precision of -1 the centre may be just under 5 pixels away from 195: 198 passes, 201
    // doesn't. The loop repeats the measurement while the strip is still moving.
    expect(x + width / 2).toBeCloseTo(195, -1);
  }).toPass();
});
