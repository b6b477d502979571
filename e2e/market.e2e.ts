/*
 * Runs the trade in predictions through the browser: buying one, looking through an expert's page,
 * becoming an expert and publishing, and going through past purchases. Titles, prices and picks to
 * expect come from the sandbox's data or from answers made up in the test. Where something must be
 * sent just once, the POST bodies are collected from before the tap, and the whole list is
 * compared after the page has reacted. The pauses between taps matter, because a tap that the app
 * drops would look like a button that does nothing.
 */
import { expect, type Page, test } from '@playwright/test';

import { isOver } from '../sandbox/draws';
import { GUARANTEE_MULTIPLE, predictionsOf } from '../sandbox/market';
import { openApp, openAppAs, openScreen, said } from './app';

/** The requests to one address from now on. */
function countOf(page: Page, path: string) {
  // The array is returned at once and keeps filling while the test goes on. So it has to be set up
  // before the tap and read after the result shows. A request without a body is counted as an
  // empty string.
  const sent: string[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith(path)) sent.push(request.postData() ?? '');
  });
  return sent;
}

const openMarket = (page: Page) => page.getByRole('tab', { name: '淘料市场' }).click();
/** The app drops a tap within a second of another one. */
const rest = (page: Page) => page.waitForTimeout(1100);
const yes = (page: Page) => page.getByRole('button', { name: '是', exact: true });

test('a prediction is bought once, at the price that was shown', async ({ page }) => {
  // The draw must still be open, and the price above 0, so that it differs from the 0 that the
  // alert shows while the guarantee's price is missing.
  const sale = predictionsOf('a6').find(({ draw, point }) => !isOver(draw) && point > 0)!;
  // When the page opens, the price of a guarantee can't be loaded.
  let isRefused = true;
  // The variable is read at each request, so setting it to false later lets the next one through
  // without removing the route.
  await page.route(/guaranteedMultiple$/, route => (isRefused ? route.abort() : route.fallback()));
  await openAppAs(page, '1007');
  const purchases = countOf(page, '/predict/buy');
  await openScreen(page, 'ExpertPage', { targetUserId: sale.userId });

  const offer = page.getByTestId('prediction').filter({ hasText: sale.title });
  const alert = page.getByRole('alertdialog', { name: '确定消费' });
  await offer.getByRole('button', { name: '查看' }).click();
  await expect(alert).toContainText(`确定消费${sale.point}积分？`);
  await page.getByRole('checkbox', { name: '担保支付' }).click();
  await expect(alert).toContainText('确定消费0积分？');
  await yes(page).click();
  await said(page, '请求失败');
  isRefused = false;
  // The user has so far been shown a price of 0, so this yes may only fetch the real price and
  // show it. If a sale cost 20 and the multiple were 3, the alert would go from 0 to 60. The empty
  // list of purchases proves that neither yes has paid.
  await yes(page).click();
  await expect(alert).toContainText(`确定消费${sale.point * GUARANTEE_MULTIPLE}积分？`);
  expect(purchases).toEqual([]);

  await page.getByRole('button', { name: '否', exact: true }).click();
  await expect(alert).toBeHidden();
  await rest(page);
  await offer.getByRole('button', { name: '查看' }).click();
  await expect(alert).toContainText(`确定消费${sale.point}积分？`);
  // Two quick taps must send one purchase. The guarantee was ticked in the alert that has been
  // closed, and the 'n' expected below shows that the tick isn't carried over into the new one.
  await yes(page).dblclick();
  await expect(page.getByRole('heading', { name: sale.title })).toBeVisible();
  await expect(page.getByRole('img', { name: sale.picks[0] })).toBeVisible();
  expect(purchases.map(body => JSON.parse(body))).toEqual([{ predictionId: sale.id, guaranteed: 'n' }]);

  // Once it is bought, a tap opens it, here and in the list of purchases.
  const refreshed = page.waitForResponse(/currentSense$/);
  await page.getByRole('button', { name: '返回' }).last().click();
  // The offers must have been loaded again before the tap. The wait was set up before going back,
  // as a quick answer would be missed otherwise.
  await refreshed;
  await rest(page);
  await offer.getByRole('button', { name: '查看' }).click();
  await expect(page.getByRole('heading', { name: sale.title })).toBeVisible();
  await expect(alert).toBeHidden();
});

test('an expert’s page shows every prediction, past ones from the first on, and whoever signs in there what is theirs', async ({
  page,
}) => {
  const sale = predictionsOf('a6').find(({ draw, point }) => !isOver(draw) && point > 0)!;
  // The answer depends on the request's token: without one both offers are unpaid, with one both
  // are paid. The page can therefore only learn of the payment by asking again after the sign-in.
  // The second offer has the id of a sale in the sandbox.
  await page.route(/currentSense$/, route => {
    const { token } = route.request().headers();
    const offer = (predictionId: string, title: string) => ({
      predictionId,
      title,
      point: '8',
      hasPay: token ? 'y' : 'n',
    });
    const senseList = [offer('another', '昨晚的一条'), offer(sale.id, '再来一条')];
    return route.fulfill({ json: { success: true, data: [{ gameName: '特肖', senseList }] } });
  });
  await openApp(page);
  await openScreen(page, 'ExpertPage', { targetUserId: sale.userId });
  const rows = page.getByTestId('prediction');
  await expect(rows.nth(1)).toContainText('再来一条');

  await page.getByRole('tab', { name: '历史推荐' }).click();
  // Two is the number of offers made up above, so this waits until the other tab has taken them
  // away. Reading the text then waits for the first past row.
  await expect(rows).not.toHaveCount(2);
  const first = await rows.first().textContent();
  await rows.nth(3).hover();
  await page.mouse.wheel(0, 1500);
  await expect(rows.first()).not.toBeInViewport();
  // Tapping the tab that is already selected must bring the list back to its first row.
  await page.getByRole('tab', { name: '历史推荐' }).click();
  await expect(rows.filter({ hasText: first! }).first()).toBeInViewport();

  await page.getByRole('tab', { name: '本期推荐' }).click();
  const open = rows.nth(1).getByRole('button', { name: '查看' });
  await open.click();
  await page.getByPlaceholder('请输入手机号').fill('13800138000');
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await expect(page.getByPlaceholder('请输入密码')).toHaveCount(0);
  await rest(page);
  await open.click();
  await expect(page.getByRole('heading', { name: '查看资料' })).toBeVisible();
});

