/*
 * Goes through the screens about people and what belongs to them: fans, an author's page,
 * favourites, own comments and, for guests, what they have looked at. Members enter through
 * openOwn, which starts at the Profile tab, while the guest test opens the app itself. Several
 * tests change something on one screen, go back, and check that the screen before it has taken the
 * change in.
 */
import { expect, type Page, test } from '@playwright/test';

import { openApp, openAppAs, said } from './app';

const back = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

/** Opens an entry of the Profile tab. Before that it waits until the tab knows its user. */
async function openOwn(page: Page, userId: string, entry: string) {
  await openAppAs(page, userId);
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('邀请码:')).toBeVisible();
  await page.getByRole('button', { name: entry }).click();
}

test('a fan who is followed on their own page is followed in the list, too', async ({ page }) => {
  await openOwn(page, '1009', '我的粉丝');
  const fans = page.getByTestId('person');
  const follow = { name: '关注', exact: true };
  const stranger = fans.filter({ has: page.getByRole('button', follow) }).first();
  const name = (await stranger.getByText(/./).first().textContent())!;
  // stranger is found by its follow button and stops matching once that person is followed. fan is
  // found by name and keeps pointing to the same row.
  const fan = fans.filter({ hasText: name });

  await stranger.click();
  await expect(page.getByRole('heading', { name: '用户主页' })).toBeVisible();
  // Waits for a count of at least 1; 0 关注 wouldn't match.
  await expect(page.getByRole('button', { name: /^[1-9]\d* 关注$/ })).toBeVisible();
  // The wait begins before the follow and is awaited after it, so the visit may be reported at any
  // moment in between, but must be before the page is left.
  const visit = page.waitForRequest(/visit\/add$/);
  await page.getByRole('button', follow).last().click();
  await said(page, '关注成功');
  await visit;
  await back(page);
  await expect(fan.getByRole('button', { name: '已关注' })).toBeVisible();

  const search = page.getByPlaceholder('点击搜索作者');
  await search.fill(name);
  await expect(fans).toHaveCount(1);
  await fan.getByRole('button', { name: '已关注' }).click();
  await page.getByRole('button', { name: '不再关注' }).click();
  // Unfollowing changes the button only: the person is still a fan and keeps their row in the
  // searched list.
  await expect(fan.getByRole('button', follow)).toBeVisible();
  await search.fill('没有这个人');
  await expect(page.getByText('暂无数据')).toBeVisible();
});

test("all fans are listed though it isn't known whom the user follows", async ({ page }) => {
  await page.route(/relationship\/batch-get$/, route => route.abort());
  await openOwn(page, '1007', '我的粉丝');
  const fans = page.getByTestId('person');
  // With the request aborted, nobody is known to be followed. So the ten rows must all offer to
  // follow, and the list may not stay empty while waiting for an answer.
  await expect(fans.getByRole('button', { name: '关注', exact: true })).toHaveCount(10);
});

test('an author leads to their posts, and somebody who does not exist back again', async ({ page }) => {
  await openOwn(page, '1002', '我的主页');
  const posts = page.getByTestId('forum-post');
  await expect(posts.first()).toContainText(/\d{4}-\d\d-\d\d {2}\d\d:\d\d/);
  // On their own page users get no button to follow themselves.
  await expect(page.getByRole('button', { name: '关注', exact: true })).toHaveCount(0);
  await page.getByRole('tab', { name: '发现' }).last().click();
  // or() joins the matches of both locators and nth(1) takes the second, so a single match isn't
  // enough.
  await expect(page.getByRole('button', { name: '查看帖子' }).or(page.getByText('老船长说码')).nth(1)).toBeVisible();
  await expect(posts).toHaveCount(0);
  await page.getByRole('button', { name: /获赞$/ }).click();
  await expect(page.getByRole('dialog', { name: '喜欢与收藏' })).toContainText(/当前获得喜欢数[1-9]/);
  await page.getByRole('button', { name: '我知道了' }).click();
  await back(page);

  // Here the request itself succeeds and the answer reports the failure. Its message must be
  // shown, and the page of the missing user may not stay open.
  await page.route(/user\/profile\/1002$/, route =>
    route.fulfill({
      json: { success: false, errMessage: '该用户不存在' },
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await page.getByRole('button', { name: '我的主页' }).click();
  await said(page, '该用户不存在');
  await expect(page.getByRole('heading', { name: '用户主页' })).toHaveCount(0);
});

test('what the user keeps and has said is found again', async ({ page }) => {
  await openOwn(page, '1001', '我的收藏');
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.getByText('没有更多了')).toBeVisible({ timeout: 2000 });
  }).toPass();
  // A newspaper that is removed from the favourites on its own page leaves this list, even from its end.
  const last = page
    .getByRole('button')
    .filter({ has: page.locator('img') })
    .last();
  // The button's text can have several lines; the first is the name that the heading on the
  // newspaper's page must show.
  const name = (await last.innerText()).split('\n')[0]!;
  await last.click();
  await expect(page.getByRole('heading', { name })).toBeVisible();
  await page.getByRole('button', { name: '收藏', exact: true, pressed: true }).click();
  await said(page, '取消收藏');
  await back(page);
  // The list has become one entry shorter, yet it must still stand at its end and not jump to the
  // top.
  await expect(page.getByText('没有更多了').first()).toBeInViewport();
  await expect(page.getByText(name)).toHaveCount(0);
  await back(page);

  await page.getByRole('button', { name: '我的评论' }).click();
  const comments = page.getByTestId('own-comment');
  await expect(comments.filter({ hasText: '论坛管理' }).first()).toBeVisible();
  // When one tab's comments can't be loaded, those of the other tab don't show in their place.
  await page.route(/bbsForumPost\/myComments$/, route => route.abort());
  await page.getByRole('tab', { name: '高手论坛' }).last().click();
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible();
  await expect(comments).toHaveCount(0);
  await page.unroute(/bbsForumPost\/myComments$/);
  // The route is gone by now, so the retry must bring the comments of the tab that failed.
  await page.getByRole('button', { name: '重试' }).click();
  await comments.first().getByRole('button').first().click();
  await expect(page.getByRole('heading', { name: '用户主页' })).toBeVisible();
});

test('guests find what they have read, and are led to more', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '我的点赞' }).click();
  // This guest hasn't opened any newspaper yet, so the list is empty and offers a way on, which
  // must end with the tab 星河彩苑 selected.
  await expect(page.getByText('目前没有最近浏览的图纸，去看看吧！')).toBeVisible();
  await page.getByRole('button', { name: '去看看' }).click();
  await expect(page.getByRole('tab', { name: '星河彩苑' })).toHaveAttribute('aria-selected', 'true');
});
