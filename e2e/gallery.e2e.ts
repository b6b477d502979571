/*
 * Checks the full-screen picture viewer: which pictures it asks for as it is turned, and how it
 * tells one finger from two. Both tests begin with openPictures, which answers the list of
 * favourites and likes with one made-up message of four pictures, so the counter reads 1/4 at the
 * start. The first test turns with the mouse and records picture requests; the second sends raw
 * touch events, because it needs several fingers at once.
 */
import { expect, type Page, test } from '@playwright/test';

import { openAppAs, openScreen } from './app';

/** Opens the first of four pictures over the whole screen. */
async function openPictures(page: Page) {
  const attachments = [1, 2, 3, 4].map(number => ({ url: `gallery/${number}.jpg` }));
  // The answer has to be replaced before the app opens, or the list might already have been asked
  // for.
  await page.route('**/favoritesAndLikes', route =>
    route.fulfill({
      json: { success: true, data: { list: [{ msgId: 'm1', title: '赞了你的帖子', msgObj: { attachments } }] } },
      headers: { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' },
    }),
  );
  await openAppAs(page);
  await openScreen(page, 'FavoritesAndLikes');
  await page.getByRole('button', { name: '查看图片', exact: true }).click();
  await expect(page.getByText('1/4')).toBeVisible();
}

test('the pictures of a message are fetched as they come up, each once', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', request => {
    const picture = request.method() === 'GET' && /msecret.*gallery\/(\d)/.exec(request.url())?.[1];
    if (picture) asked.push(picture);
  });
  await openPictures(page);
  // The picture on show and the next one are fetched in either order, so a sorted copy is compared
  // and the record itself stays as it was.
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
  // Turning back to picture 1 asked for nothing new, and picture 4 never came near enough to be
  // fetched.
  expect(asked).toHaveLength(3);
});

test('two fingers make a picture larger and never turn it; one finger does', async ({ page }) => {
  await openPictures(page);
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', places: number[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((x, id) => ({ x, y: 400, id })) });
  /** Puts the fingers down one after the other, then moves each from its first place to its second. */
  const drag = async (...fingers: [number, number][]) => {
    // With part 0 the fingers are at their first places, with 1 at their second: [180, 40] is at
    // 110 when part is 0.5.
    const places = (part: number) => fingers.map(([from, to]) => from + (to - from) * part);
    for (let down = 1; down <= fingers.length; down++) await touch('touchStart', places(0).slice(0, down));
    for (let step = 1; step <= 10; step++) {
      await touch('touchMove', places(step / 10));
      await page.waitForTimeout(16);
    }
    await touch('touchEnd', []);
  };
  const picture = page.getByTestId('zoomable').first();
  const width = async () => Math.round((await picture.boundingBox())!.width);

  // The fingers go from 40 to 220 pixels apart, which makes the picture much wider than its 390
  // pixels.
  await drag([180, 40], [220, 260]);
  expect(await width()).toBeGreaterThan(2 * 390);
  // From 320 down to 40 pixels apart would shrink it far below its first size, but it comes to
  // rest at 390.
  await drag([40, 180], [360, 220]);
  await expect.poll(width).toBe(390);
  // Both fingers move 240 pixels to the left and stay 40 apart. The pause gives a wrong turn time
  // to show.
  await drag([300, 60], [340, 100]);
  await page.waitForTimeout(500);
  await expect(page.getByText('1/4')).toBeVisible();
  // The browser's own zoom must stay out of it: only the picture grows, not the page.
  expect(await page.evaluate(() => visualViewport!.scale)).toBe(1);
  await drag([300, 60]);
  await expect(page.getByText('2/4')).toBeVisible();
});
