/*
 * Tests voice rooms with real sound between separate browser contexts, one for each member. A
 * visit signs a member in, optionally prepares the service, and enters the room; after that, calls
 * to the room service play the part of other people or devices. Whether somebody is heard is
 * measured on the streams that arrive, not read from the screen. The order of checks matters: a
 * voice has to be heard before its falling silent means anything.
 */
import { type Browser, expect, type Page, test } from '@playwright/test';

import { closePages, openAppAs, openScreen, tapUntil } from './app';
import { ask, connect } from './roomService';

test.afterEach(closePages);

/** A room of its own for each test. */
const roomOf = async (userId: string) =>
  (await ask(userId, 'create', { type: 'VOICE', title: '测试的电台', note: '', gameType: 1 })).data;

/**
 * A new context has its own storage, so several members can be signed in side by side.
 * beforeEntering runs after the sign-in but before the room opens, for tests that need the service
 * in a certain state by then.
 */
async function visit(browser: Browser, roomId: string, userId: string, beforeEntering = async () => {}) {
  const page = await (await browser.newContext()).newPage();
  await openAppAs(page, userId);
  // A stored token is the sign that the sign-in is complete. Without this wait, the steps below
  // could run ahead of it.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('accessToken'))).toBeTruthy();
  await beforeEntering();
  await openScreen(page, 'VChatRoomMainView', { roomId, type: 'enterRoom' });
  await expect(page.getByPlaceholder('聊点什么...')).toBeVisible();
  // A browser is silent until somebody touches its page.
  await page.getByPlaceholder('聊点什么...').click();
  await page.getByPlaceholder('聊点什么...').blur();
  return page;
}

/** How many voices arrive, silent ones too. */
const voices = (page: Page) => page.locator('audio').count();

/** The loudest sound that a page plays while the fake microphone beeps twice. */
const loudest = (page: Page) =>
  page.evaluate(async () => {
    const context = new AudioContext();
    // The meters read the streams themselves, whatever their players do. Paused and muted players
    // must be dropped here, or a voice that no one can hear would count.
    const players = Array.from(document.querySelectorAll('audio')).filter(({ paused, muted }) => !paused && !muted);
    const meters = players.map(({ srcObject }) => {
      const meter = context.createAnalyser();
      // The meter isn't connected to an output, so measuring adds no sound of its own.
      context.createMediaStreamSource(srcObject as MediaStream).connect(meter);
      return meter;
    });
    const samples = new Float32Array(2048);
    let peak = 0;
    // Measures for 2.5 seconds, every 25 ms or so. At 48,000 samples a second, 2048 samples cover
    // about 43 ms, so neighbouring readings overlap and a short beep doesn't fall between them.
    for (const start = performance.now(); performance.now() - start < 2500;) {
      await new Promise(resolve => setTimeout(resolve, 25));
      for (const meter of meters) {
        meter.getFloatTimeDomainData(samples);
        // The peak so far is the starting value, so it carries over between meters and rounds:
        // samples of 0.02 and -0.3 raise a peak of 0.1 to 0.3. Without any player the result stays
        // 0.
        peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), peak);
      }
    }
    // Each call creates its own audio context, and polling calls this many times, so contexts must
    // not pile up.
    await context.close();
    return peak;
  });

const SILENCE = 0.001;
/**
 * Players are collected once per measurement, so a voice that arrives during one is heard in the
 * next. Polling allows for that.
 */
const expectVoice = (page: Page) => expect.poll(() => loudest(page)).toBeGreaterThan(0.1);
/**
 * Measures once and does not retry: a single sound within those 2.5 seconds fails the test.
 */
const expectSilence = async (page: Page) => expect(await loudest(page)).toBeLessThan(SILENCE);
/** For voices that must end soon: some sound may still be on its way. */
const expectToFallSilent = (page: Page) => expect.poll(() => loudest(page), { timeout: 15_000 }).toBeLessThan(SILENCE);

const openMic = (page: Page) => page.getByRole('button', { name: '开启麦克风' });
const closeMic = (page: Page) => page.getByRole('button', { name: '关闭麦克风' });

