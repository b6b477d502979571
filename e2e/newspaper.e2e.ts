/*
 * Opens newspapers and steps through their issues: liking, voting, commenting, recovering from
 * failed loads and keeping the place in a long list of comments. The issues are looked up in the
 * sandbox's data by what a test needs, such as an older neighbour or many comments. Routes then
 * hold, abort or replace single answers while the screens are in use. The first test goes in
 * through a card, because the card itself is checked; the others open the page with openScreen.
 */
import { expect, type Page, type Request, test } from '@playwright/test';

import { commentsOn } from '../sandbox/comments';
import { lastAndNext } from '../sandbox/draws';
import { guessesOn } from '../sandbox/guesses';
import { type Issue, issueOf, issueRecord, issuesOfPaper } from '../sandbox/issues';
import { NEWSPAPERS } from '../sandbox/seeds/newspapers';
import { openApp, openAppAs, openScreen, said, tapToSend, tapUntil } from './app';

/** All issues that have come out of the first newspapers, newest first, with a gap where one was skipped. */
const PAPERS = NEWSPAPERS.slice(0, 30).map(paper => issuesOfPaper(paper).map(({ issue }) => issueOf(paper, issue)));
/**
 * Because a gap keeps its place in the list, `older` is missing both next to a gap and after the
 * oldest issue. With [12, gap, 10], neither 12 nor 10 has an older one. The gap itself is never
 * passed as `issue`. The first match over all papers wins, and a test breaks if nothing fits.
 */
const findIssue = (fits: (issue: Issue, older?: Issue) => boolean) =>
  PAPERS.flatMap(issues => issues.filter((issue, place) => issue && fits(issue, issues[place + 1])))[0]!;
const isDiscussed = ({ id }: Issue) => commentsOn(`t:${id}`).length > 14;

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

test('a newspaper opens from its card, and the card knows who likes it', async ({ page }) => {
  await openAppAs(page);
  const card = page.getByRole('button', { name: /跑狗图$/ }).first();
  const name = (await card.getAttribute('aria-label'))!;
  // The number at the end of the card is its likes, and a card without one counts as 0. If it ends
  // in 12 now, it must end in 13 after the like.
  const likes = Number((await card.innerText()).match(/\d+$/)?.[0] ?? 0);
  // The name and picture from the card show before the details have loaded.
  let letGo = () => {};
  // The promise stays pending until letGo is called, so the details are held exactly as long as
  // the checks need and not for a guessed time.
  const held = new Promise<void>(resolve => (letGo = resolve));
  await page.route('**/getDetailById', async route => {
    await held;
    await route.continue();
  });
  await card.click();
  await expect(page.getByRole('heading', { name })).toBeVisible();
  await expect(page.getByRole('button', { name: '查看图片' }).locator('img').first()).toBeVisible();
  letGo();

  await expect(page.getByRole('button', { name: '请选择' })).toBeVisible();
  await press(page, '点赞');
  await said(page, '喜欢成功');
  // The lookahead turns down a leading 0: 1点赞 fits, 0点赞 doesn't.
  await expect(page.getByText(/^(?!0).+点赞$/)).toBeAttached();
  await press(page, '返回');
  await expect(card).toHaveText(new RegExp(`${likes + 1}$`));
});

