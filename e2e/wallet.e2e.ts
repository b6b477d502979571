/*
 * Exercises the wallet: exchanging points for stars, withdrawing stars, reading ledgers and
 * topping up. Balances are read from the profile before a test spends anything, and later
 * expectations are computed from them, so no fixed starting amount is assumed. The bodies sent to
 * the service are collected alongside, which shows whether a double tap or a lost answer led to a
 * second payment. That collection has to begin before the action it watches.
 */
import { expect, type Page, test } from '@playwright/test';

import { openAppAs, openScreen, openTab, said } from './app';

/** Members whose wallets no other test touches. */
const EXCHANGER = '1013';
const WITHDRAWER = '1010';

/**
 * Several screens can be in the page at once, so the last match is taken. exact keeps 兑换 from also
 * matching 兑换平台; for a regular expression it has no effect.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const title = (page: Page, name: string) => expect(page.getByRole('heading', { name }).last()).toBeVisible();

async function openProfile(page: Page, userId?: string) {
  await openAppAs(page, userId);
  await page.getByRole('tab', { name: '我的' }).click();
}

/** Reads the balance of stars or points from the Profile tab. `open` opens its ledger. */
async function readBalance(page: Page, unit: '星星' | '积分') {
  // The amount must start with 1 to 9, so reading waits for a real balance and doesn't pick up a 0
  // shown before it arrives.
  const balance = page.getByRole('button', { name: new RegExp(`^${unit}: [1-9]`) });
  // Drops the label and the separators: a text of 星星: 1,240 becomes 1240.
  const count = Number((await balance.innerText()).replace(/\D/g, ''));
  return { count, open: () => balance.click() };
}
/**
 * Groups the thousands as the app shows them: 1240 becomes 1,240.
 */
const written = (count: number) => count.toLocaleString('en');

/** Collects what a call sends. */
function sentTo(page: Page, path: string) {
  // The array is returned at once and fills up as requests leave. A request is noted even if a
  // route aborts it afterwards.
  const bodies: Record<string, unknown>[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith(path)) bodies.push(request.postDataJSON());
  });
  return bodies;
}

/** Lets the next call reach the service, but drops the answer. */
const loseAnswer = (page: Page, path: string) =>
  page.route(
    url => url.pathname.endsWith(path),
    async route => {
      // Node doesn't know the names by which browsers find this machine.
      const { host, port } = new URL(route.request().url());
      const url = route.request().url().replace(host, `127.0.0.1:${port}`);
      // Fetching here lets the service carry out the call, and the abort after it makes the page
      // see a failure. With times set to 1, a later call would get through normally.
      await route.fetch({ url, headers: { ...route.request().headers(), host } });
      await route.abort();
    },
    { times: 1 },
  );

test('points become stars once, and every balance and ledger tells so', async ({ page }) => {
  const sent = sentTo(page, '/exchange-star');
  await openProfile(page, EXCHANGER);
  const stars = await readBalance(page, '星星');
  const points = await readBalance(page, '积分');
  await stars.open();
  await button(page, '兑换').click();

  const field = page.getByPlaceholder('请输入要兑换的积分');
  await field.fill('9');
  await button(page, '兑换').click();
  await said(page, '积分数量过低不能兑换星星');
  await field.fill(String(points.count + 1));
  await expect(page.getByRole('alert')).toHaveText('当前积分余额不足');
  await expect(button(page, '兑换')).toBeDisabled();
  // The field keeps digits only, so -40.5 turns into 405. Ten points make one star and the rest is
  // rounded down: 405 points give 40 stars, and the 9 tried above give none.
  await field.fill('-40.5');
  await expect(field).toHaveValue('405');
  await expect(page.getByText('可兑换星星 40星星')).toBeVisible();
  // The second tap must not exchange again. The single entry expected in sent below proves it.
  await button(page, '兑换').dblclick();
  await said(page, '已成功兑换');

  await title(page, '星星中心');
  const after = written(stars.count + 40);
  await expect(page.getByText(after, { exact: true })).toBeVisible();
  await expect(page.getByText('+40', { exact: true })).toBeVisible();
  await expect(page.getByText(`变动后余额: ${after}`)).toBeVisible();
  expect(sent).toEqual([{ score: '405' }]);

  await button(page, '返回').click();
  await expect(page.getByText(`积分: ${points.count - 405}`)).toBeVisible();
  await points.open();
  await openTab(page, '消耗积分');
  await expect(page.getByText('-405', { exact: true })).toBeVisible();
});

