/*
 * Walks through what people write about an issue: solutions, guesses and the humour guess, with
 * their likes, votes, follows and comments. The tests ask the sandbox's own functions for an
 * issue, a writer or a post with enough content, and then open the app at it, so no fixed issue
 * number is needed. READER is signed in wherever something is published, voted on or followed; the
 * other tests run as a guest. Recorded requests show what was sent and how often, and routes make
 * answers slow or let them fail.
 */
import { expect, type Page, test } from '@playwright/test';

import { knownIssues } from '../sandbox/draws';
import { guessesOn } from '../sandbox/guesses';
import { issueOf, solutionsBy, solutionsOn } from '../sandbox/issues';
import { follows } from '../sandbox/marks';
import { personOfId } from '../sandbox/people';
import { NEWSPAPERS } from '../sandbox/seeds/newspapers';
import { PEOPLE } from '../sandbox/seeds/people';
import { openApp, openAppAs, openScreen, openTab, said, tapToSend, tapUntil } from './app';

/** Somebody whose likes and follows no other test changes. */
const READER = personOfId('1011')!;

/** The coming issue of a newspaper about which people have written a lot. */
function talkedAbout() {
  const [next] = knownIssues('a6', Date.now());
  // Newspapers of other lotteries give false and those without this issue give nothing; both
  // become an empty list, which flatMap drops.
  const issues = NEWSPAPERS.flatMap(paper => (paper.lottery === 'a6' && issueOf(paper, next!.issue)) || []);
  // The last `!` relies on the sandbox having such an issue. If it had none, openGroups would fail
  // as it takes the result apart.
  return issues.find(issue => solutionsOn(issue).length > 3 && guessesOn(issue).length > 22)!;
}

/**
 * Looks the issue up at each call, so it is the coming one at that moment, and waits for the tabs
 * before a test goes on.
 */
async function openGroups(page: Page) {
  const { id: issueId, paper, draw } = talkedAbout();
  await openScreen(page, 'TaoliaoArticleComment', { issueId, newspaperName: paper.name, issue: String(draw.issue) });
  await expect(page.getByRole('tab', { name: '图解小组' })).toBeVisible();
}

test('a solution is published, read, liked and talked about', async ({ page }) => {
  await openAppAs(page, READER.userId);
  await openGroups(page);
  await page.getByRole('button', { name: '发布图解' }).click();
  // Publishing with an empty field is refused with a message, and the form stays open for the text
  // below.
  await page.getByRole('button', { name: '发布', exact: true }).click();
  await said(page, '请输入图解内容');
  await page.getByRole('textbox').fill(' 船头正对着水边 ');
  const sent = page.waitForRequest(/replyPost$/);
  // The double click must lead to a single solution, which the count below proves.
  await page.getByRole('button', { name: '发布', exact: true }).dblclick();
  // The text is sent with its outer spaces, just as it was typed.
  expect((await sent).postDataJSON()).toMatchObject({ postContent: ' 船头正对着水边 ', postType: 'a' });
  const own = page.getByTestId('solution').filter({ hasText: '船头正对着水边' });
  await expect(own).toHaveCount(1);
  await own.click();

  await page.getByRole('button', { name: '点赞', exact: true }).click();
  await said(page, '喜欢成功');
  await expect(page.getByText('1点赞', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '评论', exact: true }).click();
  // Refuses the first comment. The text must survive in the field, so that it can be sent again
  // once the route is gone.
  await page.route(/replyPost$/, route => route.fulfill({ json: { success: false, errMessage: '您已被禁言' } }));
  await page.getByRole('textbox').fill('先到先得');
  await page.getByRole('button', { name: '发送' }).click();
  await said(page, '您已被禁言');
  await expect(page.getByRole('textbox')).toHaveValue('先到先得');
  await page.unroute(/replyPost$/);
  await tapToSend(page.getByRole('button', { name: '发送' }), /replyPost$/);
  const comment = page.getByTestId('comment').filter({ hasText: '先到先得' });
  // The refused attempt left nothing behind, so there is one comment and not two.
  await expect(comment).toHaveCount(1);
  await comment.getByRole('button', { name: '回复' }).click();
  await page.getByRole('textbox').fill('补充一句');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(comment.getByTestId('reply')).toHaveCount(1);
  // A reply counts as a comment too: one comment and one reply make 2.
  await expect(page.getByText('2评论', { exact: true })).toBeVisible();
});

