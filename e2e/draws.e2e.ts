/*
 * Follows draws through time: balls falling, the wait for the next draw, past draws, the calendar,
 * and the newspapers that go with them. Most tests set the page's clock with openAppAt and then
 * jump ahead with fastForward, as if the phone had slept. Expected numbers come from the sandbox's
 * own functions, so they needn't be written down here. The test process keeps real time
 * throughout, so routes that depend on the time ask the page for its clock.
 */
import { expect, test } from '@playwright/test';

import { getShortIssue } from '@/lib/texts';

import { currentIssue, drawsOf, issueResult, lastAndNext } from '../sandbox/draws';
import { issueOf } from '../sandbox/issues';
import { NEWSPAPERS } from '../sandbox/seeds/newspapers';
import { openAppAt, openScreen, tapUntil } from './app';

/**
 * Throws if the lottery has no draw on that date, so callers must name a day with one. The numbers
 * are texts of two digits, six and then the seventh, in the order drawn.
 */
const numbersOn = (code: string, year: number, date: string) =>
  drawsOf(code, year).find(draw => draw.date === date)!.numbers;

test('a draw is followed ball by ball, then the next one is awaited', async ({ page }) => {
  // At this time three balls have fallen.
  await openAppAt(page, '2026-12-31T21:34:00+08:00');
  const card = page.getByTestId('current-draw');
  const numbers = numbersOn('a6', 2026, '2026-12-31');
  const balls = card.getByText(/^\d\d$/);
  await expect(card).toContainText('第365期开奖结果');
  await expect(page.getByRole('tab', { name: '澳彩' })).toContainText('12月31日开奖');
  // The balls that have fallen must show their final numbers at once, though the page was opened
  // in the middle of the draw.
  for (const [place, number] of numbers.slice(0, 3).entries()) await expect(balls.nth(place)).toHaveText(number);
  // The seventh ball hasn't fallen yet and keeps changing, so its text is read once and then has
  // to become a different one.
  const rolling = await balls.nth(6).textContent();
  await expect(balls.nth(6)).not.toHaveText(rolling!);

  // The phone sleeps until the draw is long over.
  await page.clock.fastForward('10:00');
  // The first jump lands at 21:44, and these seconds give timers that were set on waking a chance
  // to run as well.
  await page.clock.fastForward('00:20');
  await expect(balls).toHaveText(numbers);
  // From 21:44:20 to 21:32 the next day is 23:47:40, hence 23:4 and any digit.
  await expect(card).toContainText(/距下期开奖:23:4\d:\d\d/);
  // Issue 365 is the last of its year, so the count starts again at 001.
  await expect(card).toContainText('第001期 2027/01/01 星期五 21点32分');
  await expect(page.getByRole('tab', { name: '澳彩' })).toContainText('1月1日开奖');

  await page.getByRole('tab', { name: '港彩' }).click();
  await expect(balls).toHaveText(numbersOn('hk6', 2026, '2026-12-31'));
});

test('past draws are found by year and by day', async ({ page }) => {
  await openAppAt(page, '2026-12-31T12:00:00+08:00');
  const loads: string[] = [];
  page.on('request', request => {
    // Counts loads of the year's draws. The method is checked so that a preflight request isn't
    // counted.
    if (request.method() === 'GET' && request.url().endsWith('/history/2026')) loads.push(request.url());
  });
  await page.getByRole('button', { name: '历史记录' }).click();
  const rows = page.getByRole('button', { name: /期开奖结果/ });
  await expect(rows.first()).toContainText('第364期开奖结果2026年12月30日');
  await expect(rows.nth(9)).toBeAttached();
  // Ten rows are there, and the whole year took one request.
  expect(loads).toHaveLength(1);
  // On a busy machine the rows appear so slowly that the list loads the next ten without being scrolled.
  const first = await rows.count();
  expect(first).toBeLessThanOrEqual(20);
  // Rows count from 0, so the row with the index first is the one just after those already there.
  // It can appear only if more were added.
  await rows.last().scrollIntoViewIfNeeded();
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 500);
  // A fast flick may bring more than the next ten.
  await expect(rows.nth(first)).toBeAttached();

  await page.getByRole('button', { name: '选择年份' }).click();
  await page.getByRole('option', { name: '2024年' }).click();
  await page.getByRole('button', { name: '確認' }).click();
  await expect(page.getByText('2024年开奖记录')).toBeVisible();
  // A leap year with a draw each day has 366 issues, and the newest comes first.
  await expect(rows.first()).toContainText('第366期');
  // While the sheet of years closes, it still takes the wheel's movement.
  await expect(page.getByRole('button', { name: '確認' })).toHaveCount(0);
  // Scrolled away from the top, the list must come back there when its order is turned round.
  await page.mouse.wheel(0, 500);
  await expect(rows.first()).not.toBeInViewport();
  await page.getByRole('button', { name: '降序' }).click();
  await expect(rows.first()).toContainText('第001期');
  await expect(rows.first()).toBeInViewport();

  await page.getByRole('button', { name: '默认' }).click();
  await page.getByRole('radio', { name: '平码降序' }).click();
  const drawn = numbersOn('a6', 2024, '2024-01-01');
  // Slicing makes a copy, so sorting leaves drawn as it was for the check of the details below.
  // Texts of two digits sort like numbers: 07, 31, 12 becomes 31, 12, 07. The seventh number isn't
  // sorted and keeps its place at the end.
  const falling = drawn.slice(0, 6).sort().reverse();
  await expect(rows.first().getByText(/^\d\d$/)).toHaveText([...falling, drawn[6]!]);

  await rows.first().click();
  await expect(page.getByText(`正码: ${drawn.slice(0, 6).join(', ')}`)).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();

  await page.getByRole('tab', { name: '开奖日期' }).click();
  await expect(page.getByText('2026-12-31')).toContainText('是开奖日期');
  await page.getByRole('button', { name: '下个月' }).click();
  await expect(page.getByRole('heading', { name: '2027 - 01' })).toBeVisible();
});

