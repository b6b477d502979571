/*
 * Plays through the chat rooms with real visitors side by side: an owner and a guest, or one
 * member in two places. visitLobby gives each visitor a separate browser context and stops at the
 * list of rooms, from which enter goes into one. What one page does is then expected on the other
 * without a reload. The sharing test uses small helpers that open a chooser, pick items and submit
 * them, in that order.
 */
import { type Browser, expect, type Page, test } from '@playwright/test';

import { closePages, openApp, openAppAs, openTab, tapUntil } from './app';

test.afterEach(closePages);

// Each test signs in members whom no other test uses here, since a member can be in one room only.

const writingField = (page: Page) => page.getByPlaceholder('聊点什么...');

/** Opens the lobby in a browser of its own; without a user as a guest. */
async function visitLobby(browser: Browser, userId?: string) {
  // A new context has its own storage, so signing in here leaves the other visitors as they are.
  const page = await (await browser.newContext()).newPage();
  await (userId ? openAppAs(page, userId) : openApp(page));
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '聊天室' }).click();
  await expect(page.getByText('交友聊天')).toBeVisible();
  return page;
}

async function enter(page: Page, title: string) {
  await page.getByRole('button', { name: title, exact: true }).click();
  // The writing field shows that the room itself has opened, not just that the tap was made.
  await expect(writingField(page)).toBeVisible();
}

test('a room is opened, silenced, named anew and closed, and its guests hear of it all', async ({ browser }) => {
  const owner = await visitLobby(browser, '1015');
  await owner.getByRole('button', { name: '创建直播' }).click();
  await owner.getByRole('dialog').getByRole('button', { name: '聊天室' }).click();
  await owner.getByRole('button', { name: '創建聊天室' }).click();
  // A room without a name is refused, and the form stays open for the name.
  await expect(owner.getByText('请填写聊天室名称')).toBeVisible();
  await owner.getByPlaceholder('请输入聊天室名称').fill('老图收藏夹');
  await owner.getByRole('button', { name: '創建聊天室' }).click();
  await expect(writingField(owner)).toBeVisible();

  const guest = await visitLobby(browser);
  await expect(guest.getByRole('button', { name: '小满图解茶馆' })).toBeVisible();
  // Guests may visit rooms but aren't offered to open one.
  await expect(guest.getByRole('button', { name: '创建直播' })).toBeHidden();
  await enter(guest, '老图收藏夹');

  await owner.getByRole('button', { name: '聊天室设置' }).click();
  await owner.getByRole('switch', { name: '全員禁言' }).click();
  // The guest learns of the silence while staying in the room.
  await expect(guest.getByText('当前群聊已开启禁言无法发送消息')).toBeVisible();
  await owner.getByRole('button', { name: '老图收藏夹' }).click();
  await owner.getByPlaceholder('請輸入聊天室名稱').fill('新图收藏夹');
  await owner.getByRole('button', { name: '保存' }).click();
  await expect(guest.getByRole('heading', { name: '新图收藏夹' })).toBeVisible();
  await expect(owner.getByRole('heading', { name: '新图收藏夹' })).toBeVisible();

  await owner.getByRole('button', { name: '返回' }).last().click();
  await owner.getByRole('button', { name: '确定离开' }).click();
  // When the owner leaves, the room closes for everybody in it, under its new name too: it is gone
  // from the owner's list below.
  await expect(guest.getByText('当前直播已结束')).toBeVisible();
  await expect(guest.getByText('图库搬运工')).toBeVisible();
  await expect(owner.getByRole('button', { name: '小满图解茶馆' })).toBeVisible();
  await expect(owner.getByRole('button', { name: '新图收藏夹' })).toBeHidden();
  // The guest can go on to another room straight from the notice of the end.
  await guest.getByRole('button', { name: '安静看图' }).last().click();
  await expect(guest.getByRole('heading', { name: '安静看图' })).toBeVisible();
});

