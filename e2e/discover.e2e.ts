/*
 * Walks through Discover: its feed, the newspapers to write about, and the messages, as a guest or
 * as a member. Tests reach a part through openDiscover and leave screens with goBack. Where a
 * request matters, waiting for it starts before the tap or the scrolling that causes it, and its
 * body is then compared with what the user did. The last test holds back one answer to fix the
 * order in which two of them arrive.
 */
import { expect, type Page, test } from '@playwright/test';

import { openApp, openAppAs, openTab, said, tapUntil } from './app';

/**
 * Without a tab, Discover stays on the part it opens with.
 */
async function openDiscover(page: Page, tab?: '创作' | '消息') {
  await page.getByRole('tab', { name: '发现' }).click();
  if (tab) await openTab(page, tab);
}

/**
 * Takes the last match, because a screen underneath may have a button of the same name.
 */
const goBack = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

test('the feed goes on behind what lies ready for the lottery', async ({ page }) => {
  await openApp(page);
  // Listening and opening start together; if listening began after the opening, the answer could
  // already have come and gone.
  const [ready] = await Promise.all([page.waitForResponse(/myFind\/\d+$/), openDiscover(page)]);
  const { data } = (await ready.json()) as { data: { title: string }[] };
  await expect(page.getByText(data[0]!.title).first()).toBeVisible();

  // The end anchor tells this paged request from the one above, which has a number behind myFind.
  const further = page.waitForResponse(response => /myFind$/.test(response.url()) && response.status() === 200);
  await page.mouse.move(200, 500);
  await scrollUntil(page, further);
  const response = await further;
  // The paged feed begins at its first page, though other posts were already shown before it.
  expect(response.request().postDataJSON()).toEqual({ page: 1, size: 20, gameType: expect.any(Number) });
  const { list } = ((await response.json()) as { data: { list: { title: string }[] } }).data;
  // The tenth post lies further down, so it takes more scrolling after the answer has come.
  await scrollUntil(page, page.getByText(list[9]!.title).last().waitFor());
});

/**
 * A promise can't be asked whether it has settled, so a flag keeps track of it. Each attempt
 * scrolls by 600 and fails until the flag is set; after that the wheel stays still, so the page
 * doesn't run past what was found.
 */
async function scrollUntil(page: Page, seen: Promise<unknown>) {
  let isSeen = false;
  void seen.then(() => (isSeen = true));
  await expect(async () => {
    if (!isSeen) await page.mouse.wheel(0, 600);
    expect(isSeen).toBe(true);
  }).toPass();
}

test('the newspapers of the next draw ask for a thought once they have come up', async ({ page }) => {
  await openApp(page);
  await openDiscover(page, '创作');
  await expect(page.getByText('创作一条想法')).toBeVisible();
  const write = page.getByRole('button', { name: /^写/ });
  const series = page.getByRole('tab', { name: '跑狗系列' }).last();
  await expect(series).toBeVisible();
  // Nothing asks for a thought yet. Without this check, the buttons found after scrolling might
  // have been there from the start.
  await expect(write).toHaveCount(0);

  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 900);
  await expect(write.first()).toBeVisible();
  // The series can still be chosen from down here.
  const [request] = await Promise.all([page.waitForRequest(/gameTypeNewspaperIssue\/list$/), series.click()]);
  expect(request.postDataJSON()).toMatchObject({ page: 1, size: 10, seriesCode: expect.stringMatching(/01$/) });
  await expect(page.getByRole('button', { name: /跑狗图$/ }).last()).toBeVisible();
});

