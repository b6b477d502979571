/*
 * Checks the boards of the market tab in a browser: expert campaigns, rankings, purchases,
 * champions and statistics. Each test opens the app as a guest or a member, goes to one board
 * through openBoard, and compares what is shown with what the app has sent. Where a result depends
 * on exact data or timing, a route holds a call back, lets it fail or answers in its place. Such
 * routes and the lists of sent bodies must be set up before the step whose calls they are to
 * catch.
 */
import { expect, type Page, test } from '@playwright/test';

import { isOver } from '../sandbox/draws';
import { GUARANTEE_MULTIPLE, predictionsOf } from '../sandbox/market';
import { PLAY_TYPES } from '../sandbox/seeds/playTypes';
import { openApp, openAppAs, said } from './app';

/**
 * Screens below the current one can keep their buttons in the page, so hidden ones are left out. A
 * name given as a string matches any part of a button's name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });

async function openBoard(page: Page, name: string) {
  await page.getByRole('tab', { name: '淘料市场' }).click();
  await button(page, name).click();
}

test('a member enters a campaign, once, and finds the entry again', async ({ page }) => {
  let sent = 0;
  let picks: string[] = [];
  await page.route(/\/createPredict$/, async route => {
    if (route.request().method() === 'POST') {
      sent++;
      picks = route.request().postDataJSON().predict;
      // The answer is held back for 1.5 seconds, so that the second tap on '提交' falls into the
      // time when the first entry is still under way.
      await page.waitForTimeout(1500);
    }
    await route.fallback();
  });
  await openAppAs(page);
  await openBoard(page, '竞选专家');
  await button(page, /进行中/).click();
  await button(page, '立即参与').click();

  await button(page, '提交').click();
  await said(page, '请选择发布内容');
  const animal = (name: string) => page.getByRole('checkbox', { name });
  // Only three may be chosen, so '牛' is refused at first and the count stays at 3/3. Taking '猪'
  // out makes room for it, which leaves 虎, 鼠 and 牛 in the order of choice.
  for (const name of ['虎', '猪', '鼠', '牛']) await animal(name).click();
  await expect(page.getByText('3/3')).toBeVisible();
  await animal('猪').click();
  await animal('牛').click();
  await button(page, '提交').click();
  // This is the second tap. It may find nothing to tap, which is just as good, so its failure is
  // ignored; the count of calls below decides.
  await page
    .getByText('提交', { exact: true })
    .click({ timeout: 1000 })
    .catch(() => {});

  await expect(button(page, '已参与竞技')).toBeVisible();
  expect([sent, picks]).toEqual([1, ['虎', '鼠', '牛']]);
  await expect(page.getByText('晨光阿星')).toBeVisible();
  await button(page, '我的参与').click();
  await expect(page.getByText('虎,鼠,牛').last()).toBeVisible();
  await expect(page.getByText('待开').last()).toBeVisible();
});

test('a campaign that is over shows its results and all entries; one to come only its rules', async ({ page }) => {
  await openApp(page);
  await openBoard(page, '竞选专家');
  // Takes the first and last issue from a card's text: '101期 - 110期' gives '101' and '110'. The
  // description must name the same two.
  const range = (text: string | null) => text?.match(/(\d+)期 - (\d+)期/)?.slice(1) ?? [];
  const over = button(page, /已结束/).first();
  const [first, last] = range(await over.textContent());
  await over.click();
  await expect(page.getByText('中奖注数')).toBeVisible();
  await page.getByRole('tab', { name: '活动描述' }).click();
  await expect(page.getByText(`竞选期数为第${first}期至第${last}期`)).toBeVisible();
  await button(page, '历史记录').click();
  await expect(page.getByText(/^(中奖|不中)$/).first()).toBeVisible();
  await button(page, '返回').last().click();
  await expect(button(page, '历史记录')).toBeVisible();
  await button(page, '返回').last().click();

  await button(page, /未开始/).click();
  await expect(page.getByText('本期竞选活动暂未开始，敬请期待！')).toBeVisible();
  await expect(page.getByRole('tab', { name: /参与记录|竞选结果/ })).toHaveCount(0);
});

test('campaigns are those of the lottery chosen last, and page on', async ({ page }) => {
  let fails = true;
  await page.route(/\/campaign\/list$/, async route => {
    // A request without a body, such as the browser's own OPTIONS, gives null here, hence the
    // empty object.
    const { gameType, page: wanted } = route.request().postDataJSON() ?? {};
    // The answer for the first lottery comes after the one for the lottery that is chosen next.
    if (gameType === 1) await page.waitForTimeout(2000);
    if (wanted === 2 && fails) return route.abort();
    return route.fallback();
  });
  await openApp(page);
  await openBoard(page, '竞选专家');
  // The wait begins before the other lottery is chosen, while the first one's answer is still held
  // back. That answer must arrive after the new cards are shown, or the test would prove nothing
  // about late answers.
  const late = page.waitForResponse(
    answer => answer.url().endsWith('/campaign/list') && answer.request().postDataJSON()?.gameType === 1,
  );
  await page.getByRole('tab', { name: '港彩' }).last().click();
  const cards = button(page, /专家竞选/);
  await expect(cards.first()).toBeVisible();
  const name = await cards.first().textContent();
  await late;
  // The wheel scrolls what lies under the pointer, so the pointer must be over the list first.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 5000);
  await said(page, '上拉加载更多失败');
  fails = false;
  await page.getByText('重试').click();
  // An eleventh card shows that the second page came after the retry. The first card must still be
  // the one noted before the late answer.
  await expect(cards.nth(10)).toBeAttached();
  await expect(cards.first()).toHaveText(name!);
});

/** Collects the bodies that the app sends to a call. */
function bodiesOf(page: Page, path: string) {
  // The caller gets this list at once and it goes on filling, so checks made right after a tap
  // have to poll. OPTIONS requests are left out, as they carry no body.
  const bodies: Record<string, unknown>[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith(path)) bodies.push(request.postDataJSON());
  });
  return bodies;
}

