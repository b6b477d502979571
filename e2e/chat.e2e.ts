/*
 * Plays out the life of a chat room in real browsers: talking, answering, mentioning, pictures,
 * muting, removal, history and a lost connection. Tests that write make a room over the service
 * and then bring people in through visit, which hands back a page already standing in the room.
 * Words sent on one page with say are looked for on another with hears, so they must have
 * travelled through the service. Owners act through ask where the test has no page for them. The
 * history tests use fixed rooms instead, and hold back or replace the answers to history requests
 * before the page opens.
 */
import { type Browser, expect, type Page, test } from '@playwright/test';

import { closePages, openApp, openAppAs, openScreen, tapUntil } from './app';
import { ask } from './roomService';

test.afterEach(closePages);

/**
 * Each test has a room of its own, where nobody else talks, and visitors of its own, since a member can be in one room
 * only.
 */
const roomOf = async (userId: string) =>
  (await ask(userId, 'create', { type: 'CHAT', title: '测试的茶馆', note: '' })).data;

/** Enters a room in a browser of its own; without a user as a guest. */
async function visit(browser: Browser, roomId: string, userId?: string) {
  // A context has its own cookies and local storage, so several members can be logged in side by
  // side within one test.
  const page = await (await browser.newContext()).newPage();
  await (userId ? openAppAs(page, userId) : openApp(page));
  // An open page doesn't prove that the login has finished, so a member waits here for the token.
  // A guest skips this, as no login is under way to wait for.
  if (userId) await expect.poll(() => page.evaluate(() => localStorage.getItem('accessToken'))).toBeTruthy();
  await enter(page, roomId);
  return page;
}

/**
 * Returns once the message field is there, so callers can type straight away. It works on a page
 * that has been in the room before, too, which the test of half-written words relies on.
 */
async function enter(page: Page, roomId: string) {
  await openScreen(page, 'ChatRoomMainView', { roomId, type: 'enterRoom' });
  await expect(page.getByPlaceholder('聊点什么...')).toBeVisible();
}

/**
 * An emptied field counts as sent. Where words are expected to stay in the field, as for a guest
 * or without a connection, tests must tap the button themselves, or this would never end well.
 */
async function say(page: Page, words: string) {
  const field = page.getByPlaceholder('聊点什么...');
  await field.fill(words);
  await tapUntil(page.getByRole('button', { name: '发送' }), async () => !(await field.inputValue()));
}

/**
 * The exact match keeps a quotation such as "回复: …" from counting as the message itself. Being in
 * the viewport asks for more than being visible: the list must also have scrolled to the message.
 */
const hears = (page: Page, words: string) => expect(page.getByText(words, { exact: true })).toBeInViewport();

test('two members talk, answer each other, and a guest reads along', async ({ browser }) => {
  const roomId = await roomOf('1003');
  // The star enters first, because its page has to be there already to show the line about the
  // captain joining.
  const star = await visit(browser, roomId, '1001');
  const [captain, guest] = await Promise.all([visit(browser, roomId, '1002'), visit(browser, roomId)]);
  await expect(star.getByText('”老船长说码” 加入聊天室')).toBeVisible();

  // The words look like JSON on purpose: they must come out as typed, in the message and in the
  // quotation, and not be parsed.
  await say(star, '{"晚上好": 1}');
  for (const page of [star, captain]) await hears(page, '{"晚上好": 1}');
  await captain.getByText('{"晚上好": 1}').click();
  await captain.getByRole('button', { name: '回复', exact: true }).click();
  await expect(captain.getByText('回复: {"晚上好": 1}')).toBeVisible();
  await say(captain, '在写代码吗？');
  await hears(star, '在写代码吗？');
  await expect(star.getByRole('button', { name: '回复: {"晚上好": 1}' })).toBeVisible();
  // Sending an answer also ends answering, so the next message wouldn't quote anything.
  await expect(captain.getByRole('button', { name: '取消回复' })).toBeHidden();

  await hears(guest, '在写代码吗？');
  await guest.getByPlaceholder('聊点什么...').fill('我也想说');
  // For a guest this tap brings up the login instead of sending. The words must still be in the
  // field after the login is closed.
  await guest.getByRole('button', { name: '发送' }).click();
  await expect(guest.getByRole('textbox', { name: '手机号' })).toBeVisible();
  await guest.getByRole('button', { name: '关闭' }).last().click();
  await expect(guest.getByPlaceholder('聊点什么...')).toHaveValue('我也想说');

  await ask('1003', 'kick', { roomId, userIds: ['1002'] });
  await expect(captain.getByText('您已被房主踢出')).toBeVisible();
  await captain.getByRole('button', { name: '确认' }).click();
  await expect(captain.getByPlaceholder('聊点什么...')).toHaveCount(0);
  await expect(captain.getByRole('tab', { name: '我的' })).toBeVisible();
  // The star is still in the room, so the removal touched the captain alone.
  await expect(star.getByPlaceholder('聊点什么...')).toBeVisible();
});

