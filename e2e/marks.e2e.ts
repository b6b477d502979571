/*
 * Follows and unfollows authors in the posts behind a past draw, once as a member and once as a
 * guest. Both go through openPosts, which returns only after the answer about whom the user
 * follows has come.
 */
import { expect, type Page, test } from '@playwright/test';

import { openApp, said, tapUntil } from './app';

/** Until it is known whom the user follows, every author can be followed. */
async function openPosts(page: Page) {
  await page.getByRole('button', { name: '开奖现场' }).click();
  const replay = page.getByRole('button', { name: /^第\d{3}期$/ }).first();
  // The wait begins together with the tap, as the answer could otherwise come before anything
  // listens for it.
  await Promise.all([page.waitForResponse(/relationship\/batch-get$/), replay.click()]);
}

test('an author is followed at a tap, and let go after a question', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '签到有奖' }).click();
  await page.getByRole('textbox', { name: '手机号' }).fill('13800138000');
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await page.getByRole('button', { name: '登录', exact: true }).last().click();
  await expect(page.getByRole('textbox')).toHaveCount(0);
  await openPosts(page);

  const posts = page.getByTestId('forum-post');
  await expect(posts.getByRole('button', { name: '已关注' })).not.toHaveCount(0);
  const stranger = posts.filter({ hasText: '+ 关注' }).first();
  // stranger is found by its follow button and would point to another post once that label
  // changes. post is found by its first text instead, so it stays the same through following and
  // unfollowing.
  const post = posts.filter({ hasText: (await stranger.getByText(/./).first().textContent())! }).first();
  await post.getByRole('button', { name: '+ 关注' }).dblclick();
  await said(page, '关注成功');

  const end = page.getByRole('button', { name: '不再关注' });
  // The second tap of the double tap may land on a button that already says 已关注; it must not raise
  // the question.
  await expect(end).toBeHidden();
  const askForEnd = () => tapUntil(post.getByRole('button', { name: '已关注' }), () => end.isVisible());
  await askForEnd();
  await page.getByRole('button', { name: '取消' }).click();
  await expect(end).toBeHidden();
  await askForEnd();
  await end.click();
  await expect(post.getByRole('button', { name: '+ 关注' })).toBeVisible();
  await said(page, '取消关注成功');
});

test('a guest who follows somebody is told to sign in', async ({ page }) => {
  await openApp(page);
  await openPosts(page);
  await page.getByRole('button', { name: '+ 关注' }).first().click();
  await said(page, '请先登录');
});
