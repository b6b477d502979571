import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import type { GameTypeRecord } from '@/lib/records';
import { delayed, fakeServices } from '@/testing/fakeServices';

import { LotteryStore } from './LotteryStore';

const services = fakeServices();
const lotteries = ['a6', 'hk6', 'tw6'].map(
  (gameTypeCode, index) => ({ gameType: index + 1, gameTypeCode }) as GameTypeRecord,
);

const drawnBy = (lastOpenCode: string) => ({ code: 0, lastOpenCode, data: { lastIssue: 1, issue: 2 } });
const valuesOf = (code: string) =>
  LotteryStore.latest
    .of(code)
    ?.openCode.map(ball => ball.value)
    .join(' ');

beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2026, 11, 22, 4) }));
afterEach(() => {
  LotteryStore.setChoseLotteryType(null);
  vi.useRealTimers();
});

it('asks for the draw of a lottery that is chosen, and shows it for no other', async () => {
  const slow = delayed<object>();
  services.answer('/a6/issue/currentInfo', slow.answer);
  services.answer('/tw6/issue/currentInfo', { body: { Newest: { Period: 9, Numbers: '07,00' } } });
  LotteryStore.choose(lotteries[0]!);
  LotteryStore.choose(lotteries[2]!);
  await vi.waitFor(() => expect(valuesOf('tw6')).toBe('07 --'));
  expect(valuesOf('a6')).toBeUndefined();
  slow.give(drawnBy('01,02'));
  await vi.waitFor(() => expect(valuesOf('a6')).toBe('01 02'));
  expect([valuesOf('tw6'), LotteryStore.chatRoomChoseLotteryType]).toEqual(['07 --', 'tw6']);
  expect(services.sent('/currentInfo')).toHaveLength(2);
});

it('takes no draw without an issue number in place of a good one', async () => {
  const answers: Record<string, unknown[]> = {
    a6: [{}, { code: 0, lastOpenCode: '', data: null }, '<html>', 7],
    hk6: [{ code: 10000, data: {} }],
    tw6: [{ body: { Newest: null } }],
    sg6: [{ data: [{}] }, { data: [] }],
    xa6: [{}, { k: ',,,,,,,,,,,,' }],
    kl8: [{ data: { period: '' } }],
  };
  services.answer('/a6/issue/currentInfo', drawnBy('01,02'));
  await LotteryStore.requestLotteryCurrentInfo('a6');
  for (const [code, bodies] of Object.entries(answers)) {
    for (const body of bodies) {
      services.answer(`/${code}/issue/currentInfo`, () => body);
      await LotteryStore.requestLotteryCurrentInfo(code);
      expect([code, body, valuesOf('a6')]).toEqual([code, body, '01 02']);
    }
  }
  services.answer('/a6/history/2026', { data: [null, { issue: null }, { issue: 5, numInfo: [null, { num: '07' }] }] });
  await LotteryStore.requestLotteryHistory('a6', 2026);
  expect(LotteryStore.past.of('a6', 2026)).toMatchObject([
    { issue: '5', openCode: [{ value: '--' }, { value: '07' }] },
  ]);
});

it('chooses the first lottery of the list, unless the user has chosen since it was asked for', async () => {
  services.answer('/gameType/list/88', { data: lotteries });
  await LotteryStore.requestGameTypeList('88');
  expect(LotteryStore.choseLotteryType).toBe('a6');

  const slow = delayed<object>();
  services.answer('/gameType/list/88', slow.answer);
  const again = LotteryStore.requestGameTypeList('88');
  LotteryStore.choose(lotteries[1]!);
  slow.give({ data: lotteries.map(lottery => ({ ...lottery, gameTypeName: 'new' })) });
  await again;
  expect(LotteryStore.choseGameType).toMatchObject({ gameTypeCode: 'hk6', gameTypeName: 'new' });
});

it('keeps the last result on an evening without a draw, though the service tells it with all balls open', async () => {
  services.answer('/a6/issue/currentInfo', drawnBy('40,41,42,43,44,45,46'));
  await LotteryStore.requestLotteryCurrentInfo('a6');
  LotteryStore.setChoseLotteryType('a6');
  vi.setSystemTime(Date.UTC(2026, 11, 22, 13, 32));
  const yesterday = Date.UTC(2026, 11, 21, 13, 32);
  services.answer('/a6/issue/open', { issue: '2026001', openTimeStamp: yesterday, nextIssue: 2 });
  await vi.advanceTimersByTimeAsync(4_000);
  expect(services.sent('/issue/open')).not.toHaveLength(0);
  expect(valuesOf('a6')).toBe('40 41 42 43 44 45 46');
});

