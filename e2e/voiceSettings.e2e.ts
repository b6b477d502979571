/*
 * Covers what can be changed from inside a voice room: its details, seats, background and members.
 * Most checks look at a change from another side, such as a second browser, a call made in another
 * member's name, or the bodies sent to the service. Failed calls are forced with routes, and then
 * nothing on screen or in the service may pretend to have changed. The rooms and members are fixed
 * ones that exist before the tests.
 */
import { expect, type Page, test } from '@playwright/test';

import { closePages, openAppAs, openScreen, tapUntil } from './app';
import { ask } from './roomService';

test.afterEach(closePages);

async function enterRoom(page: Page, roomId: string, userId: string) {
  await openAppAs(page, userId);
  await openScreen(page, 'VChatRoomMainView', { roomId, type: 'enterRoom' });
  await expect(page.getByRole('button', { name: '更多成员' })).toBeVisible();
}

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });

async function choose(page: Page, menu: '互动' | '更多', entry: string) {
  // The name must match exactly, because 更多 is also the beginning of 更多成员. The condition is the
  // open sheet, so a tap that came to nothing can be repeated.
  await tapUntil(page.getByRole('button', { name: menu, exact: true }), () => sheet(page, menu).isVisible());
  await sheet(page, menu).getByRole('button', { name: entry }).click();
}

test('what the owner changes about a voice room shows to everybody, and the way to a newspaper loses nothing', async ({
  page,
  browser,
}) => {
  await enterRoom(page, '602', '1012');
  const listener = await (await browser.newContext()).newPage();
  await enterRoom(listener, '602', '1001');

  await choose(page, '更多', '语音房资料');
  const name = page.getByRole('textbox', { name: '请输入语音房名称' });
  // A name made of blanks counts as empty: saving is refused, and the form stays open for a better
  // one.
  await name.fill('  ');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('请填写语音房名称')).toBeVisible();
  await name.fill('五行夜话');
  await page.getByRole('button', { name: /^关联图纸:/ }).click();
  await expect(page.getByRole('heading', { name: '选择图纸' })).toBeVisible();
  // The name isn't saved yet. It has to survive both ways back from the choice of newspapers,
  // giving up here and submitting below.
  await page.goBack();
  await expect(name).toHaveValue('五行夜话');
  await page.getByRole('button', { name: /^关联图纸:/ }).click();
  await page.getByRole('button', { name: /^正版/ }).first().click();
  await page.getByRole('button', { name: '提交' }).click();
  await expect(name).toHaveValue('五行夜话');
  await expect(page.getByRole('button', { name: /^关联图纸:.*正版/ })).toBeVisible();
  await page.getByRole('button', { name: '保存' }).dblclick();
  // The second tap must not close the room as well.
  await expect(page.getByRole('button', { name: '关闭讲解' })).toBeVisible();

  await choose(listener, '互动', '语音房资料');
  await expect(sheet(listener, '语音房资料')).toContainText('五行夜话');
  await expect(sheet(listener, '语音房资料')).toContainText(/选择图纸:.*正版/);

  await choose(page, '更多', '语音房资料');
  await page.getByRole('button', { name: '清除' }).click();
  await page.getByRole('button', { name: '保存' }).click();
  // The listener's sheet has been open since before the change, so the news has to reach a sheet
  // that is already on screen.
  await expect(sheet(listener, '语音房资料')).not.toContainText('选择图纸:');
});

test('the owner looks after the seats, and a switch moves once the room has changed', async ({ page }) => {
  await enterRoom(page, '603', '1010');
  await page.getByRole('button', { name: /^豆花不加糖，麦克风/ }).click();
  const seat = sheet(page, '连麦用户');
  await seat.getByRole('button', { name: '关闭麦克风' }).click();
  await expect(seat.getByRole('button', { name: '开启麦克风' })).toBeVisible();
  // The member leaves the seat in their own name, while the owner is still looking at it. A sheet
  // about a seat that is no longer taken has to close by itself.
  await ask('1006', 'down/speak', { roomId: '603', userId: '1006' });
  await expect(seat).toBeHidden();

  await page.getByRole('button', { name: '更多', exact: true }).click();
  const seats = page.getByRole('switch', { name: '展示空麦位' });
  // With the update refused, the switch must stay on, because it shows the state of the room and
  // not the last tap.
  await page.route('**/voice/room/update', route => route.abort());
  await seats.click();
  await expect(page.getByText('请求失败').last()).toBeVisible();
  await expect(seats).toBeChecked();
  await page.unroute('**/voice/room/update');
  // The two switches depend on each other: turning this one off takes the empty seats off with it,
  // and turning the empty seats on again brings this one back.
  await page.getByRole('switch', { name: '开启连麦' }).click();
  await expect(seats).not.toBeChecked();
  await seats.click();
  await expect(page.getByRole('switch', { name: '开启连麦' })).toBeChecked();
});