test('a member finds who liked, followed and answered, and can answer in turn', async ({ page }) => {
  await openAppAs(page);
  await openDiscover(page, '消息');

  await page.getByRole('button', { name: '喜欢和收藏' }).click();
  await expect(page.getByText(/^(赞|收藏)了你的(帖子|评论)$/).first()).toBeVisible();
  await expect(page.getByText('你的粉丝').first()).toBeVisible();
  await goBack(page);

  await page.getByRole('button', { name: '已关注', exact: true }).first().click();
  const follow = page.getByRole('button', { name: '关注', exact: true });
  // Looks for a follower who isn't followed back. The exact name matters, since "已关注" contains
  // "关注".
  const follower = page.getByRole('button').filter({ hasText: '关注了你', has: follow }).first();
  // The name is kept because following takes away the button that the filter looks for. From then
  // on, the follower locator would point to somebody else, or to nobody.
  const name = await follower.getAttribute('aria-label');
  await follower.getByRole('button', { name: '关注', exact: true }).click();
  const friend = page.getByRole('button', { name: name!, exact: true });
  const confirm = page.getByRole('alertdialog').getByRole('button', { name: '确定' });
  // Unfollowing again puts the friendship back as it was, and asks for confirmation first.
  await tapUntil(friend.getByText('互相关注'), () => confirm.isVisible());
  await confirm.click();
  await said(page, '取消关注成功');
  await goBack(page);

  await page.getByRole('button', { name: '评论和@' }).click();
  await page.getByRole('button', { name: '喜欢', exact: true }).first().click();
  await said(page, '喜欢成功');
  const comment = page
    .getByRole('button')
    .filter({ hasText: /(评论了你的帖子|回复了你的评论)/ })
    .first();
  await comment.getByRole('button', { name: '回复' }).click();
  await page.getByRole('textbox', { name: /^回复/ }).fill('谢谢，一起加油');
  // Checking the method passes over a preflight request to the same address, which has no body to
  // compare.
  const [reply] = await Promise.all([
    page.waitForRequest(request => request.method() === 'POST' && /replyPost$/.test(request.url())),
    page.getByRole('button', { name: '发送' }).click(),
  ]);
  expect(reply.postDataJSON()).toMatchObject({ postContent: '谢谢，一起加油', threadPostId: expect.any(String) });
  await said(page, '评论成功');
});

test('messages stay read, for guests on their device', async ({ page }) => {
  await openApp(page);
  await openDiscover(page, '消息');
  await expect(page.getByRole('img', { name: '未读' })).toHaveCount(1);
  await page.getByText('图库更新通知').click();
  await page.getByRole('button', { name: '查看更多：图库更新通知' }).click();
  await expect(page.getByText('请到“我的－意见反馈”告诉我们。').last()).toBeVisible();
  await goBack(page);

  // The mark lies beside the button and not in it, so the search starts from their parent.
  const first = page.getByRole('button', { name: '查看更多：图库更新通知' }).locator('..');
  await expect(first.getByRole('img', { name: '未读' })).toHaveCount(0);
  await page.getByRole('button', { name: '全部已读' }).click();
  await page.getByRole('button', { name: '确认' }).click();
  // Looks at visible marks only, as screens underneath may still have theirs. After going back,
  // the last check allows none anywhere in the page.
  await expect(page.getByRole('img', { name: '未读' }).filter({ visible: true })).toHaveCount(0);
  await goBack(page);
  await expect(page.getByRole('img', { name: '未读' })).toHaveCount(0);
});

test("the recommended people show only once the messages above them are there, so that they don't move", async ({
  page,
}) => {
  let send = () => {};
  // The resolver is kept outside the promise, so that the test decides when the messages may
  // arrive.
  const isSent = new Promise<void>(resolve => (send = resolve));
  await page.route('**/message/list', async route => {
    await isSent;
    // Unlike continue, fallback lets a handler that was registered earlier take the request, if
    // there is one.
    await route.fallback();
  });
  await openAppAs(page);
  const people = page.waitForResponse(/relationship\/batch-get/);
  await openDiscover(page, '消息');
  // The people are here now while the messages are still held, which is the very order that could
  // make the page jump.
  await people;
  await expect(page.getByText('发现大神')).toHaveCount(0);
  send();
  await expect(page.getByText('发现大神')).toBeVisible();
  await expect(page.getByText('图库更新通知')).toBeVisible();
});