it('keeps the past draws of each lottery and year, and says what could not be had', async () => {
  services.answer('/a6/history/2024', { data: [{ year: 2024, issue: 1 }] });
  await Promise.all([2024, '2024', 2023].map(year => LotteryStore.requestLotteryHistory('a6', year)));
  expect(services.sent('/2024')).toHaveLength(1);
  const { past } = LotteryStore;
  expect([past.of('a6', 2024)?.length, past.of('a6', 2023), past.of('tw6', 2024)]).toEqual([1, null, null]);
  expect([past.hasMissed('a6', 2024), past.hasMissed('a6', 2023)]).toEqual([false, true]);
});

it('follows a draw while it is made, with one request at a time, and only for its own lottery', async () => {
  services.answer('/a6/issue/currentInfo', drawnBy('40,41,42,43,44,45,46'));
  await LotteryStore.requestLotteryCurrentInfo('a6');
  LotteryStore.setChoseLotteryType('a6');
  await vi.advanceTimersByTimeAsync(10_000);
  expect(services.sent('/issue/open')).toHaveLength(0);

  vi.setSystemTime(Date.UTC(2026, 11, 22, 13, 32));
  const slow = delayed<object>();
  services.answer('/a6/issue/open', slow.answer);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(services.sent('/issue/open')).toHaveLength(1);
  expect(LotteryStore.isDrawingNow('a6')).toBe(true);

  slow.give({ issue: 2, openCode: '11,-,-,-,-,-,-', openTimeStamp: Date.now(), nextIssue: 3 });
  await vi.advanceTimersByTimeAsync(0);
  expect(valuesOf('a6')).toBe('11 -- -- -- -- -- --');
  expect(LotteryStore.latest.of('a6')).toMatchObject({ issue: '2', nextIssue: '3' });

  LotteryStore.setChoseLotteryType('tw6');
  expect([LotteryStore.isDrawingNow('tw6'), LotteryStore.isLotteryDrawingDetail]).toEqual([false, true]);
  services.answer('/tw6/issue/open', { issue: 5, openCode: '22', openTimeStamp: Date.now() });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(valuesOf('a6')).toBe('11 -- -- -- -- -- --');

  vi.setSystemTime(Date.UTC(2026, 11, 22, 13, 39));
  await vi.advanceTimersByTimeAsync(2_000);
  expect(LotteryStore.isLotteryDrawingDetail).toBe(false);
  // The draw has begun late: the service still tells the previous one.
  LotteryStore.setChoseLotteryType('a6');
  await vi.advanceTimersByTimeAsync(0);
  expect(valuesOf('a6')).toBe('11 -- -- -- -- -- --');
  // For some time after the last ball the service may still tell the previous draw, too.
  const numbers = '11,12,13,14,15,16,17';
  services.answer('/a6/issue/open', { issue: 2, openCode: numbers, openTimeStamp: Date.now(), nextIssue: 3 });
  await vi.advanceTimersByTimeAsync(2_000);
  await LotteryStore.requestLotteryCurrentInfo('a6');
  expect(valuesOf('a6')).toBe('11 12 13 14 15 16 17');
  services.answer('/a6/issue/currentInfo', {
    code: 0,
    lastOpenCode: '11,12,13,14,15,16,18',
    data: { lastIssue: 2, issue: 3 },
  });
  await LotteryStore.requestLotteryCurrentInfo('a6');
  // The live service may be late as well.
  services.answer('/a6/issue/open', { issue: 1, openCode: '40,41,42,43,44,45,46', nextIssue: 2 });
  await LotteryStore.latest.follow('a6');
  expect(valuesOf('a6')).toBe('11 12 13 14 15 16 18');
});

it('gives up a draw that the live service has announced too early', async () => {
  const numbers = '40,41,42,43,44,45,46';
  const endTime = '2026-12-24 21:32:00';
  services.answer('/a6/issue/currentInfo', {
    code: 0,
    lastOpenCode: numbers,
    data: { lastIssue: 1, issue: 2, endTime },
  });
  await LotteryStore.requestLotteryCurrentInfo('a6');
  services.answer('/a6/issue/open', { issue: 2, openTimeStamp: Date.UTC(2026, 11, 24, 13, 32), nextIssue: 3 });
  await LotteryStore.latest.follow('a6');
  expect(valuesOf('a6')).toContain('--');
  await LotteryStore.requestLotteryCurrentInfo('a6');
  expect(valuesOf('a6')).toBe('40 41 42 43 44 45 46');
});

it('follows the draw of another lottery, however long the answer for the one before takes', async () => {
  vi.setSystemTime(Date.UTC(2026, 11, 22, 13, 32));
  services.answer('/issue/open', delayed<object>().answer);
  for (const code of ['a6', 'xa6']) {
    LotteryStore.setChoseLotteryType(code);
    await vi.advanceTimersByTimeAsync(4_000);
    expect(services.sent(`/${code}/issue/open`)).toHaveLength(1);
  }
});