test('a guess is published once, however often the button is tapped, and leads to what people say', async ({
  page,
}) => {
  await openAppAs(page, READER.userId);
  await openGroups(page);
  await page.getByRole('button', { name: '参与竞猜' }).click();
  await page.getByRole('button', { name: /^类型:/ }).click();
  await page.getByRole('button', { name: '波色' }).click();
  await page.getByRole('button', { name: '位置:正一' }).click();
  await page.getByRole('button', { name: '正三' }).click();
  await page.getByRole('checkbox', { name: '红' }).click();
  await page.getByRole('checkbox', { name: '蓝' }).click();
  // Only one colour may be chosen. The tap on 蓝 came second and changes nothing, as the request
  // further down carries 红 alone.
  await expect(page.getByText('1/1')).toBeVisible();

  const bodies: object[] = [];
  await page.route(/createPredictForGallery$/, async route => {
    // Recorded before the wait, so a second request would be counted even while the first is still
    // held back.
    bodies.push(route.request().postDataJSON());
    // Longer than the time in which the button drops a second tap anyway.
    await new Promise(resolve => setTimeout(resolve, 2500));
    await route.continue();
  });
  const publish = page.getByRole('button', { name: '发布竞猜' });
  // Measured beforehand, because the progress bar takes the place of the button's label while the
  // guess is sent; the second tap then goes to the same spot by coordinates.
  const { x, y } = (await publish.boundingBox())!;
  await publish.click();
  await expect(page.getByRole('progressbar', { name: '发布中' })).toBeVisible();
  await page.mouse.click(x + 20, y + 20);

  const first = page.getByTestId('prediction').first();
  await expect(first).toContainText('波色-正三: 红');
  expect(bodies).toHaveLength(1);
  // The chosen position 正三 is sent as code 3, where the form had started with 正一.
  expect(bodies[0]).toMatchObject({ playTypeCheckNumberCode: 3, playTypeSubCode: '0', predict: ['红'] });
  await first.click();
  await expect(page.getByText('波色-正三', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '收藏', exact: true }).click();
  await said(page, '收藏成功');
});

test('the humour guess turns from pictures to films and to other draws, and takes votes and comments', async ({
  page,
}) => {
  await openAppAs(page, READER.userId);
  await page.getByText('幽默猜测').first().click();
  await expect(page.getByRole('heading', { name: /^幽默竞猜\d{4}年\d{3}期$/ })).toBeVisible();
  // While the picture above loads, the button may still move away from under a tap.
  const votes = page.getByTestId('vote-row');
  await tapUntil(page.getByRole('button', { name: '展开投票' }), () => votes.first().isVisible());
  await expect(votes).toHaveCount(12);

  // Recording starts only now, so the requests with which the screen loaded don't count.
  const asked: string[] = [];
  page.on('request', request => asked.push(request.url()));
  await page.getByRole('tab', { name: '视频猜测' }).click();
  await expect(page.locator('video')).toBeVisible();
  // Going from pictures to films must not ask for the votes or the current draw again; the twelve
  // rows stay as they are.
  expect(asked.filter(url => /vote\/view|\/current$/.test(url))).toEqual([]);
  await expect(page.getByTestId('vote-row')).toHaveCount(12);

  const count = page.getByLabel(/^\d+评论$/);
  // The label is read by its number alone, so that one more comment can be checked whatever the
  // sandbox began with: 7 would become 8.
  const before = Number(await count.textContent());
  await page.getByRole('button', { name: '评论', exact: true }).click();
  await page.getByRole('textbox').fill('猜是兔子');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(page.getByTestId('comment').filter({ hasText: '猜是兔子' })).toHaveCount(1);
  await expect(count).toHaveText(String(before + 1));

  const heading = page.getByRole('heading', { name: /^幽默竞猜/ });
  const title = await heading.textContent();
  await page.getByRole('button', { name: '上一期' }).click();
  await expect(heading).not.toHaveText(title!);
  // Comments belong to one draw, so the one just written is gone when the draw before is shown.
  await expect(page.getByTestId('comment').filter({ hasText: '猜是兔子' })).toHaveCount(0);
  // The second of the year buttons; its text is kept for the heading expected at the end.
  const lastYear = page.getByRole('button', { name: /^\d{4}年$/ }).nth(1);
  const year = await lastYear.textContent();
  await lastYear.click();
  await page.getByRole('button', { name: '请选择' }).click();
  const sheet = page.getByRole('dialog', { name: '筛选期数' });
  // An issue that can only be chosen after scrolling the sheet.
  const earlier = sheet.getByRole('button', { name: /^第\d{3}期$/ }).nth(58);
  const issue = await earlier.textContent();
  await earlier.click();
  await sheet.getByRole('button', { name: '确认' }).click();
  // Cutting off the first character turns 第087期 into 087期, so with 2025年 the heading would be
  // 幽默竞猜2025年087期.
  await expect(heading).toHaveText(`幽默竞猜${year}${issue!.slice(1)}`);
});

