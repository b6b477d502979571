/** Times as the services send them, and how the app tells them. */
import { isEmptyStr } from './texts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const BEIJING_OFFSET = 8 * HOUR;

const TIME_TEXT =
  /^\s*(\d{4})-(\d{1,2})-(\d{1,2})(?:[ T]+(\d{1,2}):(\d{1,2})(?::(\d{1,2})(?:\.\d+)?)?)?\s*(Z|[+-]\d{2}:?\d{2})?\s*$/i;

/**
 * A time in milliseconds, from a number or a text; not a number when it can't be read. The phone's engine promises to
 * read ISO texts only, so texts are taken apart here. Without a zone they mean the phone's, unless `zoneless` says else.
 */
export function readTime(value: unknown, zoneless: 'local' | 'beijing' = 'local'): number {
  if (value instanceof Date) return value.getTime();
  if (typeof value === 'number') return value;
  if (typeof value !== 'string') return NaN;
  if (/^\s*\d{9,}\s*$/.test(value)) return Number(value);
  const match = TIME_TEXT.exec(value);
  if (!match) return NaN;
  const [year, month, day, hour, minute, second] = match.slice(1, 7).map(part => Number(part ?? 0)) as Six;
  // Some services write a missing time as zeros.
  if (!month || month > 12 || !day || day > 31) return NaN;
  const zone = match[7];
  if (!zone && zoneless === 'local') return new Date(year, month - 1, day, hour, minute, second).getTime();
  const offset = zone ? zoneOffset(zone) : BEIJING_OFFSET;
  return Date.UTC(year, month - 1, day, hour, minute, second) - offset;
}

type Six = [number, number, number, number, number, number];

function zoneOffset(zone: string) {
  if (zone.toUpperCase() === 'Z') return 0;
  const digits = zone.replace(/\D/g, '');
  const offset = Number(digits.slice(0, 2)) * HOUR + Number(digits.slice(2)) * MINUTE;
  return zone.startsWith('-') ? -offset : offset;
}

/** A draw's time in milliseconds, from seconds, milliseconds or a text. Draws keep Beijing time. */
export function drawTime(value: unknown) {
  const number = Number(value);
  return number > 0 && number < 1e12 ? number * 1000 : readTime(value, 'beijing');
}

/** How far the clocks of a phone and of the services may differ. */
const CLOCKS = 5 * MINUTE;

/** Whether something that a service has dated is no older than a moment on the phone. True if it has no date. */
export const isSince = (time: unknown, moment: number) => !(readTime(time, 'beijing') < moment - CLOCKS);

/** A date whose local fields read as the Beijing clock does at a time, whatever the phone's zone. */
export function beijingDate(time: number) {
  const date = new Date(time);
  return new Date(time + BEIJING_OFFSET + date.getTimezoneOffset() * MINUTE);
}

export const getBeijingTime = () => beijingDate(Date.now());

/** Waits so many milliseconds. */
export const pause = (length: number) => new Promise<void>(resolve => setTimeout(resolve, length));

const two = (value: number) => String(value).padStart(2, '0');