test('an open microphone is heard in another browser, and nobody is heard behind a closed one', async ({ browser }) => {
  const roomId = await roomOf('1012');
  const listener = await visit(browser, roomId, '1013');
  const speaker = await visit(browser, roomId, '1014', async () => {
    // The member has a seat before the page opens, with the microphone closed.
    const { data: entry } = await ask('1014', 'join', { roomId });
    expect(entry, 'The media gateway (Debian package "janus") must be running').toHaveProperty('serverUrl');
    await connect('1014');
    // The calls are awaited in turn, because the seat has to be taken before its microphone is
    // closed.
    for (const path of ['apply/speak', 'close/speak']) await ask('1014', path, { roomId, userId: '1014' });
  });
  await expect(openMic(speaker)).toBeVisible();
  // Without players the loudest sound is 0 as well. Waiting for one voice makes the next check
  // prove that it is silent, not that it is missing.
  await expect.poll(() => voices(listener)).toBe(1);
  await expectSilence(listener);

  await openMic(speaker).click();
  await expectVoice(listener);

  // The microphone closes at the tap, even if the service never hears of it.
  await speaker.route('**/voice/room/close/speak*', route => route.abort());
  await closeMic(speaker).click();
  await expect(openMic(speaker)).toBeVisible();
  await expectToFallSilent(listener);
  await speaker.unroute('**/voice/room/close/speak*');
  await openMic(speaker).click();
  await expectVoice(listener);

  await closeMic(speaker).click();
  await expect(openMic(speaker)).toBeVisible();
  await expectToFallSilent(listener);
  // The poll above ends at the first quiet measurement. This one makes sure that the quiet lasts.
  await expectSilence(listener);

  // A member who leaves the seat falls silent, and is heard again after sitting down, over the same connection.
  await openMic(speaker).click();
  await expectVoice(listener);
  await ask('1014', 'down/speak', { roomId, userId: '1014' });
  await expectToFallSilent(listener);
  await ask('1014', 'apply/speak', { roomId, userId: '1014' });
  await expectVoice(listener);

  // Now the owner acts on the member's microphone, so the speaker's own button has to follow a
  // change that wasn't made on that page.
  await ask('1012', 'close/speak/1014', {});
  await expect(openMic(speaker)).toBeVisible();
  await expectToFallSilent(listener);
  await ask('1012', 'open/speak/1014', {});
  await expectVoice(listener);

  await ask('1012', 'kick', { roomId, userIds: ['1014'] });
  await expect(speaker.getByText('您已被房主踢出')).toBeVisible();
  await expectToFallSilent(listener);
  await speaker.getByRole('button', { name: '确认' }).click();
  await expect(speaker.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('whoever looks at a profile finds back with one tap while the voices go on', async ({ browser }) => {
  const roomId = await roomOf('1004');
  const owner = await visit(browser, roomId, '1004');
  await ask('1004', 'apply/speak', { roomId, userId: '1004' });
  const visitor = await visit(browser, roomId, '1015');
  await expect(owner.getByText('进入语音房')).toBeVisible();
  await expectVoice(visitor);

  const input = visitor.getByPlaceholder('聊点什么...');
  await input.fill('大家晚上好');
  await visitor.getByRole('button', { name: '发送' }).click();
  for (const page of [visitor, owner]) await expect(page.getByText('大家晚上好')).toBeVisible();

  const wayBack = visitor.getByRole('button', { name: '回到房间' });
  // The same trip is made twice, to show that the app's own button and the browser's way back both
  // end in the room with the voices still playing.
  for (const goBack of [() => wayBack.click(), () => visitor.goBack()]) {
    await visitor.getByRole('button', { name: '房主', exact: true }).click();
    await visitor.getByRole('button', { name: '查看主页' }).click();
    await expect(wayBack).toBeVisible();
    await expect(input).not.toBeInViewport();
    await expectVoice(visitor);
    await goBack();
    await expect(input).toBeInViewport();
    await expect(wayBack).toBeHidden();
  }

  await visitor.getByRole('button', { name: '清屏' }).click();
  await expect(input).toBeHidden();
  await tapUntil(visitor.getByRole('button', { name: '退出清屏' }), () => input.isVisible());
  await expect(visitor.getByText('大家晚上好')).toBeVisible();

  await visitor.getByRole('button', { name: '离开语音房' }).click();
  await visitor.getByRole('button', { name: '确认离开' }).click();
  await expect(visitor.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect.poll(() => voices(visitor)).toBe(0);

  await owner.getByRole('button', { name: '离开语音房' }).click();
  await owner.getByRole('button', { name: '确定关播' }).click();
  await expect(owner.getByRole('tab', { name: '我的' })).toBeVisible();
  // Closing the room must reach the service too: nobody can join it any more.
  expect((await ask('1015', 'join', { roomId })).success).toBe(false);
});
