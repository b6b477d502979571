/*
 * Follows a forum post through opening, liking, following, commenting, rewarding and failing to
 * load. The tests take their posts and people straight from the sandbox's data, open the post by
 * screen name and drive the page by its labels. Where timing or an error matters, they put their
 * own answer in front of a call with page.route, or hold the answer back until a promise is
 * resolved. Counts are read before an action and compared after it, so no test depends on fixed
 * totals.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';

import { answersIn, threadsOn } from '../sandbox/comments';
import { personOfId } from '../sandbox/people';
import { allPosts, postDetail } from '../sandbox/posts';
import { openApp, openAppAs, openScreen, said } from './app';

/**
 * The label must hold nothing but digits: other words would turn into NaN, and a sum made from it
 * could never match the page.
 */
const countOf = async (card: Locator, label: string) => Number(await card.getByLabel(label).textContent());

/** Somebody whose likes and follows no other test changes. */
const READER = personOfId('1009')!;

const TWO_DAYS = 2 * 24 * 60 * 60_000;

/**
 * A post of another member, with a thread so long that it is folded. It is more than two days old: by then its comments
 * are the same in this process and in the services.
 */
const talkedAbout = () =>
  allPosts().find(({ id, postUserId, modifyTime }) => {
    // Comments are filed under a key with a prefix, so the post with id 12 has its threads under
    // "p:12".
    const threads = threadsOn(`p:${id}`);
    // The post needs at least nine threads, and one of the first four needs three answers or more,
    // so that a button to unfold answers stands near the top.
    const isLong = threads.length > 8 && threads.slice(0, 4).some(comment => answersIn(comment).length > 2);
    return isLong && postUserId !== READER.userId && modifyTime < Date.now() - TWO_DAYS;
  })!;

/**
 * The params are spread last, so a test can replace the author's id, as the one about rewards
 * does, or add showComment.
 */
const openPost = ({ id, postUserId }: { id: string; postUserId: string }, page: Page, params = {}) =>
  openScreen(page, 'BBSUserPublicDetail', { postId: id, postUserId, ...params });

test('a post is liked and talked about, its author followed, and the list behind knows', async ({ page }) => {
  await openAppAs(page, READER.userId);
  await page.getByRole('button', { name: '开奖现场' }).click();
  await page
    .getByRole('button', { name: /^第\d{3}期$/ })
    .first()
    .click();
  const cards = page.getByTestId('forum-post');
  // Reading all texts, as the next step does, doesn't wait. This line does: once one card says
  // 已关注, the list and its follow marks have arrived.
  await expect(cards.filter({ hasText: '已关注' })).not.toHaveCount(0);
  // The card is held by its position, not by its text, because following the author changes that
  // text from + 关注 to 已关注.
  const card = cards.nth((await cards.allTextContents()).findIndex(text => text.includes('+ 关注')));
  const [likes, comments] = [await countOf(card, '点赞'), await countOf(card, '评论')];
  await card.getByLabel('阅读').click();

  await expect(page.getByRole('heading', { name: '热门评论' })).toBeVisible();
  await page.getByRole('button', { name: '喜欢', exact: true }).last().click();
  await said(page, '喜欢成功');
  await page.getByRole('button', { name: '关注', exact: true }).click();
  await said(page, '关注成功');

  await page.getByRole('button', { name: '评论', exact: true }).click();
  await page.getByRole('textbox').fill('这期有戏');
  await page.getByRole('button', { name: '表情' }).click();
  // The event goes straight to the element, without the checks for visibility and position that a
  // real click makes first.
  await page.getByText('😀').first().dispatchEvent('click');
  await page.getByRole('button', { name: '图片', exact: true }).click();
  // The wait for the file chooser starts before the click that opens it and is awaited only
  // afterwards. Begun later, it could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '添加图片' }).click();
  await (await chooser).setFiles('assets/common/login_logo.png');
  await expect(page.getByRole('button', { name: '删除图片' })).toBeVisible();
  await page.getByRole('button', { name: '发送' }).click();
  await said(page, '评论成功');
  const own = page.getByTestId('comment').filter({ hasText: '这期有戏😀' });
  await expect(own.getByRole('button', { name: '查看图片' })).toBeVisible();

  await own.getByRole('button', { name: '回复' }).click();
  await page.getByRole('textbox').fill('补充一句');
  await page.getByRole('button', { name: '发送' }).click();
  // The reader answers their own comment, so the same nickname stands on both sides of the arrow.
  await expect(own.getByTestId('reply')).toContainText(`${READER.nickname} › ${READER.nickname}`);

  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(card).toContainText('已关注');
  await expect(card.getByLabel('点赞')).toHaveText(String(likes + 1));
  // The comment and the reply to it both count: a card that showed 7 must now show 9.
  await expect(card.getByLabel('评论')).toHaveText(String(comments + 2));
});

