import { expect, type Page, test } from '@playwright/test';

import { openApp } from './app';

const openPosts = async (page: Page) => {
  await page.getByRole('button', { name: '开奖现场' }).click();
  const replay = page.getByRole('button', { name: /^第\d{3}期$/ }).first();
  await replay.click();
  await expect(page.getByTestId('forum-post').first()).toBeVisible();
};

test('an author is followed at a tap, and let go after a question', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '签到有奖' }).click();
  await page.getByRole('textbox', { name: '手机号' }).fill('13800138000');
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await page.getByRole('button', { name: '登录', exact: true }).last().click();
  await expect(page.getByRole('textbox')).toHaveCount(0);
  await openPosts(page);

  const stranger = page.getByTestId('forum-post').filter({ hasText: '+ 关注' }).first();
  const author = await stranger.getByText(/./).first().textContent();
  const post = page.getByTestId('forum-post').filter({ hasText: author! }).first();
  await post.getByRole('button', { name: '+ 关注' }).click();
  await expect(page.getByRole('status')).toHaveText('关注成功');

  await post.getByRole('button', { name: '已关注' }).click();
  await page.getByRole('button', { name: '取消' }).click();
  await post.getByRole('button', { name: '已关注' }).click();
  await page.getByRole('button', { name: '不再关注' }).click();
  await expect(post.getByRole('button', { name: '+ 关注' })).toBeVisible();
  await expect(page.getByRole('status')).toHaveText('取消关注成功');
});

test('a guest who follows somebody is told to sign in', async ({ page }) => {
  await openApp(page);
  await openPosts(page);
  await page.getByRole('button', { name: '+ 关注' }).first().click();
  await expect(page.getByRole('status')).toHaveText('请先登录');
});
