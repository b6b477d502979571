/*
 * Tries the search screen: newspapers by letter or name, the list that snaps to a section, and the
 * search for posts and people. The newspaper test also records requests, to tell filtering on the
 * page from loading a new list. The scrolling test sends raw touch events through a devtools
 * session, because it needs a finger that rests on the screen. The last test picks its person from
 * the sandbox's own follow records.
 */
import { expect, type Page, test } from '@playwright/test';

import { follows } from '../sandbox/marks';
import { people } from '../sandbox/people';
import { openApp, openAppAs, openTab, said } from './app';

const field = (page: Page) => page.getByPlaceholder('请输入搜寻内容、用户名..');
/**
 * The label has to start with the name and go on to an issue number, as in "白龙跑狗图, 期数: 12", so a
 * paper with a longer name in front doesn't match.
 */
const paper = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}, 期数: \\d+`) });

async function openSearch(page: Page) {
  await page.getByRole('button', { name: '搜索' }).click();
  await expect(page.getByRole('heading', { name: 'Section B' })).toBeVisible();
}

test('a newspaper is found by its letter, or by two characters of its name', async ({ page }) => {
  await openApp(page);
  await openSearch(page);
  await page.getByRole('button', { name: '字母 N' }).click();
  await expect(paper(page, '南国跑狗图')).toBeInViewport();

  const lists: string[] = [];
  // Listening starts once the full list is loaded. The typing that follows must add nothing here,
  // which shows that names are filtered without a request. The change of year and colour does ask
  // again.
  page.on('request', request => request.url().includes('/newspaperList/') && lists.push(request.url()));
  await field(page).fill('白龙');
  await expect(paper(page, '白龙跑狗图').first()).toBeInViewport();
  await expect(paper(page, '南国跑狗图')).toHaveCount(0);
  await field(page).fill('没有这张');
  await expect(page.getByText('暂无数据')).toBeVisible();
  expect(lists).toEqual([]);

  await page.getByRole('button', { name: '清除' }).click();
  await page.getByRole('button', { name: /年$/ }).click();
  const [, lastYear] = await page.getByRole('radio').allTextContents();
  await page.getByRole('radio', { name: lastYear }).click();
  await page.getByRole('button', { name: '颜色: 彩色' }).click();
  await page.getByRole('radio', { name: '黑白' }).click();
  await expect(page.getByRole('heading', { name: 'Section B' })).toBeInViewport();
  // parseInt drops the 年 behind the number, leaving the bare year as it stands in the address.
  expect(lists.at(-1)).toContain(`/${parseInt(lastYear!, 10)}/bw`);
});

test('the letter that comes into view moves to the top, but not under a finger', async ({ page }) => {
  await openApp(page);
  await openSearch(page);
  const top = async (letter: string) =>
    (await page.getByRole('heading', { name: `Section ${letter}` }).boundingBox())!.y;
  const start = await top('B');
  const devtools = await page.context().newCDPSession(page);
  // A touchEnd is sent without a position, since no finger is left on the screen then, and so its
  // list of points is empty.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 150, y }] });

  await page.getByRole('button', { name: '字母 D' }).click();
  await expect.poll(() => top('D')).toBe(start);
  await touch('touchStart', 700);
  // Fifty steps of 10 pixels drag the finger from 700 up to 200 and leave it there.
  for (let y = 690; y >= 200; y -= 10) await touch('touchMove', y);
  await expect(page.getByRole('button', { name: '字母 F (当前选中)' })).toBeVisible();
  // The pause gives a snap that came too early time to happen. F must still be below its resting
  // place, and only lifting the finger may bring it there.
  await page.waitForTimeout(300);
  expect(await top('F')).toBeGreaterThan(start);
  await touch('touchEnd');
  await expect.poll(() => top('F')).toBe(start);
});

test('a word finds newspapers, posts and people, and whoever is found can be followed', async ({ page }) => {
  const me = '1016';
  // Somebody not yet followed is needed, since the button to follow is what the test taps and then
  // expects to vanish.
  const stranger = people.find(({ userId }) => userId !== me && !follows.has(me, userId))!;
  await openAppAs(page, me);
  await openSearch(page);
  await field(page).fill('生肖');
  await field(page).press('Enter');
  await expect(page.getByRole('button', { name: /生肖卡$/ }).first()).toBeVisible();
  await openTab(page, '论坛');
  await expect(page.getByTestId('forum-post').first()).toContainText('生肖');

  // The next search keeps the chosen kind of results.
  await page.getByRole('button', { name: '清除' }).click();
  await expect(page.getByRole('heading', { name: 'Section B' })).toBeVisible();
  await field(page).fill(stranger.nickname);
  await page.getByRole('button', { name: '搜索', exact: true }).last().click();
  // The tab for posts is still chosen, so a person's name finds nothing here until the tab for
  // people is opened.
  await expect(page.getByText(`没有"${stranger.nickname}"的搜索结果`)).toBeVisible();

  await openTab(page, '用户');
  const person = page.getByRole('button', { name: stranger.nickname });
  await person.getByRole('button', { name: '关注' }).click();
  await said(page, '关注成功');
  await expect(person.getByRole('button')).toHaveCount(0);
});