test('a post opens at its comments, where threads unfold, and guests are sent to sign in', async ({ page }) => {
  await openApp(page);
  await openPost(talkedAbout(), page, { showComment: true });
  const heading = page.getByRole('heading', { name: '热门评论' });
  await expect(heading).toBeInViewport();
  // Being in view isn't enough: the heading must come to rest within the top 120 pixels, which the
  // poll gives the scrolling time to do.
  await expect.poll(async () => (await heading.boundingBox())!.y).toBeLessThan(120);

  const unfold = page.getByRole('button', { name: /^展开\d+条回复$/ }).first();
  const thread = page.getByTestId('comment').filter({ has: unfold }).first();
  // A locator is looked up anew at each use, and thread is defined by its unfold button, so after
  // the click it may mean another comment. These words, taken beforehand, still find the one that
  // was unfolded.
  const words = (await thread.getByText(/./).nth(2).textContent())!;
  // The button names the number of hidden answers: 展开12条回复 gives 12, and that many replies must
  // then be on the page.
  const count = Number(/\d+/.exec((await unfold.textContent())!)![0]);
  await unfold.click();
  const replies = page.getByTestId('comment').filter({ hasText: words }).getByTestId('reply');
  await expect(replies).toHaveCount(count);

  // After a look at somebody's page the comments load again, and the thread stays unfolded.
  await thread.getByRole('link').first().click();
  await expect(page.getByRole('heading', { name: '用户主页' })).toBeVisible();
  const latest = page.waitForResponse(/getPrimaryComment$/);
  await page.getByRole('button', { name: '返回' }).last().click();
  // Without this wait the count below could be checked against the old comments, before the new
  // ones had a chance to fold the thread again.
  await latest;
  await expect(replies).toHaveCount(count);

  await page.getByRole('button', { name: '喜欢', exact: true }).last().click();
  await said(page, '请先登录');
  await page.getByRole('button', { name: '回复' }).first().click();
  await expect(page.getByPlaceholder('请输入密码')).toBeVisible();
});

test("a post shows though its comments don't load, and a comment that is refused stays in its field", async ({
  page,
}) => {
  const post = talkedAbout();
  await openAppAs(page, READER.userId);
  // Only the call for the comments fails, while the post's own call goes through. That shows the
  // two are independent of each other.
  await page.route(/getPrimaryComment$/, route => route.abort());
  await page.route(/replyPost$/, route => route.fulfill({ json: { success: false, errMessage: '您已被禁言' } }));
  await openPost(post, page);
  await expect(page.getByText(post.title).last()).toBeVisible();
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible();
  // The failing route has to go before the retry, or the second attempt would be aborted as well.
  await page.unroute(/getPrimaryComment$/);
  await page.getByRole('button', { name: '重试' }).click();
  await expect(page.getByTestId('comment')).not.toHaveCount(0);

  await page.getByRole('button', { name: '评论', exact: true }).click();
  await page.getByRole('textbox').fill('还在吗');
  await page.getByRole('button', { name: '发送' }).click();
  await said(page, '您已被禁言');
  // A refused comment must not cost the writer their text, so the field stays open with the words
  // still in it.
  await expect(page.getByRole('textbox')).toHaveValue('还在吗');
});