test('while the draw of another lottery loads, its card shows no old numbers and is as high as before', async ({
  page,
}) => {
  await openAppAt(page, '2026-12-31T12:00:00+08:00');
  const card = page.getByTestId('current-draw');
  await expect(card.getByText(/^\d\d$/)).toHaveCount(7);
  // Measured with the numbers in place, to be compared while they are missing.
  const place = await card.boundingBox();
  let answer = () => {};
  const isAnswered = new Promise<void>(resolve => (answer = resolve));
  await page.route(/hk6\/issue\/currentInfo$/, async route => {
    await isAnswered;
    await route.fallback();
  });
  await page.getByRole('tab', { name: '港彩' }).click();
  await expect(card.getByLabel('加载中')).toBeVisible();
  await expect(card.getByText(/^\d\d$/)).toHaveCount(0);
  // Position and size must both match, so nothing below the card moves while it loads.
  expect(await card.boundingBox()).toEqual(place);
  answer();
  // At noon the draw of the 31st is still to come, so the newest one is that of the 29th.
  await expect(card.getByText(/^\d\d$/)).toHaveText(numbersOn('hk6', 2026, '2026-12-29'));
});

test("past draws that didn't load can be asked for again", async ({ page }) => {
  // The new year has no draws yet, so these are last year's.
  await openAppAt(page, '2027-01-01T12:00:00+08:00');
  let isOnline = false;
  // The flag is read at each request, so turning it on lets the next attempt through without
  // changing the route.
  await page.route(/history\/\d+$/, route => (isOnline ? route.fallback() : route.abort()));
  await page.getByRole('button', { name: '历史记录' }).click();
  const retry = page.getByRole('button', { name: '重试' });
  await expect(retry).toBeVisible();
  isOnline = true;
  // The list asks by itself, too.
  const latest = page.getByRole('button', { name: '第365期开奖结果' });
  await tapUntil(retry, () => latest.isVisible());
});

test('past draws fill a tall screen, which cannot be scrolled to ask for more', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 2600 });
  await openAppAt(page, '2026-12-23T12:00:00+08:00');
  await page.getByRole('button', { name: '历史记录' }).click();
  // The sixteenth row is beyond the first ten, so more must have been loaded without any
  // scrolling.
  await expect(page.getByRole('button', { name: /期开奖结果/ }).nth(15)).toBeVisible();
});

test('a phone that has slept through a draw wakes with it, and with the newspapers of the next one', async ({
  page,
}) => {
  await openAppAt(page, '2026-12-24T21:00:00+08:00');
  const card = page.getByTestId('current-draw');
  await expect(card).toContainText('第357期开奖结果');
  const newspapers = page.getByRole('button', { name: /图$/ });
  await expect(newspapers.first()).toBeAttached();
  let asked = 0;
  // Counting starts after the first newspapers are there, so the request that brought them isn't
  // included.
  page.on('request', request => /a6\/recommend$/.test(request.url()) && asked++);

  // The user has scrolled down to the newspapers. Nothing may replace them there.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 1500);
  await expect(card).not.toBeInViewport();
  await page.clock.fastForward('10:00:00');
  // The card is out of view here, but has to wake all the same. Its change also shows that the
  // page has noticed the new draw before the next line finds that no newspapers were asked for.
  await expect(card).toContainText('第358期开奖结果');
  expect(asked).toBe(0);
  await page.mouse.wheel(0, -1500);
  // Back at the top, the request that was put off is made, and made once.
  await expect.poll(() => asked).toBe(1);
});