test('a bound account gets its stars once, also when the answer is lost', async ({ page }) => {
  const sent = sentTo(page, '/withdrawal/do');
  await openProfile(page, WITHDRAWER);
  const stars = await readBalance(page, '星星');
  await page.getByText('我的账户').click();
  await openTab(page, '我的星星');
  await button(page, '提现').click();
  await button(page, '兑换').click();
  await said(page, '请选择兑换平台');

  // The amount is entered before the detour to bind an account, and has to be there still when the
  // member comes back.
  await page.getByPlaceholder('请输入要兑换的星星').fill('200');
  await button(page, /^兑换平台/).click();
  await button(page, '新增平台账号').click();
  await button(page, /^兑换平台/).click();
  await button(page, '金湾商城').click();
  await page.getByPlaceholder('请输入平台姓名').fill('余夜');
  await page.getByPlaceholder('请输入平台账号').fill('yeyu1010');
  await button(page, '绑定').click();
  await said(page, '绑定成功');
  await expect(page.getByPlaceholder('请输入平台姓名')).toHaveCount(0);

  await button(page, /^兑换平台/).click();
  await page.getByText('yeyu1010').last().click();
  await expect(page.getByText('yeyu1010').last()).toBeVisible();
  await expect(page.getByPlaceholder('请输入要兑换的星星')).toHaveValue('200');
  await loseAnswer(page, '/withdrawal/do');
  await button(page, '兑换').dblclick();
  // Success is reported although the answer was lost. As sent holds a single call, the app can't
  // have learnt of it by sending the withdrawal again.
  await said(page, '已成功兑换');

  await expect(page.getByPlaceholder('请输入要兑换的星星')).toHaveCount(0);
  await expect(page.getByText(written(stars.count - 200), { exact: true })).toBeVisible();
  await expect(page.getByText('审核中')).toHaveCount(1);
  expect(sent).toEqual([{ platName: '金湾商城', value: 200 }]);
});

test('stars go to the chosen one of two accounts with the same partner; a withdrawal that fails can be sent again', async ({
  page,
}) => {
  const sent = sentTo(page, '/withdrawal/do');
  // The request never reaches the service, so no stars are spent.
  await page.route('**/withdrawal/do', route => route.abort());
  await openProfile(page);
  await button(page, '提现').click();
  await button(page, /^兑换平台/).click();
  await page.getByText('axing2026').click();
  await button(page, '全部').click();
  await button(page, '兑换').click();
  await said(page, '兑换请求失败，请稍后重试');
  // The amount stays in the field after the failure, so the member can send it again without
  // typing.
  await expect(page.getByPlaceholder('请输入要兑换的星星')).not.toHaveValue('');
  // The account is named here, unlike in the test above, where the platform's name alone was sent.
  // With two accounts at one partner, the name wouldn't tell which is meant.
  expect(sent).toEqual([{ platName: '星汇钱包', platAccount: 'axing2026', value: expect.any(Number) }]);
});

test('a ledger is narrowed to a period, and goes on to its end', async ({ page }) => {
  const sent = sentTo(page, '/userScore/list');
  await openProfile(page);
  await page.getByRole('button', { name: /^积分:/ }).click();
  await expect(page.getByText('每日签到').first()).toBeVisible();
  await page.getByRole('tab', { name: '近一个年' }).click();
  // The first load has no end time. Waiting for a request with one makes sure that the period is
  // in force before the scrolling starts.
  await expect.poll(() => sent.at(-1)?.endTime).toBeTruthy();
  await expect(page.getByText('每日签到').first()).toBeVisible();
  await page.mouse.move(200, 600);
  // Each round scrolls a little and looks for the end for half a second only, so that the next
  // scroll follows soon if more entries have come in.
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(page.getByText('没有更多了')).toBeInViewport({ timeout: 500 });
  }).toPass();
  await expect(page.getByRole('tab', { name: '消耗积分' })).toBeInViewport();
  const pages = sent.filter(({ endTime }) => endTime);
  // Pages must be asked for as 1, 2, 3 and so on, with none repeated, skipped or out of order.
  expect(pages.map(({ page: number }) => number)).toEqual(pages.map((_, index) => index + 1));
  // One end time for all pages keeps the period fixed while scrolling. If it moved, entries could
  // shift between pages.
  expect(new Set(pages.map(({ endTime }) => endTime)).size).toBe(1);
});

test('an amount of one’s own is measured against the limits, and paying says that it can’t be done yet', async ({
  page,
}) => {
  await openProfile(page);
  await button(page, '充值').click();
  await page.getByRole('radio', { name: /输入金额/ }).click();
  const field = page.getByPlaceholder('请输入充值金额');
  // Searching inside this dialog keeps its top-up button apart from others of the same name on the
  // screen behind it.
  const sheet = page.getByRole('dialog', { name: '输入金额' });
  await field.fill('200');
  await expect(sheet.getByText('20,000')).toBeVisible();
  await expect(sheet.getByRole('button', { name: '充值' })).toBeDisabled();
  // 200 was refused and 50 is accepted, so the button must come back to life when the amount is
  // corrected.
  await field.fill('50');
  await sheet.getByRole('button', { name: '充值' }).click();
  await said(page, '通道升级中...');
  await sheet.getByRole('button', { name: '关闭' }).click();
  await expect(sheet).toBeHidden();
  await page.getByText('充值记录').click();
  await expect(page.getByText('人工到账')).toBeVisible();

  await openScreen(page, 'TopUpResult', { amount: 6, orderId: '720318', orderTime: '2026-12-23 20:15' });
  await expect(page.getByText('¥6.00').last()).toBeVisible();
  await button(page, '返回首页').click();
  await expect(page.getByRole('tab', { name: '星河彩苑' })).toHaveAttribute('aria-selected', 'true');
  // A count of 0 means that the earlier screens are gone from the page, not merely covered by the
  // home tab.
  await expect(page.getByRole('heading', { name: '充值记录' })).toHaveCount(0);
});
