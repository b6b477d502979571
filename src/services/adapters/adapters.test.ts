import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import type { ApiReply, DrawRecord } from '@/lib/records';

import { processApiResponse } from '.';

// 21:33 in Beijing.
const now = Date.UTC(2026, 11, 22, 13, 33);
const next = Date.UTC(2026, 11, 23, 13, 32);

beforeEach(() => void vi.useFakeTimers({ now }));
afterEach(() => void vi.useRealTimers());

const read = (path: string, body: unknown) =>
  processApiResponse(`https://x.test/kv/gr/${path}`, body) as ApiReply<DrawRecord>;
const numbers = ['01', '02', '03', '04', '05', '06', '49'];

describe('the current draw of each lottery', () => {
  const text = numbers.join(',');
  const bodies: Record<string, { body: unknown; issue: unknown; nextIssue: unknown; nextTime: number }> = {
    a6: {
      body: {
        code: 0,
        lastOpenCode: text,
        data: { lastIssue: 2026356, issue: 2026357, beginTime: '2026-12-22 21:32:00', endTime: '2026-12-23 21:32:00' },
      },
      issue: '2026356',
      nextIssue: '2026357',
      nextTime: next,
    },
    kl8: {
      body: {
        code: 10000,
        data: {
          period: '138',
          nextLotteryNumber: '139',
          nextLotteryTimestamp: next / 1000,
          originalDataList: numbers,
          lotteryTime: '2026-12-22 21:30:00',
        },
      },
      issue: '138',
      nextIssue: '139',
      nextTime: next / 1000,
    },
    tw6: {
      body: {
        body: {
          Newest: { Period: 355, Numbers: text, Date: '2026-12-22' },
          Drawing: { Period: 356, DrawingTime: '2026-12-23 21:32:00' },
        },
      },
      issue: '355',
      nextIssue: '356',
      nextTime: next,
    },
    sg6: {
      body: {
        data: [
          {
            games: '20261222',
            stopbet: '2026-12-22 21:32:00',
            num1: '01',
            num2: '02',
            num3: '03',
            num4: '04',
            num5: '05',
            num6: '06',
            sp: '49',
          },
        ],
      },
      issue: '20261222',
      nextIssue: '20261223',
      nextTime: next,
    },
    xa6: {
      body: { k: `2026356,${text},2026357,12,23,-,21点32分` },
      issue: '2026356',
      nextIssue: '2026357',
      nextTime: next,
    },
  };

  it.each(Object.entries(bodies))('%s', (code, { body, ...expected }) => {
    const { success, data } = read(`${code}/issue/currentInfo?x=1`, body);
    expect(success).toBe(true);
    expect(data).toMatchObject({ year: 2026, totalParity: '双', totalSize: '小', ...expected });
    expect(data?.openCode.map(ball => ball.value)).toEqual(numbers);
    expect(data?.openCode.at(-1)?.pet).toBe('马');
  });
});

it('gives the numbers of the last evening their animals on the morning of the lunar new year, too', () => {
  vi.setSystemTime(Date.UTC(2026, 1, 17, 1));
  const k = `2026047,${numbers.join(',')},2026048,02,17,-,21点32分`;
  expect(read('xa6/issue/currentInfo', { k }).data?.openCode[0]?.pet).toBe('蛇');
});

it("shows open balls until today's draw has begun", () => {
  const body = {
    year: 2026,
    issue: 1,
    openCode: '11,22,-,-,-,-,-',
    openTimeStamp: now,
    nextIssue: 2,
    nextOpenTimeStamp: next,
  };
  const valuesAt = (openTimeStamp: number) =>
    read('a6/issue/open', { ...body, openTimeStamp })
      .data?.openCode.map(ball => ball.value)
      .join(' ');
  expect(valuesAt(now)).toBe('11 22 -- -- -- -- --');
  expect(valuesAt(now - 86_400_000)).toBe('-- -- -- -- -- -- --');
});

it('wraps what the key-value service answers, and leaves a bare list a list', () => {
  const wrap = (body: unknown) => processApiResponse('https://x.test/veltraprd/tk/1', body);
  expect(wrap({ taskId: 7, list: [1] })).toMatchObject({ success: true, taskId: 7, data: { list: [1] } });
  expect(wrap({ data: null })).toMatchObject({ success: true, data: null });
  expect(wrap([1, 2])).toMatchObject({ data: [1, 2] });
  expect(processApiResponse('https://x.test/biz-client/biz/x', { success: false })).toEqual({ success: false });
  expect(read('a6/current', { currentIssue: 5 }).data).toEqual({ currentIssue: 5 });
});

it('makes an empty draw of a body that lacks its members', () => {
  const drawOf = (code: string, body: unknown) => read(`${code}/issue/currentInfo`, body).data;
  expect(drawOf('hk6', { data: { originalDataList: null } })).toMatchObject({ openCode: [], nextTime: 0 });
  expect(drawOf('sg6', { data: [{ games: 1 }] })).toMatchObject({ issue: '1', nextIssue: '' });
  expect(drawOf('sg6', {})).toBeUndefined();
  expect(drawOf('a6', null)?.openCode).toMatchObject([{ value: '--' }]);
  expect(drawOf('xa6', { k: `1,${numbers.join(',')},2026357,12,23,-,soon` })?.nextTime).toBeNaN();
  expect(read('a6/history/2026', { data: [{ issue: 1, numInfo: null }] }).data).toMatchObject([{ openCode: [] }]);
  expect(read('a6/issue/2026/1', {}).data).toBeUndefined();
});
