/*
 * Tests what surrounds the screens: going back, retrying after failures, double taps, the space
 * for system bars, the clock and memory. The helpers button and isHome carry most tests, which
 * open a screen from Home and check that the way back still works. Failures are made on purpose,
 * by aborting requests or by changing the page's document. Touches, insets and memory counts go
 * through a DevTools session, which needs a Chromium browser.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';

import { openApp, setClock } from './app';

/**
 * The exact name keeps "客服" from matching "在线客服". The last match is taken, as screens underneath
 * may have a button of the same name.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const isHome = (page: Page) => expect(page.getByRole('tab', { name: '我的' })).toBeVisible();

test('a screen that does not load or throws can be left, and tried again', async ({ page }) => {
  await openApp(page);
  // Aborts the request for the screen's own code, so it fails before anything of it can be drawn.
  await page.route(/CustomerServiceView-/, route => route.abort());
  await button(page, '客服').click();
  await expect(button(page, '重试')).toBeVisible();
  await button(page, '返回').click();
  await isHome(page);

  await button(page, '客服').click();
  await expect(button(page, '重试')).toBeVisible();
  await page.unroute(/CustomerServiceView-/);
  await button(page, '重试').click();

  await page.evaluate(() => {
    // An own property hides the method of the prototype, and only frames fail; other elements are
    // still made as usual. Deleting the property later brings the original method back, so nothing
    // has to be saved.
    document.createElement = (tag: string) => {
      if (tag === 'iframe') throw new Error('No frames today');
      return Document.prototype.createElement.call(document, tag);
    };
  });
  await button(page, '在线客服').click();
  await expect(button(page, '重试')).toBeVisible();
  await page.evaluate(() => Reflect.deleteProperty(document, 'createElement'));
  await button(page, '重试').click();
  await expect(page.frameLocator('iframe').getByText('有什么可以帮您')).toBeVisible();
});

test('Escape and the browser’s back button leave dialogs first, then screens, then tabs', async ({ page }) => {
  await openApp(page);
  // Both ways of going back run through the same steps, so they have to agree at each level.
  const stepsBack = [() => page.keyboard.press('Escape'), () => page.goBack()];
  for (const stepBack of stepsBack) {
    await page.getByRole('tab', { name: '寻宝' }).click();
    await expect(page.getByRole('tab', { name: '担保平台' })).toBeVisible();
    await stepBack();
    await button(page, '历史记录').click();
    await button(page, '选择年份').click();
    // Waits until the sheet has come up fully, so that the step back meets an open sheet and not
    // one still moving.
    await expect(button(page, '確認')).toBeInViewport({ ratio: 1 });
    await stepBack();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByRole('heading', { name: '历史开奖' })).toBeVisible();
    await stepBack();
    await isHome(page);
  }

  // In a field, the first press only leaves the field.
  await button(page, '签到有奖').click();
  const field = page.getByRole('textbox', { name: '手机号' });
  await field.click();
  await page.keyboard.press('Escape');
  await expect(field).not.toBeFocused();
  await page.keyboard.press('Escape');
  await isHome(page);
});

test('two quick taps do what one does', async ({ page, context }) => {
  await openApp(page);
  const phone = await context.newCDPSession(page);
  const tapTwice = async (name: string) => {
    // The place is measured once, before the first tap. The second tap falls on the same spot,
    // whatever lies there by then.
    const { x, y, width, height } = (await button(page, name).boundingBox())!;
    const finger = { x: x + width / 2, y: y + height / 2 };
    const down = { type: 'touchStart' as const, touchPoints: [finger] };
    const up = { type: 'touchEnd' as const, touchPoints: [] };
    // All four events are sent at once: if each waited for the one before, a busy machine would make two single taps of
    // them.
    await Promise.all([down, up, down, up].map(touch => phone.send('Input.dispatchTouchEvent', touch)));
    // Longer than anything takes to open or close.
    await page.waitForTimeout(500);
  };
  // The second tap falls on a past draw, on the ground behind a sheet, and on the next button to go back.
  await button(page, '历史记录').click();
  await expect(page.getByRole('button', { name: /期开奖结果/ }).first()).toBeVisible();
  await button(page, '返回').click();
  await tapTwice('历史记录');
  // Had the second tap opened a draw, the last heading would be a different one.
  await expect(page.getByRole('heading').last()).toHaveText('历史开奖');
  await tapTwice('选择年份');
  await expect(page.getByRole('dialog', { name: '选择年份' })).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page
    .getByRole('button', { name: /期开奖结果/ })
    .first()
    .click();
  await expect(page.getByText(/^正码: /)).toBeVisible();
  await tapTwice('返回');
  // One screen was closed and not two: the list of past draws is still there.
  await expect(page.getByRole('heading', { name: '历史开奖' })).toBeVisible();
});

test('nothing lies under the system’s bars, and a page that does not load can be left', async ({ page, context }) => {
  const phone = await context.newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 30, bottom: 48 } });
  await openApp(page);
  // The lower edge in pixels from the top. With a viewport 844 high and a bar of 48, nothing may
  // end below 796.
  const bottomOf = async (place: Locator) => {
    const box = await place.boundingBox();
    return box!.y + box!.height;
  };

  await button(page, '开奖现场').click();
  await page.getByText('更多开奖回放').click();
  await page.mouse.move(200, 500);
  // The list grows while it is scrolled, so the line at its end moves away again. Scrolling every
  // 50 ms goes on until that line stands clear of the bar.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    const lastLine = page.getByText(/^(加载中\.\.\.|没有更多了)$/).last();
    expect(await bottomOf(lastLine)).toBeLessThanOrEqual(844 - 48);
  }).toPass({ intervals: [50] });
  await button(page, '返回').click();
  await expect(page.getByText('更多开奖回放')).toBeVisible();
  await button(page, '返回').click();

  await page.route(/web\.localhost/, route => route.abort());
  await button(page, '客服').click();
  await button(page, '在线客服').click();
  // The frame must end exactly at the bar, even though the page within it fails to load.
  expect(await bottomOf(page.locator('iframe'))).toBe(844 - 48);
  expect((await button(page, '返回').boundingBox())!.y).toBeGreaterThan(30);
  await button(page, '返回').click();
  await expect(button(page, '在线客服')).toBeVisible();
});

test('the dot on Discover goes away when the tab is opened', async ({ page }) => {
  await openApp(page);
  const dot = page.getByTestId('discover-mark').first();
  await page.getByRole('tab', { name: '寻宝' }).click();
  await expect(dot).toBeVisible();
  await page.getByRole('tab', { name: '发现' }).click();
  await expect(dot).toBeHidden();
  // Listening starts before the tap, as the question is asked when the tab changes.
  const asked = page.waitForResponse(/hasNewFind$/);
  await page.getByRole('tab', { name: '寻宝' }).click();
  // The service itself no longer reports anything new, so the dot isn't merely hidden until the
  // next answer.
  expect((await (await asked).json()).data).toBe(false);
  await expect(dot).toBeHidden();
});

test('buttons outlive a clock that is put back', async ({ page }) => {
  const [noon, eleven] = [12, 11].map(hour => new Date(`2026-12-22T${hour}:00:00+08:00`));
  await setClock(page, noon!);
  await openApp(page);
  await button(page, '开奖现场').click();
  await button(page, '返回').click();
  // The last taps were at noon, and now it is 11:00. Two seconds later, a button that measures the
  // time since its last tap would get almost minus one hour, and might refuse taps until noon came
  // round again.
  await page.clock.setSystemTime(eleven!);
  await page.clock.fastForward(2000);
  await button(page, '开奖现场').click();
  await expect(page.getByRole('heading', { name: '开奖现场' })).toBeVisible();
});

test('closed screens leave nothing behind', async ({ page }) => {
  await openApp(page);
  const browser = await page.context().newCDPSession(page);
  const nodes = async () => {
    // Nodes waiting to be collected would count as well, so they are cleared away before counting.
    await browser.send('HeapProfiler.collectGarbage');
    return (await browser.send('Memory.getDOMCounters')).nodes;
  };
  // The forum has an announcement that moves, which must end with its screen.
  const visit = async () => {
    await button(page, '高手论坛').click();
    await expect(page.getByTestId('forum-post').first()).toBeVisible();
    await button(page, '返回').click();
    await expect(page.getByTestId('forum-post')).toHaveCount(0);
    await page.waitForTimeout(1100);
  };
  // The first visit isn't measured, since it may load things that rightly stay, such as code.
  await visit();
  const before = await nodes();
  for (let visits = 0; visits < 3; visits++) await visit();
  // Three visits together may add fewer than 300 nodes, so less than 100 a visit on average. The
  // count is repeated because one collection may not free everything at once.
  await expect.poll(nodes).toBeLessThan(before + 300);
});