test('members mention each other, show pictures, and are silent when the owner wants it', async ({ browser }) => {
  const roomId = await roomOf('1012');
  const [uncle, driver] = await Promise.all(['1013', '1014'].map(userId => visit(browser, roomId, userId)));
  // Promise.all over a mapped array gives an array and not a pair, so the compiler may count
  // either page as missing. This narrows both.
  if (!uncle || !driver) throw new Error('Nobody is there.');

  await uncle.getByPlaceholder('聊点什么...').fill('晚上好 @凌晨');
  await uncle.getByRole('button', { name: '凌晨四点半' }).click();
  await expect(uncle.getByPlaceholder('聊点什么...')).toHaveValue('晚上好 @凌晨四点半 ');
  await uncle.getByRole('button', { name: '更多' }).click();
  await uncle.getByRole('button', { name: '相册' }).click();
  for (let count = 1; count <= 2; count++) {
    // The wait begins before the tap and is awaited after it. Awaited first, it would hang, since
    // the tap is what opens the chooser.
    const chooser = uncle.waitForEvent('filechooser');
    await uncle.getByRole('button', { name: '添加图片' }).click();
    await (await chooser).setFiles('assets/common/login_logo.png');
    await expect(uncle.getByRole('button', { name: '删除图片' })).toHaveCount(count);
  }
  // The first picture isn't stored, so it stays in the bar to be sent again.
  let uploads = 0;
  // The old value of uploads decides: 0 for the first upload, which is aborted, then 1 and more
  // for later ones, which go through.
  await uncle.route(/upload\/single$/, route => (uploads++ ? route.continue() : route.abort()));
  await uncle.getByRole('button', { name: '发送' }).click();
  await expect(uncle.getByText('图片上传失败')).toBeVisible();
  await expect(uncle.getByRole('button', { name: '删除图片' })).toHaveCount(1);
  // One failed picture holds back neither the words nor the other picture.
  await expect(driver.getByText('晚上好 @凌晨四点半')).toBeVisible();
  // Without the exact match, the quotation "回复: 图片..." that appears later could be counted as a
  // picture.
  const pictures = driver.getByRole('button', { name: '图片', exact: true });
  await expect(pictures).toHaveCount(1);
  await tapUntil(uncle.getByRole('button', { name: '发送' }), async () => (await pictures.count()) === 2);
  await expect(uncle.getByRole('button', { name: '删除图片' })).toHaveCount(0);

  await pictures.last().click();
  await driver.getByRole('menuitem', { name: '回复' }).click();
  await say(driver, '好看！');
  await expect(uncle.getByText('回复: 图片...')).toBeVisible();
  await pictures.last().click();
  await driver.getByRole('menuitem', { name: '检视' }).click();
  await expect(driver.getByRole('img', { name: '第1张图片' })).toBeVisible();
  await driver.getByRole('button', { name: '关闭' }).last().click();

  // The owner has no page here and mutes over the service. The driver's open page must follow both
  // changes without being reloaded.
  await ask('1012', 'globalMute', { roomId, mute: true });
  await expect(driver.getByText('当前群聊已开启禁言无法发送消息')).toBeVisible();
  await ask('1012', 'globalMute', { roomId, mute: false });
  await expect(driver.getByPlaceholder('聊点什么...')).toBeVisible();
});

test('the back key closes the panel before the room, where half-written words wait', async ({ browser }) => {
  const roomId = await roomOf('1015');
  const page = await visit(browser, roomId, '1015');
  // This page isn't used again; its part is to have a second member in the room.
  await visit(browser, roomId, '1016');
  const field = page.getByPlaceholder('聊点什么...');
  const name = page.getByRole('button', { name: '云上小筑', exact: true });
  // A bare @ is enough to offer names. They go when the field loses focus, though the @ is still
  // there.
  await field.fill('写到一半 @');
  await expect(name).toBeVisible();
  await field.blur();
  await expect(name).toBeHidden();

  await page.getByRole('button', { name: '更多' }).click();
  await expect(page.getByRole('button', { name: '圖紙' })).toBeVisible();
  // The first step back may close the panel only; the second one leaves the room.
  await page.goBack();
  await expect(page.getByRole('button', { name: '圖紙' })).toBeHidden();
  await page.goBack();
  await expect(field).toHaveCount(0);
  await enter(page, roomId);
  await expect(field).toHaveValue('写到一半 @');
});

/** Scrolls up until something shows. */
const scrollUpTo = (page: Page, words: string) =>
  expect(async () => {
    // The wheel acts on whatever lies under the pointer, so the pointer has to be over the
    // messages first.
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, -1500);
    // The short timeout makes a failed look give way quickly to the next turn of the wheel.
    await expect(page.getByText(words)).toBeInViewport({ timeout: 200 });
  }).toPass();

/**
 * Anchored at both ends, so that a time within a sentence doesn't match. The last of these labels
 * stands for the newest message.
 */
const times = (page: Page) => page.getByText(/^\d\d:\d\d$/);

