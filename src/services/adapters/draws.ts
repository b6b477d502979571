/** The draws of each lottery's operator, in the one form that the app knows. All their times are Beijing time. */
import { getBallNumberData } from '@/lib/numbers';
import { text } from '@/lib/read';
import type { ApiReply, DrawRecord, IssueDrawResult } from '@/lib/records';
import { beijingDate, drawTime, localDate } from '@/lib/times';

const DAY = 24 * 60 * 60 * 1000;

type Body<T> = T | null | undefined;
type Value = string | number | undefined;

export const succeeded = <T>(data?: T, success = true): ApiReply<T> => ({ success, errCode: '', errMessage: '', data });

const numbersOf = (text: unknown) => String(text ?? '').split(',');
const listOf = <T>(list: T[] | null | undefined) => (Array.isArray(list) ? list : []);
const dayOf = (time: unknown) => beijingDate((time ?? '') === '' ? Date.now() : drawTime(time));

function currentDraw(numbers: (string | number)[], drawnOn: Date, rest: Partial<DrawRecord>): DrawRecord {
  return { year: drawnOn.getFullYear(), ...getBallNumberData(numbers, drawnOn), ...rest };
}

type BodyA6 = {
  code?: Value;
  lastOpenCode?: string;
  data?: { lastIssue?: Value; issue?: Value; beginTime?: string; endTime?: string };
};

export function LastLotteryResultAdapterA6(body: Body<BodyA6>) {
  const { lastIssue, issue, beginTime, endTime } = body?.data ?? {};
  const nextTime = endTime ? drawTime(endTime) : Date.now();
  const draw = currentDraw(numbersOf(body?.lastOpenCode), dayOf(beginTime), {
    issue: text(lastIssue),
    nextIssue: text(issue),
    nextTime,
  });
  return succeeded(draw, Number(body?.code ?? 0) === 0);
}

type BodyHK6 = {
  code?: Value;
  data?: {
    period?: Value;
    nextLotteryNumber?: Value;
    nextLotteryTimestamp?: number;
    originalDataList?: string[];
    lotteryTime?: string;
  };
};

export function LastLotteryResultAdapterHK6(body: Body<BodyHK6>) {
  const { period, nextLotteryNumber, nextLotteryTimestamp, originalDataList, lotteryTime } = body?.data ?? {};
  const rest = { issue: text(period), nextIssue: text(nextLotteryNumber), nextTime: nextLotteryTimestamp ?? 0 };
  return succeeded(
    currentDraw(listOf(originalDataList), dayOf(lotteryTime), rest),
    Number(body?.code ?? 10000) === 10000,
  );
}

type BodyTW6 = {
  code?: Value;
  body?: {
    Newest?: { Period?: Value; Numbers?: string; Date?: string };
    Drawing?: { Period?: Value; DrawingTime?: string };
  };
};

export function LastLotteryResultAdapterTW6(body: Body<BodyTW6>) {
  const { Newest, Drawing } = body?.body ?? {};
  const rest = {
    issue: String(Newest?.Period ?? ''),
    nextIssue: String(Drawing?.Period ?? ''),
    nextTime: drawTime(Drawing?.DrawingTime),
  };
  return succeeded(currentDraw(numbersOf(Newest?.Numbers), dayOf(Newest?.Date), rest), Number(body?.code ?? 0) === 0);
}

type BodySG6 = {
  data?: (Record<`num${1 | 2 | 3 | 4 | 5 | 6}` | 'sp', string> & { games?: Value; stopbet?: string })[];
};

/** Singapore names no next draw: the day after the last one stands for it. */
export function LastLotteryResultAdapterSG6(body: Body<BodySG6>) {
  const row = body?.data?.[0];
  if (!row) return succeeded<DrawRecord>();
  const nextTime = drawTime(row.stopbet) + DAY;
  const nextIssue = localDate(beijingDate(nextTime)).replaceAll('-', '');
  const numbers = [row.num1, row.num2, row.num3, row.num4, row.num5, row.num6, row.sp];
  return succeeded(currentDraw(numbers, dayOf(row.stopbet), { issue: text(row.games), nextIssue, nextTime }));
}

/**
 * One text: issue, seven numbers, next issue, month, day, something unused, the time as "21点32分". When the numbers were
 * drawn it doesn't say: the lottery draws every day, so that was a day before the next draw.
 */
export function LastLotteryResultAdapterXA6(body: Body<{ k?: string }>) {
  const fields = numbersOf(body?.k);
  if (fields.length < 13) throw new Error('An xa6 draw has too few fields');
  const [issue = '', nextIssue = '', month = '', day = '', time = ''] = [0, 8, 9, 10, 12].map(place => fields[place]);
  const clock = time.replace('点', ':').replace('分', '');
  const nextTime = drawTime(`${nextIssue.slice(0, 4)}-${month}-${day} ${clock}`);
  const drawnOn = beijingDate(Math.min(Date.now(), (nextTime || Infinity) - DAY));
  const year = issue ? Number(issue.slice(0, 4)) : drawnOn.getFullYear();
  return succeeded(currentDraw(fields.slice(1, 8), drawnOn, { year, issue, nextIssue, nextTime }));
}

type HistoryRow = {
  year?: Value;
  issue?: Value;
  numInfo?: ({ num: string } | null)[];
  openTime?: number;
  recordTime?: number;
};
type HistoryBody = {
  taskId?: number;
  data?: (HistoryRow | null)[];
};

export function LotteryHistoryAdapter(body: Body<HistoryBody>) {
  const draws = listOf(body?.data).map(row => {
    const { year, issue, numInfo, openTime, recordTime } = row ?? {};
    const numbers = listOf(numInfo).map(entry => entry?.num ?? '');
    return { year, issue, openTime, recordTime, ...getBallNumberData(numbers, dayOf(openTime)) };
  });
  return { ...succeeded(draws), taskId: body?.taskId ?? 0 };
}

export function LotteryResultAdapter(body: Body<IssueDrawResult>): ApiReply<DrawRecord> {
  const { taskId = 0, year = 0, issue, openCode, openTimeStamp = 0 } = body ?? {};
  if (!issue) return { ...succeeded<DrawRecord>(), taskId };
  const draw = {
    year,
    issue,
    openTime: openTimeStamp,
    ...getBallNumberData(numbersOf(openCode), dayOf(openTimeStamp)),
  };
  return { ...succeeded(draw), taskId };
}

/**
 * The draw that is being made. Before its first ball the service still sends yesterday's draw, so all balls count as
 * not drawn yet.
 */
export function LotteryOpenAdapter(body: Body<IssueDrawResult>): ApiReply<DrawRecord> {
  const isToday = dayOf(body?.openTimeStamp ?? 0).toDateString() === beijingDate(Date.now()).toDateString();
  const reply = LotteryResultAdapter(isToday ? body : { ...body, openCode: '-,-,-,-,-,-,-' });
  const next = { nextTime: body?.nextOpenTimeStamp, nextIssue: body?.nextIssue };
  return reply.data ? { ...reply, data: { ...reply.data, ...next } } : reply;
}
