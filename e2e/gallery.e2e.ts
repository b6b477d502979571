import { expect, test } from '@playwright/test';

import { openAppAs, openScreen } from './app';

test('the pictures of a message are fetched as they come up, each once', async ({ page }) => {
  const attachments = [1, 2, 3, 4].map(number => ({ url: `gallery/${number}.jpg` }));
  await page.route('**/favoritesAndLikes', route =>
    route.fulfill({
      json: { success: true, data: { list: [{ msgId: 'm1', title: '赞了你的帖子', msgObj: { attachments } }] } },
      headers: { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' },
    }),
  );
  const asked: string[] = [];
  page.on('request', request => {
    const picture = request.method() === 'GET' && /msecret.*gallery\/(\d)/.exec(request.url())?.[1];
    if (picture) asked.push(picture);
  });
  await openAppAs(page);
  await openScreen(page, 'FavoritesAndLikes');
  await page.getByRole('button', { name: '查看图片', exact: true }).click();
  await expect(page.getByText('1/4')).toBeVisible();
  await expect.poll(() => [...asked].sort()).toEqual(['1', '2']);

  const turn = async (by: number) => {
    await page.mouse.move(195, 400);
    await page.mouse.down();
    await page.mouse.move(195 - by * 150, 400, { steps: 5 });
    await page.mouse.up();
  };
  await turn(1);
  await expect(page.getByText('2/4')).toBeVisible();
  await expect.poll(() => [...asked].sort()).toEqual(['1', '2', '3']);
  await turn(-1);
  await expect(page.getByText('1/4')).toBeVisible();
  await page.getByRole('button', { name: '关闭', exact: true }).click();
  await expect(page.getByText('1/4')).toHaveCount(0);
  expect(asked).toHaveLength(3);
});
