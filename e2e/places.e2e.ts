/*
 * Checks what happens to the scroll position of a long list when the user leaves it, comes back or
 * filters it. The tests turn the wheel until a list is far down, read its offset with placeOf,
 * lead the app somewhere else and compare. Two of them expect the old offset again, and the last
 * expects a new filter to start at 0.
 */
import { expect, type Page, test } from '@playwright/test';

import { openApp, openAppAs, openScreen, openTab } from './app';

/** How far the visible list is scrolled. */
const placeOf = (page: Page) =>
  page.evaluate(() => {
    // Only a shown view whose content overflows by more than 50 pixels counts, so slight overflows
    // in small boxes don't pass for the list.
    const views = Array.from(document.querySelectorAll<HTMLElement>('#root div')).filter(
      view => view.offsetWidth > 0 && view.scrollHeight > view.clientHeight + 50 && view.scrollTop > 0,
    );
    // The extra 0 answers for a page where nothing is scrolled, since Math.max of no values is
    // -Infinity. Offsets of 300 and 1500.4 give 1500.
    return Math.round(Math.max(0, ...views.map(view => view.scrollTop)));
  });

const goBack = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

test('the feed stands as it was left, whatever was opened from the messages', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '发现' }).click();
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    expect(await placeOf(page)).toBeGreaterThan(1500);
  }).toPass();
  await page.waitForTimeout(1000);
  const place = await placeOf(page);
  // Recording starts after the scrolling, so the feed's own loading doesn't count. The empty list
  // at the end shows that coming back asked for nothing again.
  const asked: string[] = [];
  page.on('request', request => /myFind/.test(request.url()) && asked.push(request.url()));

  await openTab(page, '消息');
  await page.getByRole('button', { name: '喜欢和收藏' }).click();
  await expect(page.getByRole('button', { name: '返回' }).last()).toBeVisible();
  await page.waitForTimeout(500);
  await goBack(page);
  await openTab(page, '推荐');
  await expect.poll(() => placeOf(page)).toBe(place);
  expect(asked).toEqual([]);
});

test('a long list of people keeps its rows and its place', async ({ page }) => {
  await openAppAs(page);
  await openScreen(page, 'FollowFans', { screen: 'fans' });
  const people = page.getByTestId('person');
  await expect(people.first()).toBeVisible();
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 800);
    expect(await people.count()).toBeGreaterThan(20);
  }).toPass();
  await people.nth(18).scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  const place = await placeOf(page);
  await people.nth(18).click();
  await expect(page.getByRole('heading', { name: '个人中心' }).or(page.getByText('获赞')).first()).toBeVisible();
  await goBack(page);
  await expect.poll(() => placeOf(page)).toBe(place);
  // A place that is right at first can still slip when rows load or are measured late, so it is
  // read once more a second later.
  await page.waitForTimeout(1000);
  expect(await placeOf(page)).toBe(place);
});

test('a list that is filtered further down shows the results from the top', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '发现' }).click();
  await openTab(page, '创作');
  await expect(page.getByText('创作一条想法')).toBeVisible();
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    expect(await placeOf(page)).toBeGreaterThan(1500);
  }).toPass();
  // The sheet is opened from far down the list. Otherwise the offset of 0 expected below would
  // prove nothing.
  await page.getByRole('button', { name: '更多', exact: true }).last().click();
  const sheet = page.getByRole('dialog', { name: '筛选图纸' });
  const series = sheet.getByRole('button', { name: /^跑狗图/ }).first();
  await series.click();
  await expect(series).toHaveAttribute('aria-selected', 'true');
  await sheet.getByRole('button', { name: '确认' }).click();
  await expect(sheet).toBeHidden();
  await expect.poll(() => placeOf(page)).toBe(0);
  await page.waitForTimeout(500);
  expect(await placeOf(page)).toBe(0);
});