/** "YYYY-MM-DD" by the phone's clock; empty for a date that could not be read. */
export const localDate = (date: Date) =>
  Number.isNaN(date.getTime()) ? '' : `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** "2026年12月23日"; empty for a date that could not be read. */
export function chineseDate(date: Date) {
  const [year, month, day] = localDate(date).split('-');
  return day ? `${year}年${month}月${day}日` : '';
}

export const localTime = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

type TimeValue = number | string;

/** Some services write a missing time as 0. */
const toldTime = (time: TimeValue) => readTime(time) || NaN;
const dateOf = (time: TimeValue) => new Date(toldTime(time));

export function formatTimestamp(time: TimeValue) {
  const date = dateOf(time);
  const day = localDate(date);
  return day && `${day}  ${localTime(date)}`;
}

/** The day, and the time to the second; both empty where there is none. */
export function formatDateTime(time?: TimeValue) {
  const date = dateOf(time || NaN);
  const day = localDate(date);
  return { date: day, time: day && `${localTime(date)}:${two(date.getSeconds())}` };
}

export const formatTimestampShorten = (time: TimeValue) => localDate(dateOf(time));

export const DateUtils = {
  timestampToDate(value: TimeValue) {
    const time = typeof value === 'number' ? value : parseInt(value, 10);
    if (!Number.isNaN(time)) return localDate(new Date(time));
    console.warn('无效的时间戳:', value);
    return '';
  },

  formatToChineseDateTime(value?: TimeValue | null) {
    if (!value) return '';
    const date = dateOf(value);
    if (!Number.isNaN(date.getTime())) return `${chineseDate(date)} ${localTime(date)}`;
    console.warn('无效的日期字符串:', value);
    return '';
  },
};

type DateLike = Date | number;

export const differenceInMilliseconds = (a: DateLike, b: DateLike) => Math.abs(Number(a) - Number(b));
const differenceIn = (unit: number) => (a: DateLike, b: DateLike) => Math.floor(differenceInMilliseconds(a, b) / unit);
export const differenceInMinutes = differenceIn(MINUTE);
export const differenceInHours = differenceIn(HOUR);
export const differenceInDays = differenceIn(DAY);
export const differenceInWeeks = differenceIn(7 * DAY);

/** Counted on the calendar, with sign. */
export const differenceInYears = (a: DateLike, b: DateLike) => new Date(a).getFullYear() - new Date(b).getFullYear();
export const differenceInMonths = (a: DateLike, b: DateLike) =>
  differenceInYears(a, b) * 12 + new Date(a).getMonth() - new Date(b).getMonth();

/**
 * How long ago something was. Up to a month the time that has passed counts, from then on the calendar. A time that is
 * still to come, by a clock that differs, is now.
 */
export function getTimeDifference(time: TimeValue) {
  const [now, then] = [Date.now(), toldTime(time)];
  const distance = now - then;
  if (Number.isNaN(distance)) return '';
  if (distance < MINUTE) return '刚刚';
  if (distance < HOUR) return `${differenceInMinutes(now, then)}分钟前`;
  if (distance < DAY) return `${differenceInHours(now, then)}小时前`;
  if (distance < 7 * DAY) return `${differenceInDays(now, then)}天前`;
  if (distance < 30 * DAY) return `${differenceInWeeks(now, then)}周前`;
  // Thirty days may lie in one month of the calendar, and 365 in one leap year.
  if (distance < 365 * DAY) return `${Math.max(1, differenceInMonths(now, then))}个月前`;
  return `${Math.max(1, differenceInYears(now, then))}年前`;
}

export function getTimeDifferenceInMinutes(time: TimeValue) {
  const minutes = differenceInMinutes(Date.now(), toldTime(time));
  if (Number.isNaN(minutes)) return '';
  return minutes < 10 ? '刚刚' : agoInMinutes(minutes);
}

/** The same for a text that tells Beijing time. */
export function getTimeDifferenceInMinutesWithTimeStr(text?: string | null) {
  if (isEmptyStr(text)) return '';
  const time = readTime(text, 'beijing');
  if (!Number.isNaN(time)) return agoInMinutes(Math.max(0, Math.floor((Date.now() - time) / MINUTE)));
  console.warn('Invalid date string:', text);
  return '刚刚';
}

function agoInMinutes(minutes: number) {
  if (minutes < 60) return `${minutes}分钟前`;
  return minutes < 1440 ? `${Math.floor(minutes / 60)}小时前` : `${Math.floor(minutes / 1440)}天前`;
}

// Kept for later: nothing in the app uses what follows yet.

export const getTimeFormatted = () => Date.now();

export function parseDateString(text: string) {
  const time = readTime(text);
  if (Number.isNaN(time)) throw new Error(`Invalid date string: ${text}`);
  return new Date(time);
}
