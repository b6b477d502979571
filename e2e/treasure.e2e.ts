/*
 * Follows a visitor through the site lists and the recorded draws, including what happens to a
 * playing film when something else takes over. Expected values for the recordings are taken from
 * the service's own answer, caught while a tap loads it, and not written down here. Waits for
 * popups and answers are set up before the action that causes them. Where a test needs a failure
 * or a very short list, a route supplies it.
 */
import { expect, type Page, test } from '@playwright/test';

import { openApp, openTab } from './app';

/** The address that an action opens outside the app. */
async function leaving(page: Page, action: () => Promise<void>) {
  // The array is evaluated in order, so the wait for the popup is in place before the action runs.
  // The other way round, a quick popup could be missed.
  const [outside] = await Promise.all([page.waitForEvent('popup'), action()]);
  const address = outside.url();
  await outside.close();
  return address;
}

test('a site is found by lottery and name, and opens outside the app', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '寻宝' }).click();
  const onHongKongOnly = page.getByRole('link', { name: '走势大全' });
  await expect(page.getByRole('link', { name: '开奖通' })).toBeVisible();
  await expect(onHongKongOnly).toBeHidden();
  await page.getByRole('tab', { name: '港彩' }).last().click();
  await expect(onHongKongOnly).toBeVisible();

  // Typing alone changes nothing.
  await page.getByPlaceholder('请输入搜寻内容').fill(' 平台 ');
  await expect(onHongKongOnly).toBeVisible();
  await page.getByPlaceholder('请输入搜寻内容').press('Enter');
  await expect(page.getByText('暂无数据')).toBeVisible();

  // The other list is filtered by the same text. It is the same for every lottery.
  await openTab(page, '担保平台');
  const visit = page.getByRole('link', { name: '访问千帆平台' });
  await expect(visit).toBeVisible();
  await expect(page.getByRole('link', { name: '访问安心担保' })).toBeHidden();
  expect(await leaving(page, () => visit.click())).toContain('/partner/g3');
});

test('platforms come as soon as the network is back, and stay when a pull fails', async ({ page }) => {
  let isOnline = false;
  // The handler reads isOnline at each request, so changing the variable is enough to cut or
  // restore this service. With fallback the request goes on as if this route weren't there.
  await page.route(/\/guarantee\//, route => (isOnline ? route.fallback() : route.abort()));
  await openApp(page);
  await page.getByRole('tab', { name: '寻宝' }).click();
  await openTab(page, '担保平台');
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible();
  isOnline = true;
  // Aborted routes don't change the browser's own idea of being online, so it would never send
  // this event itself.
  await page.evaluate(() => dispatchEvent(new Event('online')));
  const platform = page.getByRole('link', { name: '访问安心担保' });
  // While the tab slides in, a finger would still pull its neighbour.
  await expect(platform).toBeInViewport({ ratio: 1 });

  isOnline = false;
  // A pull by hand: pressed at 300, moved to 600 in five steps of 60 pixels, then let go. The
  // steps give the page a movement to follow instead of one jump.
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('下拉刷新失败')).toBeVisible();
  await expect(platform).toBeVisible();
});