test('after the last ball Home names the next draw at once, and shows its newspapers once they are out', async ({
  page,
}) => {
  const areOut = Date.parse('2026-12-22T21:50:00+08:00');
  await page.route(/a6\/recommend$/, async route => {
    // The page's clock decides what is out, not that of the test process.
    const now = await page.evaluate(() => Date.now());
    const { last, next } = lastAndNext('a6', now);
    // Before 21:50 the newspapers belong to the last finished draw, afterwards to the next one. At
    // 21:36 the draw of issue 356 is still going on, so the last is 355; after the last ball it is
    // 356, and from 21:50 on the answer is 357.
    const { issue, year } = now < areOut ? last : next;
    const issueList = [{ targetId: `paper-${issue}`, title: `${issue}玄机图`, issue, year, gameType: 1 }];
    await route.fulfill({ json: { issueList }, headers: { 'Access-Control-Allow-Origin': '*' } });
  });
  await openAppAt(page, '2026-12-22T21:36:00+08:00');
  const balls = page.getByTestId('current-draw').getByText(/^\d\d$/);
  const newspaper = page.getByRole('button', { name: /玄机图$/ }).first();
  await expect(newspaper).toHaveAccessibleName(/2026355/);

  // The last ball falls at 21:36:50.
  await page.clock.fastForward('00:52');
  await expect(balls).toHaveText(numbersOn('a6', 2026, '2026-12-22'));
  // The short timeout is the point of this check: the next date may not wait for a later refresh.
  await expect(page.getByRole('tab', { name: '澳彩' })).toContainText('12月23日开奖', { timeout: 2000 });
  await page.clock.fastForward('00:20');
  await expect(newspaper).toHaveAccessibleName(/2026356/);
  // Three jumps instead of one, because a jump fires a due timer at most once. Timers set again
  // after one jump can run in the next. Together they lead from 21:37 to 22:07, past the time of
  // the new newspapers.
  for (let pause = 0; pause < 3; pause++) await page.clock.fastForward('10:00');
  await expect(newspaper).toHaveAccessibleName(/2026357/);
});

test('past draws and their calendar go on while they are open', async ({ page }) => {
  await openAppAt(page, '2026-12-24T21:00:00+08:00');
  await page.getByRole('button', { name: '历史记录' }).click();
  const latest = page.getByRole('button', { name: /第\d+期开奖结果/ }).first();
  await expect(latest).toContainText('第357期');
  // From 21:00 to 22:00, across the draw of that evening.
  await page.clock.fastForward('01:00:00');
  await expect(latest).toContainText('第358期');
  await page.getByRole('tab', { name: '开奖日期' }).click();
  await expect(page.getByText('2026-12-24')).toBeVisible();
  // From 22:00 to 01:00, so the calendar must move on to the next day.
  await page.clock.fastForward('03:00:00');
  await expect(page.getByText('2026-12-25')).toBeVisible();
});

test('the next issue has no numbers on an evening without a draw', async ({ page }) => {
  await openAppAt(page, '2026-12-23T21:33:00+08:00');
  await page.getByRole('tab', { name: /^港彩/ }).click();
  await expect(page.getByTestId('current-draw')).toContainText('第153期开奖结果');
  // The issue opened below is the next one by the real time of the test process, not by the clock
  // set in the page.
  const paper = NEWSPAPERS.find(({ lottery }) => lottery === 'hk6')!;
  await openScreen(page, 'NewspaperDetail', {
    targetId: issueOf(paper, lastAndNext('hk6', Date.now()).next.issue)!.id,
  });
  await expect(page.getByText('敬', { exact: true })).toBeVisible();
});

test('the draw of an issue shows once it has been made, though another lottery is chosen', async ({ page }) => {
  // A draw that is over in real time is played again: the page's clock is set to a minute before
  // its start, and both routes answer by that clock.
  const { last } = lastAndNext('a6', Date.now());
  const paper = NEWSPAPERS.find(({ lottery }) => lottery === 'a6')!;
  const issue = issueOf(paper, last.issue)!;
  const headers = { 'Access-Control-Allow-Origin': '*' };
  const now = () => page.evaluate(() => Date.now());
  await page.route(/gr\/a6\/current$/, async route =>
    route.fulfill({ json: currentIssue('a6', await now()), headers }),
  );
  await page.route(/gr\/a6\/issue\/\d+\/\d+$/, async route => {
    // There is no result until the draw has been made, and the page gets a 404 for as long.
    const result = issueResult('a6', last.year, last.issue, await now());
    await (result ? route.fulfill({ json: result, headers }) : route.fulfill({ status: 404, headers }));
  });
  await openAppAt(page, new Date(last.start - 60_000).toISOString());
  await page.getByRole('tab', { name: /^港彩/ }).click();
  const votes: string[] = [];
  page.on('request', request => /vote\/view/.test(request.url()) && votes.push(request.url()));
  await openScreen(page, 'NewspaperDetail', { targetId: issue.id });
  await expect(page.getByText('倒计时：')).toBeVisible();
  await expect(page.getByText('日', { exact: true }).first()).toBeVisible();
  await page.waitForTimeout(1000);
  // The pause gives a needless second request time to show up; the votes may be asked for once.
  expect(votes).toHaveLength(1);
  // This leads to nine minutes after the start of the draw, while the other lottery is still the
  // chosen one.
  await page.clock.fastForward(10 * 60_000);
  await expect(page.getByText(`${last.year}年 第${getShortIssue(last.issue, 'a6')}期`)).toBeVisible();
});
