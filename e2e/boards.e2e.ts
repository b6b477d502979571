import { expect, type Page, test } from '@playwright/test';

import { openApp, openAppAs, openScreen } from './app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });

test('a member enters a campaign, once, and finds the entry again', async ({ page }) => {
  let sent = 0;
  let picks: string[] = [];
  await page.route(/\/createPredict$/, async route => {
    if (route.request().method() === 'POST') {
      sent++;
      picks = route.request().postDataJSON().predict;
      await page.waitForTimeout(1500);
    }
    await route.fallback();
  });
  await openAppAs(page);
  await openScreen(page, 'CampaignExpert');
  await button(page, /进行中/).click();
  await button(page, '立即参与').click();

  await button(page, '提交').click();
  await expect(page.getByRole('status')).toHaveText('请选择发布内容');
  const animal = (name: string) => page.getByRole('checkbox', { name });
  for (const name of ['虎', '猪', '鼠', '牛']) await animal(name).click();
  await expect(page.getByText('3/3')).toBeVisible();
  await animal('猪').click();
  await animal('牛').click();
  await button(page, '提交').click();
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
  await openScreen(page, 'CampaignExpert');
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
  await button(page, '返回').last().click();

  await button(page, /未开始/).click();
  await expect(page.getByText('本期竞选活动暂未开始，敬请期待！')).toBeVisible();
  await expect(page.getByRole('tab', { name: /参与记录|竞选结果/ })).toHaveCount(0);
});

test('campaigns are those of the lottery chosen last, and page on', async ({ page }) => {
  let fails = true;
  await page.route(/\/campaign\/list$/, async route => {
    const { gameType, page: wanted } = route.request().postDataJSON() ?? {};
    // The lottery that was chosen before answers last.
    if (gameType === 1) await page.waitForTimeout(2000);
    if (wanted === 2 && fails) return route.abort();
    return route.fallback();
  });
  await openApp(page);
  await openScreen(page, 'CampaignExpert');
  const late = page.waitForResponse(
    answer => answer.url().endsWith('/campaign/list') && answer.request().postDataJSON()?.gameType === 1,
  );
  await page.getByRole('tab', { name: '港彩' }).last().click();
  const cards = button(page, /专家竞选/);
  await expect(cards.first()).toBeVisible();
  const name = await cards.first().textContent();
  await late;
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 5000);
  await expect(page.getByRole('status')).toHaveText('上拉加载更多失败');
  fails = false;
  await page.getByText('重试').click();
  await expect(cards.nth(10)).toBeAttached();
  await expect(cards.first()).toHaveText(name!);
});