test('a recorded draw plays, with what is written about the lottery below it', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '开奖现场' }).click();
  await page.getByText('更多开奖回放').click();
  await page.getByRole('tab', { name: '香港六合彩' }).click();
  // The label must be exactly three digits between 第 and 期. The visible filter leaves out buttons
  // of a list that is in the page but not shown.
  const replays = page.getByRole('button', { name: /^第\d{3}期$/ }).filter({ visible: true });
  await expect(replays).not.toHaveCount(0);

  const { gameType, list } = await replaysSeen(page, () => page.getByRole('tab', { name: '澳门六合彩' }).click());
  expect(gameType).toBe(1);
  const { issue, openCode } = list[0]!;
  // Buttons carry just the last three digits of an issue: one that ends in 045 is found as 第045期.
  await replays.filter({ hasText: issue.slice(-3) }).click();
  await expect(page.getByRole('heading', { name: `${issue}期开奖回放视频` })).toBeVisible();
  // Given an array, toHaveText compares number and order as well as text, so each drawn number
  // must stand in its place.
  await expect(page.getByTestId('replay-numbers').getByText(/^\d\d$/)).toHaveText(openCode.split(','));
  const video = page.locator('video');
  await expect.poll(() => video.evaluate((film: HTMLVideoElement) => film.currentTime)).toBeGreaterThan(0);

  await expect(page.getByTestId('forum-post').first()).toContainText('澳彩');
  await openTab(page, '网址大全');
  expect(await leaving(page, () => page.getByRole('link', { name: '开奖通' }).click())).toContain('/partner/w1');
  // Following a link out of the app must have stopped the film, which was shown to be running
  // above.
  expect(await video.evaluate((film: HTMLVideoElement) => film.paused)).toBe(true);

  await openTab(page, '高手论坛');
  await expect(page.getByTestId('forum-post').first()).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(video).toHaveCount(0);
  await expect(replays.first()).toBeVisible();
});

test('a list that is scrolled to its end in one go asks for more', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '开奖现场' }).click();
  await page.getByText('更多开奖回放').click();
  await page.mouse.move(200, 500);
  const answered = (wanted: number) =>
    page.waitForResponse(answer => {
      // This is tested before the body is read, because a request without a body gives null, and
      // reading page from that would throw.
      const isList = answer.url().endsWith('/issueReplayVideo/list') && answer.request().method() === 'POST';
      return isList && answer.request().postDataJSON().page === wanted;
    });
  const replays = page.getByRole('button', { name: /^第\d{3}期$/ });
  // Pages hold 20 recordings: 20 must be there before page 2 is asked for, and 40 before page 3.
  // Waiting for the count keeps one scroll from being credited with the answer to another.
  for (const next of [2, 3]) {
    await expect(replays).toHaveCount(20 * (next - 1));
    await Promise.all([answered(next), page.mouse.wheel(0, 20_000)]);
  }
});

test('a short list goes on by itself, and a film in it silences the recording above', async ({ page }) => {
  const attachments = [{ url: 'replay/clip.mp4', fileType: 'v' }];
  // One post is too little to scroll, so the second one expected below has to be fetched without a
  // scroll. The header lets the page read an answer that comes from another origin.
  await page.route(/\/allTopic\//, route =>
    route.fulfill({
      json: { data: [{ id: 'only', title: '独此一帖', attachments }] },
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await openApp(page);
  await page.getByRole('button', { name: '开奖现场' }).click();
  await page
    .getByRole('button', { name: /^第\d{3}期$/ })
    .first()
    .click();
  const posts = page.getByTestId('forum-post');
  await expect(posts.first()).toContainText('独此一帖');
  await expect(posts.nth(1)).toBeVisible();

  const isPaused = (place: number) =>
    page
      .locator('video')
      .nth(place)
      .evaluate((film: HTMLVideoElement) => film.paused);
  // The recording must be seen running first. Otherwise the last check would also pass for a film
  // that had never started.
  await expect.poll(() => isPaused(0)).toBe(false);
  await page.getByRole('button', { name: '播放视频' }).click();
  await expect.poll(() => isPaused(1)).toBe(false);
  await expect.poll(() => isPaused(0)).toBe(true);
});

/** The recordings that an action loads, and for which lottery. */
async function replaysSeen(page: Page, action: () => Promise<void>) {
  const [answer] = await Promise.all([
    page.waitForResponse(response => response.url().endsWith('/issueReplayVideo/list') && response.ok()),
    action(),
  ]);
  const { data } = (await answer.json()) as { data: { list: { issue: string; openCode: string }[] } };
  // The lottery is read from the request's body, so it tells what the app asked for.
  return { gameType: answer.request().postDataJSON().gameType, list: data.list };
}
