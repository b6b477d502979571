/*
 * Follows one draw from a minute before its broadcast until its result stands on the home screen.
 * The app starts at a set time, and each fastForward brings on the next phase, so the order of the
 * steps matters and the times add up. The expected numbers come from the sandbox's draws for the
 * same date.
 */
import { expect, test } from '@playwright/test';

import { drawsOf } from '../sandbox/draws';
import { openAppAt } from './app';

test('a whole draw is watched live', async ({ page }) => {
  await openAppAt(page, '2026-12-22T21:31:00+08:00');
  const { numbers } = drawsOf('a6', 2026).find(({ date }) => date === '2026-12-22')!;
  const homeCard = page.getByTestId('current-draw').first();
  await expect(homeCard).toContainText(/距下期开奖:00:00:\d\d/);

  await page.getByRole('button', { name: '开奖现场' }).click();
  const tip = page.getByText('21:32 - 21:38');
  const player = page.getByTitle('开奖直播');
  await expect(tip).toBeVisible();
  await expect(player).not.toBeInViewport();

  // From 21:31:00 to about 21:32:05, just after the broadcast begins.
  await page.clock.fastForward('01:05');
  await expect(player).toBeInViewport();
  await expect(tip).toBeHidden();
  // The player is a frame with a document of its own, so what happens on the stage is looked up
  // inside it.
  const stage = player.contentFrame();
  const fallen = stage.getByRole('list', { name: '已开出的号码' }).getByText(/^\d\d$/);
  await expect(stage.getByRole('status')).toContainText('即将开出第1颗');
  await expect(fallen).toHaveCount(0);

  // Now about 21:33:15, when two numbers have fallen; four minutes later all of them have.
  await page.clock.fastForward('01:10');
  await expect(fallen).toHaveText(numbers.slice(0, 2));
  await page.clock.fastForward('04:00');
  await expect(fallen).toHaveText(numbers);
  await expect(stage.getByRole('status')).toHaveText('本期开奖完成');

  // Another lottery has another video stream.
  const commands = await stage.locator('html').evaluateHandle(() => {
    const player = window as unknown as { controlVideoPlayer: (command: object) => void };
    // The original function is kept and still called, so the player goes on working while its
    // commands are written down.
    const [told, obey] = [[] as object[], player.controlVideoPlayer];
    player.controlVideoPlayer = command => {
      told.push(command);
      obey(command);
    };
    // The handle points to the living list, so each poll also sees commands added later.
    return told;
  });
  await page.getByRole('tab', { name: '港彩' }).last().click();
  await expect
    .poll(() => commands.jsonValue())
    .toContainEqual({ action: 'play', params: { videoName: 'hk', startTime: 10 } });
  await page.getByRole('tab', { name: '澳彩' }).last().click();

  // Now past 21:38: the player goes and the tip returns.
  await page.clock.fastForward('02:00');
  await expect(player).not.toBeInViewport();
  await expect(tip).toBeVisible();

  await page.getByRole('button', { name: '返回' }).click();
  await expect(homeCard).toContainText('第356期开奖结果');
  await expect(homeCard.getByText(/^\d\d$/)).toHaveText(numbers);
});