test('a reader counts, and rewards an author once, however often the button is tapped', async ({ page }) => {
  const post = talkedAbout();
  await openAppAs(page, READER.userId);
  // The record says 41 readers, and the page must show 42, with the present reader added.
  const data = { ...postDetail(post), readCount: '41' };
  await page.route(/bbsForumPost\/detail$/, route => route.fulfill({ json: { success: true, data } }));
  // Some lists open a post with a wrong author. The post's own record decides who is rewarded.
  await openPost(post, page, { postUserId: READER.userId });
  await expect(page.getByLabel('阅读').last()).toHaveText('42');

  // The balance arrives when the reader has opened another screen. The sheet for rewards must not open any more.
  let answer = () => {};
  // A promise runs its function at once, so answer is already the resolver when the route below
  // first needs it.
  const isAway = new Promise<void>(resolve => (answer = resolve));
  // The request for the balance waits until answer is called. The fallback then hands it on, so
  // the reply is the service's own.
  await page.route(/userScore\/balance$/, route => isAway.then(() => route.fallback()));
  await page.getByRole('button', { name: '打赏' }).click();
  await openScreen(page, 'PersonalCenter', { targetUserId: '1003' });
  await expect(page.getByRole('heading', { name: '用户主页' })).toBeVisible();
  // The order matters: start listening, release the balance, then wait until it is there. Only
  // after that does the absence of a dialog mean anything.
  const balance = page.waitForResponse(/userScore\/balance$/);
  answer();
  await balance;
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.getByRole('heading', { name: '用户主页' })).toHaveCount(0);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const rewards: string[] = [];
  page.on('request', request => request.url().endsWith('/reward/do') && rewards.push(request.postData()!));
  await page.getByRole('button', { name: '打赏' }).click();
  await page.getByRole('textbox', { name: '打赏积分' }).fill('50');
  // The double click sends two taps in quick succession. The list of rewards below must still hold
  // a single body, with the author from the post's record and not the reader's id passed on
  // opening.
  await page.getByRole('dialog').getByRole('button', { name: '打赏' }).dblclick();
  await expect(page.getByRole('dialog', { name: '打赏成功' })).toContainText('50积分');
  expect(rewards.map(body => JSON.parse(body))).toEqual([{ targetUserId: post.postUserId, rewardScore: '50' }]);
});

test('a pasted table is read to its last column, and a deleted post says so', async ({ page }) => {
  await openApp(page);
  const post = talkedAbout();
  const cells = ['期数', '生肖', '特码', '波色', '单双', '大小', '五行', '结果'];
  // Eight cells of 150 pixels make up the 1200 pixels of the table, about three times the 390
  // within which the last column must end. The line breaks between the tags are part of the trial.
  const row = cells.map(name => `<td style="width: 150px; color: #fff; background: #c00">\n<p>${name}长一点</p></td>`);
  const postContent = `<style>p { color: red }</style><table style="width: 1200px">\n<tr>${row.join('\n')}</tr></table>`;
  const shown = { ...postDetail(post), postContent };
  await page.route('**/bbsForumPost/detail', route => route.fulfill({ json: { success: true, data: shown } }));
  // The app also asks the key-value service for the post, whose answer may come first on a busy machine.
  await page.route('**/post/detail/*', route => route.fulfill({ json: shown }));
  await openPost(post, page);
  const last = page.getByText('结果长一点');
  await last.scrollIntoViewIfNeeded();
  const cell = (await last.boundingBox())!;
  expect(cell.x + cell.width, 'the column lies within the page').toBeLessThan(390);
  expect(cell.height, 'its words stand in one line').toBeLessThan(30);
  // The rules of the style element must not turn up as text in the post.
  await expect(page.getByText('color: red')).toHaveCount(0);

  await page.unroute('**/bbsForumPost/detail');
  await page.unroute('**/post/detail/*');
  await openPost({ id: 'gone', postUserId: post.postUserId }, page);
  await expect(page.getByText('内容已被删除')).toBeVisible();
});

test('the comments under a post stay in their place when the sites above them come late', async ({ page }) => {
  let send = () => {};
  const isSent = new Promise<void>(resolve => (send = resolve));
  await page.route('**/websiteList/*', async route => {
    await isSent;
    await route.fallback();
  });
  await openApp(page);
  await openPost(talkedAbout(), page);
  const [above, below] = ['- 网址大全 -', '热门评论'].map(name => page.getByRole('heading', { name }));
  // The distance between the two headings is measured, not their place on the screen, so scrolling
  // can't alter the result. Only a change in height between them can.
  const distance = async () => Math.round((await below!.boundingBox())!.y - (await above!.boundingBox())!.y);
  // The first distance is taken when the comments are there but the sites are still held back.
  await expect(page.getByTestId('comment').first()).toBeAttached();
  const before = await distance();
  send();
  // The link comes with the late answer. Once it is attached, the sites have been drawn and the
  // second distance is worth comparing.
  await expect(page.getByRole('link', { name: '开奖通' })).toBeAttached();
  expect(await distance()).toBe(before);
});
