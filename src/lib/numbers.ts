/** What people read into a drawn number: its colour, and by the lunar year of the draw its animal and its element. */
import { zodiacs } from './constants/draws';
import type { BallColor, DrawBall, NumInfoEntry } from './records';
import { beijingDate, drawTime, getBeijingTime } from './times';

export { zodiacs };

const BALL_COLOR_WAVE: Record<Exclude<BallColor, 'black'>, string> = {
  red: '01 02 07 08 12 13 18 19 23 24 29 30 34 35 40 45 46',
  blue: '03 04 09 10 14 15 20 25 26 31 36 37 41 42 47 48',
  green: '05 06 11 16 17 21 22 27 28 32 33 38 39 43 44 49',
};

/** The elements of the years from 1984 on; after thirty of them they start again. */
const FIVE_ELEMENT_CYCLE = '金金火火木木土土金金火火水水土土金金木木水水土土火火木木水水';

const FIVE_ELEMENT_LETTERS: Record<string, string> = { 金: 'j', 木: 'm', 水: 's', 火: 'h', 土: 't' };

/** When the lunar years from 1900 to 2100 begin: days after 20 January, one digit in base 36 for each year. */
const NEW_YEARS =
  'buj9rf5od2lath6pe3mcvj8rg4od3lash6pf4mbuj7qg5od2l9sh7pe4nbtj8qg5od1kash7qe3mbti8rg5odvk9sh7qf3lbui8rg4nc2k9ti6pe3lbuj8rg5nc2l9sh6oe3mbuj8qf4nc2lash6pd3mcuj8qf4nd1k9sg6pe3mbui7qg4nd2k9sh6pe4lati7qg5nc1k';

/** Stands in place of a number that has not been drawn yet. */
export const UNDRAWN = '--';

type DateValue = Date | number | string;

/** The lunar year of a date, or of a time in Beijing; it changes at the lunar new year, not in January. */
export function lunarYearOf(date: DateValue = getBeijingTime()) {
  const day = date instanceof Date ? date : beijingDate(drawTime(date));
  const year = day.getFullYear();
  const newYear = new Date(year, 0, 20 + parseInt(NEW_YEARS[year - 1900] ?? 'f', 36));
  return day < newYear ? year - 1 : year;
}

const remainder = (value: number, by: number) => ((value % by) + by) % by;

export const getYearPet = (lunarYear: number) => zodiacs[remainder(lunarYear - 1900, 12)] ?? '';

/** 1 is the year's own animal; from there the numbers walk the cycle backwards. */
export const getNumberPet = (value: string, lunarYear: number) => ({
  value,
  pet: getYearPet(lunarYear - (Number(value) - 1)),
});

export const getWuhang = (value: string, lunarYear: number) => ({
  value,
  ws: FIVE_ELEMENT_CYCLE[remainder(lunarYear - 1983 - Number(value), 30)] ?? '',
});

export function getBallColor(value: string): BallColor {
  const colors = Object.keys(BALL_COLOR_WAVE) as (keyof typeof BALL_COLOR_WAVE)[];
  return colors.find(color => BALL_COLOR_WAVE[color].split(' ').includes(value)) ?? 'red';
}

type NumberValue = number | string;

const digitSum = (value: NumberValue) => [...String(value)].reduce((sum, digit) => sum + Number(digit), 0);
// Without all numbers there is no total: an empty text must not count as 0.
const total = (values: NumberValue[] = []) =>
  values.reduce<number>((sum, value) => sum + (value === '' ? NaN : Number(value)), 0);

export const getParity = (value: NumberValue) => (Number(value) % 2 === 1 ? '单' : '双');
export const getCombinedParity = (value: NumberValue) => (digitSum(value) % 2 === 1 ? '合单' : '合双');
export const getSize = (value: NumberValue) => (Number(value) >= 25 ? '大' : '小');
export const getTailSize = (value: NumberValue) => (Number(value) % 10 >= 5 ? '尾大' : '尾小');
export const getTotalParity = (values?: NumberValue[]) => getParity(total(values));
export const getTotalSize = (values?: NumberValue[]) => (total(values) >= 175 ? '大' : '小');

/** The balls of a draw, in drawn order; what is no number becomes "--". */
export function getBallNumberData(values: NumberValue[] = [], date?: DateValue) {
  const lunarYear = lunarYearOf(date);
  return {
    openCode: values.map(value => ballOf(String(value), lunarYear)),
    totalParity: getTotalParity(values),
    totalSize: getTotalSize(values),
  };
}

function ballOf(text: string, lunarYear: number): DrawBall {
  const isNumber = /^\d+$/.test(text);
  const value = isNumber ? text.padStart(2, '0') : UNDRAWN;
  return {
    value,
    pet: isNumber ? getNumberPet(value, lunarYear).pet : '',
    ws: isNumber ? getWuhang(value, lunarYear).ws : '',
    color: isNumber ? getBallColor(value) : 'black',
    parity: getParity(value),
    combinedParity: getCombinedParity(value),
    size: getSize(value),
    tailSize: getTailSize(value),
  };
}

// Kept for later: nothing in the app uses what follows yet.

/** The short form, from numbers that are joined by ",". */
export function openCodeStrToNumInfo(text?: string, date?: DateValue): NumInfoEntry[] {
  const values = (text ?? '').split(',').filter(Boolean);
  return getBallNumberData(values, date).openCode.map(({ value, pet, ws, color }) => ({
    num: value,
    shengxiao: pet,
    fiveElements: FIVE_ELEMENT_LETTERS[ws] ?? ws,
    color,
  }));
}