/** Answers a call in place of its service. */
const answer = (page: Page, url: RegExp, json: object) =>
  page.route(url, route =>
    route.request().method() === 'OPTIONS'
      ? route.fallback()
      : route.fulfill({ json, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
/**
 * Wraps the data as services that report success do. A call whose answer has no such wrapper goes
 * through answer directly.
 */
const succeed = (page: Page, url: RegExp, data: object) => answer(page, url, { success: true, data });

test('experts are ranked by one type of play at a time, each asked for once', async ({ page }) => {
  const kind = (name: string, isRecommend = 'n') => ({ playTypeCode: name, predictionTypeName: name, isRecommend });
  // Six kinds of play, of which only '甲' is recommended. That one gets a tab of its own beside
  // '默认', while the other five wait behind '+更多'.
  const children = [kind('甲', 'y'), ...['乙', '丙', '丁', '戊', '己'].map(name => kind(name))];
  const [first, second, ...others] = PLAY_TYPES;
  await succeed(page, /\/type\/list$/, { list: [first, { ...second, children }, ...others] });
  const asked = bodiesOf(page, '/sixKing');
  await openApp(page);
  await openBoard(page, '六合王');
  const experts = page.getByTestId('expert');
  await expect(experts.first()).toBeVisible();
  expect(asked).toEqual([{ page: 1, size: 10, gameType: 1, playTypeCode: 'tx', issue: '3', current: 'n' }]);

  await page.getByRole('tab', { name: '最近12期' }).click();
  await page.getByRole('checkbox', { name: /发布心水的用户/ }).click();
  await expect.poll(() => asked.at(-1)).toMatchObject({ issue: '12', current: 'y' });
  await page.getByRole('radio', { name: '特码' }).click();
  await expect(page.getByRole('tab', { name: /默认|甲|乙|更多/ })).toHaveText(['默认', '甲', '+更多']);
  await page.getByRole('tab', { name: '+更多' }).click();
  await page.getByRole('radio', { name: '己' }).click();
  await expect(page.getByText('没有更多数据了')).toBeAttached();
  await button(page, '关闭').last().click();
  await page.getByRole('radio', { name: '特肖' }).click();
  await expect(experts.first()).toBeVisible();
  // The first three calls are those of opening the board, of the 12 issues and of the filter.
  // After them each choice asks once: 特码, then its kind 己, then 特肖 again.
  expect(asked.slice(3).map(({ playTypeCode }) => playTypeCode)).toEqual(['tm', '己', 'tx']);
});

test('a prediction is bought from the board at the price that was shown', async ({ page }) => {
  // It must be a prediction that can still be bought: its draw isn't over, it costs something, and
  // its author isn't member 1014, who buys it here.
  const sold = predictionsOf('a6').find(({ draw, point, userId }) => !isOver(draw) && point > 0 && userId !== '1014')!;
  const { id: predictId, title: predictTitle, userId, point } = sold;
  await succeed(page, /\/continueWinList$/, {
    list: [{ predictId, predictTitle, userId, point: String(point), isCurrent: true }],
    total: 1,
  });
  const orders = bodiesOf(page, '/predict/buy');
  await openAppAs(page, '1014');
  await openBoard(page, '连胜榜');
  await button(page, '查看').click();
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText(`确定消费${point}积分？`);
  await page.getByRole('checkbox', { name: '担保支付' }).click();
  // A guaranteed purchase costs a multiple of the price, and the question must show the new sum
  // before the member agrees. The order itself carries no price, only the 'y' for the guarantee.
  await expect(question).toContainText(`确定消费${point * GUARANTEE_MULTIPLE}积分？`);
  await question.getByRole('button', { name: '是' }).click();
  await expect(question).toBeHidden();
  expect(orders).toEqual([{ predictionId: predictId, guaranteed: 'y' }]);
});

test('champions are those of the latest draw, of the next, or of a chosen one', async ({ page }) => {
  // In the first days of a year the latest issue is still one of last year.
  const year = new Date().getFullYear();
  // The year is followed by three digits for the place within it: 2025 and 7 give 2025007.
  const issueOf = (issueYear: number, place: number) => issueYear * 1000 + place;
  await answer(page, /\/gr\/a6\/current$/, {
    ...{ currentIssue: issueOf(year - 1, 365), currentYear: year - 1 },
    ...{ nextCompleteIssue: issueOf(year, 1), nextShortIssue: '001', nextYear: year },
  });
  const asked = bodiesOf(page, '/historicalChampion');
  const wanted = (issueYear: number, place: number, current: string) => ({
    ...{ year: String(issueYear), issue: String(issueOf(issueYear, place)) },
    ...{ current, gameType: 1 },
  });
  await openApp(page);
  await openBoard(page, '历史冠军');
  await expect(page.getByTestId('expert').first()).toBeVisible();
  const filter = page.getByRole('checkbox', { name: /001期发布心水的用户/ });
  await filter.click();
  // The latest draw is issue 365 of last year and the next is issue 1 of this one, so the filter
  // must change the year as well as the issue.
  await expect.poll(() => asked).toEqual([wanted(year - 1, 365, 'n'), wanted(year, 1, 'y')]);

  // The controls of this board drop a tap that follows another closely.
  await page.waitForTimeout(600);
  await button(page, '365期冠军').click();
  const chosen = page.getByRole('radio', { name: '第360期' });
  await expect(chosen).toBeVisible();
  await page.waitForTimeout(600);
  await chosen.click();
  await button(page, '关闭').last().click();
  await expect(button(page, '360期冠军')).toBeVisible();
  // Choosing an issue turns the filter off, so the third call asks for issue 360 of last year with
  // 'n'.
  await expect(filter).not.toBeChecked();
  expect(asked.slice(2)).toEqual([wanted(year - 1, 360, 'n')]);
});

test('statistics count who picked what', async ({ page }) => {
  await succeed(page, /\/expertStatistics$/, {
    list: [
      {
        ...{ period: '358', periodName: '第358期', totalUserCount: 15 },
        list: [
          { value: '</script>', userCount: '7', isHit: 'y' },
          { value: '虎', userCount: '3', isHit: 'n' },
        ],
      },
    ],
  });
  await openApp(page);
  await openBoard(page, '专家统计');
  await expect(page.getByText('第358期（共15人）')).toBeVisible();
  // The pattern leaves out the chart's other texts. What remains are pairs of count and value, in
  // the order in which the service gave them.
  await expect(page.locator('svg text').filter({ hasText: /人|虎|script/ })).toHaveText([
    '7人',
    '</script>',
    '3人',
    '虎',
  ]);
  // A tap on the chosen type loads it again.
  const again = page.waitForRequest(/\/expertStatistics$/);
  await page.getByRole('radio', { name: '特肖', exact: true }).click();
  await again;
});