test('one steps through the year, votes, and talks about the issue that shows', async ({ page }) => {
  await openAppAs(page);
  // The votes and comments go to the issue before this one, so that one has to exist and be
  // discussed.
  const issue = findIssue((each, older) => !!older && isDiscussed(older) && each.paper.lottery === 'a6');
  await openScreen(page, 'NewspaperDetail', { targetId: issue.id });
  // The buttons carry the last three digits: 2024123 becomes 123, and the issue before it 122.
  const shortOf = (number: number) => String(number).slice(-3);
  await press(page, '上一期');
  const chosen = page.getByRole('button', { name: `${shortOf(issue.draw.issue - 1)}期`, exact: true });
  await expect(chosen).toHaveAttribute('aria-pressed', 'true');

  await press(page, '展开投票');
  const rabbit = page.getByTestId('vote-row').filter({ hasText: '兔' });
  const votes = Number((await rabbit.innerText()).match(/(\d+)票/)?.[1]);
  // The first press opens the choice; the one after the radio button sends the vote.
  await press(page, '投票');
  await page.getByRole('radio', { name: '兔' }).click();
  await press(page, '投票');
  await expect(rabbit).toContainText(`${votes + 1}票`);
  await press(page, '投票记录');
  await expect(page.getByText(`第${issue.draw.issue - 1}期`)).toBeVisible();
  await expect(page.getByTestId('vote-row').filter({ hasText: '兔' }).last()).toContainText(`${votes + 1}票`);
  await page.getByRole('button', { name: '返回' }).last().click();

  await press(page, '评论');
  await page.getByRole('textbox').fill('船头有玄机');
  // Up to two attempts fail. The words must stay in the box so that they can be sent again, and
  // unroute clears whatever is left of the two before the attempt that should succeed.
  await page.route('**/replyPost', route => route.abort(), { times: 2 });
  await press(page, '发送');
  await said(page, '失败');
  await expect(page.getByRole('textbox')).toHaveValue('船头有玄机');
  await page.unroute('**/replyPost');
  await tapToSend(page.getByRole('button', { name: '发送' }), /replyPost$/);
  await said(page, '评论成功');
  // Exactly one, so a failed attempt may not leave a copy behind.
  await expect(page.getByTestId('comment').filter({ hasText: '船头有玄机' })).toHaveCount(1);
});

test('nothing is done to an issue that the newspaper has skipped', async ({ page }) => {
  await openApp(page);
  // With nothing older beside it, a step back from this issue lands on a place without a
  // newspaper.
  const issue = findIssue((_, older) => !older);
  await openScreen(page, 'NewspaperDetail', { targetId: issue.id });
  await press(page, '上一期');
  await expect(page.getByText('暫無圖紙')).toBeVisible();
  await expect(page.getByText('还没有评论哦')).toBeAttached();
  for (const name of ['点赞', '收藏', '评论', '下载']) {
    await press(page, name);
    await expect(page.getByRole('status')).toHaveText('当前暂无数据');
  }
  await expect(page.getByRole('heading', { name: issue.paper.name })).toBeVisible();
});

test('an issue that could not be had is asked for again', async ({ page }) => {
  await openApp(page);
  await page.route('**/getDetailById', route => route.abort());
  await openScreen(page, 'NewspaperDetail', { targetId: findIssue(() => true).id });
  const retry = page.getByRole('button', { name: '重试' });
  await expect(retry).toBeVisible();
  await page.unroute('**/getDetailById');
  await retry.click();
  await expect(page.getByRole('button', { name: '请选择' })).toBeVisible();

  // A past issue whose draw can't be loaded shows no countdown, as the next issue would.
  const draws = /\/gr\/\w+\/issue\/\d+\/\d+$/;
  // The pattern needs two numbers at the end, as in /gr/a6/issue/1/2, so requests for currentInfo
  // still go through.
  await page.route(draws, route => route.abort());
  await press(page, '上一期');
  await expect(page.getByText(/^\d+年 第\d+期$/)).toBeVisible();
  // The latest draw is known, so only the issue before it must be loaded.
  await press(page, '上一期');
  await expect(retry).toBeVisible();
  await expect(page.getByText('倒计时')).toBeHidden();
  await page.unroute(draws);
  await retry.click();
  await expect(page.getByText(/^\d+年 第\d+期$/)).toBeVisible();
});