test('the newest message is in view, and all that was said before can be read', async ({ browser }) => {
  const page = await visit(browser, '502', '1009');
  await expect(times(page).last()).toBeInViewport();
  await scrollUpTo(page, '没有更多历史讯息');
  await page.getByRole('button', { name: '回到底部' }).click();
  await expect(page.getByRole('button', { name: '回到底部' })).toBeHidden();
  await expect(times(page).last()).toBeInViewport();

  // Whoever shares something from further up sees it.
  await scrollUpTo(page, '没有更多历史讯息');
  await page.getByRole('button', { name: '更多' }).click();
  await page.getByRole('button', { name: '開獎' }).click();
  const draw = page.getByRole('button', { name: /期开奖结果/ }).nth(1);
  // The number is read before the tap, while the button is sure to be there. "第364期" gives "364",
  // and the shared message is then known by its spaces: "第 364 期开奖结果".
  const issue = /第(\d+)期/.exec(await draw.innerText())![1]!;
  await draw.click();
  await page.getByRole('button', { name: '提交' }).last().click();
  await expect(page.getByText(`第 ${issue} 期开奖结果`).last()).toBeInViewport();
});

test('what is read stays in its place while older messages come in', async ({ browser }) => {
  const page = await (await browser.newContext()).newPage();
  let release = () => {};
  // A promise runs its function at once, so release is the real resolver from here on, before any
  // request can wait for it.
  const held = new Promise<void>(resolve => (release = resolve));
  await page.route(/history\/messages$/, async route => {
    // Only a request for older messages names a message to start before. The first load therefore
    // passes, and later ones wait for release.
    if (route.request().postDataJSON()?.beforeMsgId) await held;
    await route.continue();
  });
  await openAppAs(page, '1010');
  await enter(page, '501');
  await scrollUpTo(page, '载入历史讯息...');

  // Where messages with these words stand.
  const topOf = (words: string) =>
    page.getByText(words, { exact: true }).evaluateAll(found => found.map(each => each.getBoundingClientRect().top));
  // Two levels above a time label lies the whole message. Its text is cut at the time, so
  // "甲12:34你好" gives "你好".
  const words = (await times(page).nth(1).locator('xpath=../..').textContent())!.split(/\d\d:\d\d/)[1]!;
  const [before] = await topOf(words);
  release();
  await expect(page.getByText('载入历史讯息...')).toBeHidden();
  // Older messages may hold the same words, so it is enough that one of the matches stands within
  // 3 pixels of the old place.
  await expect.poll(async () => (await topOf(words)).some(top => Math.abs(top - before!) < 3)).toBe(true);
});

test('an answer leads to what it answers, however long ago that was', async ({ browser }) => {
  // Newest first: place 0 is message 600, sent now, and place 550 is message 50, sent 550 minutes
  // ago. The sentence is repeated 0 to 22 times, 7 times at place 1 and 5 times at place 4, so
  // heights differ and can't be foretold from one message.
  const said = Array.from({ length: 600 }, (_, place) => ({
    msgId: String(600 - place),
    createTime: Date.now() - place * 60_000,
    body: { userId: '1003', type: 0, msg: `${600 - place}号 ${'很长的一句话。'.repeat((place * 7) % 23)}` },
    ...(place === 0 && { replyMsgId: '50' }),
  }));
  const page = await (await browser.newContext()).newPage();
  await page.route(/history\/messages$/, route =>
    route.fulfill({ json: { success: true, data: said }, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await openAppAs(page, '1011');
  await enter(page, '505');
  await page.getByRole('button', { name: '回复: 50号' }).click();
  // The anchor matters: without it, "550号" would match as well.
  await expect(page.getByText(/^50号/)).toBeInViewport();
  await page.getByRole('button', { name: '回到底部' }).click();
  await expect(page.getByText(/^600号/)).toBeInViewport();
});

test('without a connection unsent words stay in their field, and missed messages arrive once there is one again', async ({
  browser,
}) => {
  const roomId = await roomOf('1004');
  const captain = await visit(browser, roomId, '1006');
  const page = await (await browser.newContext()).newPage();
  let breakOff = () => {};
  let isDown = false;
  // Set up before the page opens, since only sockets made afterwards are routed. Each connection
  // that is let through replaces breakOff, so that it closes the latest one.
  await page.routeWebSocket(/\/ws\//, socket => {
    if (isDown) return void socket.close({ code: 4000 });
    socket.connectToServer();
    breakOff = () => void socket.close({ code: 4000 });
  });
  await openAppAs(page, '1007');
  await enter(page, roomId);
  await say(page, '我在路上');
  await hears(captain, '我在路上');

  // This comes before the break, or a quick new connection could slip through.
  isDown = true;
  breakOff();
  await say(captain, '听得到吗？');
  await page.getByPlaceholder('聊点什么...').fill('进隧道了');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(page.getByPlaceholder('聊点什么...')).toHaveValue('进隧道了');
  isDown = false;
  // The browser itself was never offline, so it wouldn't send this event of its own accord.
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await hears(page, '听得到吗？');
  await say(page, '出隧道了');
  await hears(captain, '出隧道了');
});