test('the forum leads to solutions', async ({ page }) => {
  await openApp(page);
  await page.getByText('高手论坛').first().click();
  await openTab(page, '图解小组');
  await page.getByTestId('forum-post').filter({ hasText: '图解' }).first().click();
  await expect(page.getByRole('heading', { name: /^第\d+期.+图解$/ })).toBeVisible();
});

test('an author is followed in all rows of the history, which keeps its rows when a page fails', async ({ page }) => {
  // The writer must be somebody else whom READER doesn't follow yet, or there would be no 关注
  // button to tap.
  const writer = PEOPLE.find(({ userId }) => userId !== READER.userId && !follows.has(READER.userId, userId))!;
  const solutions = solutionsBy(writer.userId);
  // The last step needs a further page that can fail, so the history has to be long.
  expect(solutions.length).toBeGreaterThan(10);
  await openAppAs(page, READER.userId);
  await openScreen(page, 'GraphicSolutionDetail', { postId: solutions[0]!.solution.id });
  await page.getByRole('link', { name: '历史帖子' }).click();
  const rows = page.getByTestId('solution');
  await rows.first().getByRole('button', { name: '关注', exact: true }).click();
  await said(page, '关注成功');
  // One tap changes the button in all rows of this author, not just in the first.
  await expect(page.getByRole('button', { name: '关注', exact: true })).toHaveCount(0);

  // From here on each further page fails. Scrolling to the last row asks for one, and the rows
  // already loaded must stay beside the retry.
  await page.route(/graphicSolutionGroup$/, route => route.abort());
  await rows.last().scrollIntoViewIfNeeded();
  await expect(page.getByText('重试')).toBeVisible();
  await expect(rows.last()).toBeVisible();
});

test("a solution that doesn't load can be asked for again, and guests are sent to sign in", async ({ page }) => {
  const [{ solution }] = solutionsBy('1002') as [ReturnType<typeof solutionsBy>[number]];
  await openApp(page);
  // Covers both requests of the screen, and is kept in a constant since unroute needs the same
  // pattern.
  const failing = /detailByPostId$|issue\/detail/;
  await page.route(failing, route => route.fulfill({ json: { success: false, errMessage: '服务器繁忙' } }));
  await openScreen(page, 'GraphicSolutionDetail', { postId: solution.id });
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await page.unroute(failing);
  await page.getByRole('button', { name: '重试' }).click();
  await expect(page.getByText('热门评论')).toBeVisible();
  await page.getByRole('button', { name: '评论', exact: true }).click();
  // The password field shows that a guest who wants to comment lands on the sign-in form.
  await expect(page.getByPlaceholder('请输入密码')).toBeVisible();
});