test("a newspaper's picture that failed to load is asked for again", async ({ page }) => {
  await openApp(page);
  let asked = 0;
  // asked++ gives the count before this request: 0 for the first, which is aborted, and 1 or more
  // for the later ones, which go through.
  await page.route(/img\.localhost.*\/tk\//, route => (asked++ ? route.continue() : route.abort()));
  await openScreen(page, 'NewspaperDetail', { targetId: findIssue(() => true).id });
  const picture = page.getByRole('button', { name: '查看图片' }).locator('img[src*="/tk/"]').first();
  // naturalWidth is 0 for an image without loaded data, so this proves that the picture arrived
  // and not just that its element exists.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
  expect(asked).toBeGreaterThan(1);
});

test("a comment that is written on a prediction's page also shows on the page of its newspaper", async ({ page }) => {
  const { next } = lastAndNext('a6', Date.now());
  // Papers of other lotteries and papers without this issue both end up as [], which flatMap
  // leaves out.
  const issues = NEWSPAPERS.flatMap(paper => (paper.lottery === 'a6' && issueOf(paper, next.issue)) || []);
  const issue = issues.find(each => guessesOn(each).length > 2)!;
  const [guess] = guessesOn(issue);
  await openAppAs(page, '1013');
  await openScreen(page, 'NewspaperDetail', { targetId: issue.id });
  // The newspaper's comments must be there before the other screen opens. If they loaded only
  // after the writing, they would hold the new one anyway and the test would prove nothing.
  await expect(page.getByText('热门评论')).toBeAttached();
  await openScreen(page, 'GuessingGroupDetail', { postId: guess!.id, issueId: issue.id });
  await page.getByRole('button', { name: '评论' }).last().click();
  // The time makes the words unique, so a comment from an earlier run can't disturb the count of 1
  // below.
  const words = `别处的话 ${Date.now()}`;
  await page.getByRole('textbox').last().fill(words);
  await page.getByRole('button', { name: '发送' }).click();
  await expect(page.getByText(words).last()).toBeAttached();
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.getByText(words)).toHaveCount(1);
  await page.getByText(words).scrollIntoViewIfNeeded();
  await expect(page.getByText(words)).toBeInViewport();
});

test("after a look at somebody's page the comments stand where they were, with the new ones above", async ({
  page,
}) => {
  // Runs from 第45楼 down to 第1楼, newest first. With a size of 10, page 2 would be slice(10, 20),
  // which is 第35楼 to 第26楼. Adding to the front shifts the comments behind it across the pages.
  const told = Array.from({ length: 45 }, (_, place) => `第${45 - place}楼`);
  const rowOf = (postContent: string) => ({ postId: postContent, postContent, postUserId: '1002', nickname: '船长' });
  const headers = { 'Access-Control-Allow-Origin': '*' };
  await page.route(/newspaperIssuePost\/listTree$/, route => {
    const { page: number, size } = route.request().postDataJSON() as { page: number; size: number };
    const replies = told.slice((number - 1) * size, number * size).map(rowOf);
    return route.fulfill({ json: { success: true, data: { replies, childrenSize: told.length } }, headers });
  });
  const issue = findIssue(isDiscussed);
  // The count is read at each request, so it grows together with the list.
  await page.route(/gameTypeNewspaperIssue\/getDetail(ById|Stats)$/, route =>
    route.fulfill({ json: { success: true, data: { ...issueRecord(issue), replyCount: told.length } }, headers }),
  );
  await openAppAs(page);
  await openScreen(page, 'NewspaperDetail', { targetId: issue.id });
  const comment = (words: string) => page.getByTestId('comment').filter({ hasText: words });
  // A comment without a box gives NaN. No comparison with NaN holds, so the check of the distance
  // then fails instead of passing by chance.
  const placeOf = async (words: string) => Math.round((await comment(words).boundingBox())?.y ?? NaN);

  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(comment('第13楼')).toBeInViewport({ timeout: 300 });
  }).toPass();
  // The new comments are added while the person's page is open. 第15楼 moves from index 30 to 31 in
  // the first round and to 33 in the second, yet on the screen it must stay within 3 pixels of its
  // place.
  for (const news of [['第46楼'], ['第48楼', '第47楼']]) {
    const before = await placeOf('第15楼');
    const person = page.getByRole('heading', { name: '用户主页' });
    await tapUntil(comment('第15楼').getByRole('link'), () => person.isVisible());
    told.unshift(...news);
    // Looks for page 4 because a new first page alone wouldn't show that the list is read again
    // this far down.
    const isRead = (request: Request) => /listTree$/.test(request.url()) && request.postDataJSON().page === 4;
    const asked = page.waitForRequest(isRead);
    await press(page, '返回');
    await asked;
    // So far the request has only been sent. The answer needs time to be drawn, and a place
    // measured at once would miss a jump that comes with it.
    await page.waitForTimeout(500);
    expect(Math.abs((await placeOf('第15楼')) - before)).toBeLessThan(3);
  }
  await expect(async () => {
    await page.mouse.wheel(0, -4000);
    await expect(page.getByTestId('comment').first()).toContainText('第48楼', { timeout: 300 });
  }).toPass();
});
