/*
 * Picks another lottery in the settings and checks that the rest of the app goes along with it.
 * The page's requests for the current draw are recorded by lottery code while screens are opened
 * and closed, so the selected tabs, the draw shown and the record can all be held against the one
 * choice.
 */
import { expect, test } from '@playwright/test';

import { openAppAs, openScreen } from './app';

test('a lottery that is chosen anywhere is chosen everywhere, with its draw, whatever is opened', async ({ page }) => {
  await openAppAs(page);
  await expect(page.getByTestId('current-draw').getByText(/期开奖结果/)).toBeVisible();
  const asked: string[] = [];
  // Listening starts after the first draw is visible, so the request for the lottery shown at the
  // start stays out of the list.
  page.on('request', request => {
    const code = /gr\/(\w+)\/issue\/currentInfo/.exec(request.url())?.[1];
    if (code) asked.push(code);
  });
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '平台设置' }).click();
  await page.getByRole('radio', { name: /^港彩/ }).click();
  await page.getByRole('button', { name: '确认' }).click();
  await expect.poll(() => asked).toEqual(['hk6']);

  // Opening these screens doesn't change the chosen lottery.
  for (const route of ['CreateChatRoomController', 'ChatRoomChoseNewspaperListView'] as const) {
    await openScreen(page, route, { type: 'vchat' });
    await expect(page.getByRole('tab', { name: '港彩', exact: true }).last()).toHaveAttribute('aria-selected', 'true');
    await page.getByRole('button', { name: '返回' }).last().click();
  }
  await page.getByRole('tab', { name: '星河彩苑' }).click();
  await expect(page.getByRole('tab', { name: /^港彩/ })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('current-draw').getByText(/^\d\d$/)).toHaveCount(7);
  // The set drops repeats: hk6 may be asked for again, but one request for another lottery would
  // fail here.
  expect([...new Set(asked)]).toEqual(['hk6']);
});