test("a background that can't be uploaded doesn't replace the old one", async ({ page }) => {
  const saved: unknown[] = [];
  await openAppAs(page, '1010');
  // Notes each update on its way to the service without changing it, so the test can tell what was
  // saved and how often.
  await page.route('**/voice/room/update', route => {
    saved.push(route.request().postDataJSON());
    return route.continue();
  });
  await openScreen(page, 'VChatRoomSendBackgroundPic', { roomInfo: { roomId: '603', customizedImg: 'room/old.jpg' } });
  const pick = async () => {
    // The promise is kept without awaiting it, since the chooser opens only after the click below.
    // Awaiting it here would wait for something that can't happen yet.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '重新上传' }).click();
    await (await chooser).setFiles('assets/common/login_logo.png');
  };
  // The answer is an empty object: it names no uploaded picture, so there is nothing that could be
  // saved.
  await page.route('**/upload/single', route => route.fulfill({ json: {} }));
  await pick();
  await expect(page.getByText('上传失败')).toBeVisible();
  expect(saved).toEqual([]);

  await page.unroute('**/upload/single');
  await pick();
  await expect(page.getByText('编辑成功')).toBeVisible();
  await page.getByRole('button', { name: '删除' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('删除成功')).toBeVisible();
  // Comparing the whole list also proves that the failed upload left no trace and that each of the
  // two later steps saved once.
  expect(saved).toEqual([
    { roomId: '603', customizedImg: expect.stringMatching(/^upload\//) },
    { roomId: '603', customizedImg: '' },
  ]);
});

test('members are found by name, sent away by the owner, and friends are invited together', async ({ page }) => {
  await enterRoom(page, '601', '1005');
  await page.getByRole('button', { name: '更多成员' }).click();
  const members = page.getByTestId('member');
  // The owner's own row must not offer to send the owner away.
  await expect(members.filter({ hasText: '房主' }).getByRole('button', { name: '踢出' })).toHaveCount(0);
  await page.getByPlaceholder('搜寻语音房成员').fill('甜柚子');
  // One row must be left before the next step, as its button is looked up in all rows and a click
  // needs a single match.
  await expect(members).toHaveCount(1);
  await members.getByRole('button', { name: '踢出' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  await expect(members).toHaveCount(0);

  await page.getByRole('button', { name: '邀请好友' }).click();
  const friends = page.getByRole('checkbox');
  await friends.first().click();
  await friends.nth(1).click();
  const invitation = page.waitForRequest('**/biz/chat/invite');
  await page.getByRole('button', { name: '邀请加入' }).click();
  // toMatchObject allows further fields in the body. The invited members are among them and are
  // counted separately.
  expect((await invitation).postDataJSON()).toMatchObject({ roomId: '601', type: 'VOICE' });
  expect((await invitation).postDataJSON().invitedUserIds).toHaveLength(2);
  await expect(page.getByRole('button', { name: '更多成员' })).toBeVisible();
});

test('whoever is sent away is told once, whatever lies over the room, and is home after that', async ({ page }) => {
  await enterRoom(page, '601', '1016');
  await page.getByRole('button', { name: '更多成员' }).click();
  await page
    .getByRole('button', { name: /的名片$/ })
    .first()
    .click();
  // The profile now lies over the member list, which lies over the room. The message has to get
  // through both, and only once.
  await page.getByRole('button', { name: '查看主页' }).click();
  await expect(page.getByRole('heading', { name: '用户主页' })).toBeVisible();
  await ask('1005', 'kick', { roomId: '601', userIds: ['1016'] });
  await expect(page.getByText('您已被房主踢出')).toHaveCount(1);
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  // Confirming must remove the message for good, with no second copy waiting underneath.
  await expect(page.getByText('您已被房主踢出')).toHaveCount(0);
});