test('a member becomes an expert, and publishes a prediction once however often the button is tapped', async ({
  page,
}) => {
  await openAppAs(page, '1006');
  await openMarket(page);
  await page.getByRole('button', { name: /发心水/ }).click();
  await page.getByRole('button', { name: '成为专家' }).click();
  await page.getByRole('button', { name: '申请成为专家' }).click();
  await page.getByRole('dialog', { name: '恭喜你成为专家' }).getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('button', { name: /竞选专家/ })).toBeHidden();

  await rest(page);
  await page.getByRole('button', { name: /发心水/ }).click();
  await page.getByRole('button', { name: /^玩法:/ }).click();
  await page.getByRole('radio', { name: '特码' }).click();
  await page.getByRole('button', { name: '类型:10码' }).click();
  await page.getByRole('radio', { name: '5码' }).click();
  await page.getByRole('textbox', { name: '标题' }).fill('豆花店的五个号码');
  await page.getByRole('textbox', { name: '查看积分' }).fill('81');
  // Six numbers are tapped for a play of five. The sixth, 31, must be turned down: the counter
  // stays at 5/5, and the body that is sent holds the first five in the order of the taps.
  for (const number of ['49', '07', '08', '21', '30', '31']) await page.getByRole('checkbox', { name: number }).click();
  await expect(page.getByText('已选择 5/5')).toBeVisible();

  const sales = countOf(page, '/createPreferredChoicePredict');
  const publish = page.getByRole('button', { name: '发布心水' });
  await publish.click();
  await said(page, '积分不能高于80');
  // The body is expected to hold the text '08' as it was typed, not the number 8.
  await page.getByRole('textbox', { name: '查看积分' }).fill('08');
  // Longer than the time in which the button drops a second tap anyway.
  await page.route(/createPreferredChoicePredict$/, async route => {
    await page.waitForTimeout(4000);
    await route.fallback();
  });
  await page.waitForTimeout(2000);
  await Promise.all([page.waitForRequest(/createPreferredChoicePredict$/), publish.click()]);
  // The first request is held for 4 seconds and the second tap comes 2.5 seconds after it, so it
  // falls into the time when the first is still unanswered.
  await page.waitForTimeout(2500);
  // With force the tap is made even if the button is disabled or covered; a plain click would wait
  // for it to become usable and come too late.
  await publish.click({ force: true });
  await said(page, '发布成功');
  // Other members of the body are ignored, but a second request would make the list too long and
  // fail.
  expect(sales.map(body => JSON.parse(body))).toEqual([
    expect.objectContaining({ playTypeCode: 'tm5', predictScore: '08', predict: ['49', '07', '08', '21', '30'] }),
  ]);

  await page.getByRole('button', { name: '卖料记录' }).click();
  const sale = page.getByTestId('prediction').filter({ hasText: '豆花店的五个号码' });
  await sale.getByRole('button', { name: '查看' }).click();
  await expect(page.getByRole('img', { name: '49' })).toBeVisible();
  // An expert can't reward a prediction of their own.
  await expect(page.getByRole('button', { name: '打赏' })).toBeHidden();
});

test('the market claims nothing while its figures are missing, and asks for them until they come', async ({ page }) => {
  await page.route(/platformSwitchInfo/, route => route.abort());
  await openApp(page);
  await page.getByRole('tab', { name: '淘料市场' }).click();
  const board = page.getByRole('button', { name: '六合王' });
  await expect(board).toContainText('--');
  await expect(page.getByRole('button', { name: '申请专家' })).toHaveCount(0);
  // Nothing is tapped after the route is gone, so the figures show only if the page asks again by
  // itself.
  await page.unrouteAll();
  await expect(board).toContainText(/\d/);
  await expect(page.getByRole('button', { name: '申请专家' })).toBeVisible();
});

test('purchases come in pages, follow the lottery, and belong to members', async ({ page }) => {
  await openApp(page);
  await openMarket(page);
  await page.getByRole('button', { name: '购买记录' }).click();
  await expect(page.getByRole('textbox', { name: '手机号' })).toBeVisible();

  await openAppAs(page);
  await openMarket(page);
  await page.getByRole('button', { name: '购买记录' }).click();
  await expect(page.getByTestId('purchase').first()).toBeVisible();
  await page.getByTestId('purchase').first().hover();
  // One turn of the wheel may bring just one more page, so it is repeated until the note at the
  // end shows. The short timeout keeps a round without success brief.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('没有更多了')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.getByTestId('purchase').last().getByRole('button', { name: '专家主页' }).click();
  await page.getByRole('tab', { name: '历史推荐' }).click();
  await page.getByRole('tab', { name: '特肖' }).click();
  await expect(page.getByRole('tab', { name: '特肖' })).toHaveAttribute('aria-selected', 'true');
});