test('a member shares newspapers, a draw and a post, in the order in which they were picked', async ({ browser }) => {
  const page = await visitLobby(browser, '1008');
  await enter(page, '安静看图');
  const open = (label: string, title: string) =>
    tapUntil(page.getByRole('button', { name: label }), () => page.getByRole('heading', { name: title }).isVisible());
  const submit = async () => {
    await page.getByRole('button', { name: '提交' }).last().click();
    // The chooser must be gone before the next step, or its buttons would still be found.
    await expect(page.getByRole('button', { name: '提交' })).toHaveCount(0);
  };
  const pick = async (name: string, place: number) => {
    await page.getByRole('button', { name }).last().click();
    // A picked item shows its place in the order of picking, which proves that the tap was taken.
    await expect(page.getByText(String(place), { exact: true }).last()).toBeVisible();
  };

  await page.getByRole('button', { name: '更多' }).click();
  await open('圖紙', '选择图纸');
  await pick('珠江波色走势', 1);
  // A tap within a second of another one is dropped.
  await page.waitForTimeout(1000);
  await pick('宝岛尾数图表', 2);
  await submit();
  const papers = page.getByRole('button', { name: /^(珠江波色走势|宝岛尾数图表)$/ });
  // Given a list, the check also holds the order: the paper picked first comes first.
  await expect(papers).toContainText(['珠江波色走势', '宝岛尾数图表']);

  await open('開獎', '历史开奖');
  await page.getByRole('button', { name: '默认' }).click();
  await page.getByRole('radio', { name: '平码升序' }).click();
  const draw = page.getByRole('button', { name: /期开奖结果/ }).nth(1);
  await draw.click();
  await expect(draw).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: '港彩' }).last().click();
  // Changing the lottery drops the selection, and the order goes back to 默认, so it is chosen again
  // below.
  await expect(draw).toHaveAttribute('aria-selected', 'false');
  await page.getByRole('button', { name: '默认' }).click();
  await page.getByRole('radio', { name: '平码升序' }).click();
  const issue = /第(\d+)期/.exec(await draw.innerText())![1]!;
  // Takes only lines that consist of exactly two digits, which leaves out the issue and other
  // text.
  const numbers = (await draw.innerText()).match(/^\d\d$/gm);
  await draw.click();
  await submit();
  const shared = page.getByText(`第 ${issue} 期开奖结果`).last();
  await expect(shared).toBeVisible();
  // On the ancestor axis [1] means the nearest, so this is the smallest box around the title that
  // also holds the plus sign.
  const card = shared.locator('xpath=ancestor::*[.//text()="+"][1]');
  // The shared card must list the numbers in the order chosen in the sheet, not merely the same
  // numbers.
  expect((await card.innerText()).match(/^\d\d$/gm)).toEqual(numbers);

  await open('創作', '选择创作');
  const post = page.getByRole('button').filter({ hasText: '波色研究员' }).first();
  // The name is read before the chooser closes, and then looked for in the room.
  const title = (await post.getAttribute('aria-label'))!;
  await post.click();
  await submit();
  await expect(page.getByRole('button', { name: title })).toBeVisible();

  // With nothing picked there is nothing to share.
  await open('創作', '选择创作');
  await page.getByRole('button', { name: '提交' }).last().click();
  await expect(page.getByRole('heading', { name: '选择创作' })).toBeVisible();

  // When the member enters a room from elsewhere, this visit ends, and only one dialog says so.
  const elsewhere = await visitLobby(browser, '1008');
  await enter(elsewhere, '小满图解茶馆');
  await expect(page.getByText('异地登录')).toHaveCount(1);
  await page.getByRole('button', { name: '确认' }).click();
  // Confirming takes away the open chooser together with the room and leads back to the tabs.
  await expect(page.getByRole('heading', { name: '选择创作' })).toHaveCount(0);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('an invitation leads into its room, of either kind', async ({ page }) => {
  await openAppAs(page);
  await page.getByRole('tab', { name: '发现' }).click();
  await openTab(page, '消息');
  await page.getByText('聊天室邀请').click();
  await page.getByRole('button', { name: '查看更多：聊天室邀请' }).click();
  await expect(writingField(page)).toBeVisible();
  await expect(page.getByRole('heading', { name: '九点半老地方' })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  // Leaving a room has to be confirmed; afterwards the messages are back, with the second
  // invitation among them.
  await page.getByRole('button', { name: '确定离开' }).click();

  await page.getByRole('button', { name: '查看更多：语音房邀请' }).click();
  // A voice room is recognised by the offer to join in speaking.
  await expect(page.getByText('申请连麦').first()).toBeVisible();
});
