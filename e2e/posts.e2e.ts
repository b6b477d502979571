import { expect, type Locator, type Page, test } from '@playwright/test';

import { commentsOn } from '../sandbox/comments';
import { allPosts } from '../sandbox/posts';
import { openApp, openAppAs, openScreen } from './app';

const countOf = async (place: Page | Locator, label: string) =>
  Number(await place.getByLabel(label, { exact: true }).first().textContent());

/** A post that many people talk about, written by somebody else than the reader. */
const talkedAbout = () =>
  allPosts().find(({ id, postUserId }) => postUserId !== '1001' && commentsOn(`p:${id}`).length > 20)!;

const openPost = ({ id, postUserId }: { id: string; postUserId: string }, page: Page, params = {}) =>
  openScreen(page, 'BBSUserPublicDetail', { postId: id, postUserId, ...params });

test('a post is read, liked, kept and talked about, and the list behind knows', async ({ page }) => {
  await openAppAs(page);
  await page.getByRole('button', { name: '开奖现场' }).click();
  await page
    .getByRole('button', { name: /^第\d{3}期$/ })
    .first()
    .click();
  const card = page.getByTestId('forum-post').filter({ hasText: '+ 关注' }).first();
  const [likes, comments] = [await countOf(card, '点赞'), await countOf(card, '评论')];
  await card.getByLabel('阅读').click();

  await expect(page.getByRole('heading', { name: '热门评论' })).toBeVisible();
  await page.getByRole('button', { name: '喜欢', exact: true }).last().click();
  await expect(page.getByRole('status')).toHaveText('喜欢成功');

  await page.getByRole('button', { name: '评论', exact: true }).click();
  await page.getByRole('textbox').fill('这期有戏');
  await page.getByRole('button', { name: '表情' }).click();
  await page.getByText('😀').first().dispatchEvent('click');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(page.getByRole('status')).toHaveText('评论成功');
  const own = page.getByTestId('comment').filter({ hasText: '这期有戏😀' });
  await expect(own).toBeVisible();

  await own.getByRole('button', { name: '回复' }).click();
  await page.getByRole('textbox').fill('补充一句');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(own.getByTestId('reply')).toContainText('晨光阿星 › 晨光阿星');

  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(card.getByLabel('点赞')).toHaveText(String(likes + 1));
  await expect(card.getByLabel('评论')).toHaveText(String(comments + 2));
});
