/** Turns HTML, counts and codes from the services into the texts that the app shows. */

const CLOSING_BLOCKS = /<\/(p|div|li|h[1-6]|section|article|header|footer)>/gi;
/** Among them the marks that word processors leave. What has no end goes on to that of the text, as in a browser. */
const UNSEEN = /<(style|script|title)\b.*?(?:<\/\1\s*>|$)|<!--.*?(?:-->|$)|<\/?[a-z]+:[a-z]+\b[^<>]*>/gis;
/** What editors write by name; most characters come as they are, or by number. */
const ENTITIES = new Map(
  Object.entries({
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: ' ',
    ensp: ' ',
    emsp: ' ',
    ldquo: '“',
    rdquo: '”',
    lsquo: '‘',
    rsquo: '’',
    hellip: '…',
    mdash: '—',
    ndash: '–',
    middot: '·',
    bull: '•',
    times: '×',
    yen: '¥',
    copy: '©',
    reg: '®',
    trade: '™',
    deg: '°',
    laquo: '«',
    raquo: '»',
    larr: '←',
    uarr: '↑',
    rarr: '→',
    darr: '↓',
    spades: '♠',
    clubs: '♣',
    hearts: '♥',
    diams: '♦',
  }),
);

/** HTML without what no page shows: pasted texts bring their styles along. */
export const shownHtml = (html: string) => html.replace(UNSEEN, '');

const withLines = (html: string) =>
  shownHtml(html)
    .replace(CLOSING_BLOCKS, '\n')
    .replace(/<br\s*\/?>/gi, '\n');

/** HTML as plain text, with a line for each block. */
export const stripTags = (value: unknown) =>
  typeof value === 'string' ? decodeEntities(withLines(value).replace(/<[^<>]*>/g, '')).trim() : '';

/** An escaped entity is decoded too. */
export const decodeEntities = (text: string) =>
  text
    .replace(/&amp;/g, '&')
    .replace(/&#x([\da-f]{1,5});/gi, (_, code: string) => characterOf(parseInt(code, 16)))
    .replace(/&#(\d{1,6});/g, (_, code: string) => characterOf(Number(code)))
    .replace(/&([a-z]+);/g, (entity, name: string) => ENTITIES.get(name) ?? entity);

const NO_BREAK_SPACE = 160;
const characterOf = (code: number) => (code === NO_BREAK_SPACE ? ' ' : String.fromCodePoint(code));

/** A title or a name in one line of plain words, however it was written. Only what can be a tag is taken for one. */
export const plainLine = (text: string) =>
  decodeEntities(withLines(text).replace(/<\/?[a-z][^<>]*>/gi, ''))
    .replace(/\s+/g, ' ')
    .trim();

export const filterHTMLTag = stripTags;

export const containsHtml = (value: unknown) => typeof value === 'string' && /<[^<>]+>/.test(value);

const LARGE_COUNTS: [number, string][] = [
  [1_000_000, 'M'],
  [10_000, 'W'],
  [1_000, 'K'],
];

/** A count in few characters, always rounded down. */
export function digitalConversion(count: unknown) {
  const value = Number(count ?? 0);
  if (Number.isNaN(value)) return '0';
  const [unit, letter] = LARGE_COUNTS.find(([size]) => value >= size) ?? [];
  // Whole tenths first: 1.1 times 10 is a little more than 11.
  return unit ? `${Math.floor(value / (unit / 10)) / 10}${letter}` : String(value);
}

export function formatNumberWithCommas(value: unknown) {
  if (typeof value !== 'number' && typeof value !== 'string') return '';
  const [whole = '', fraction] = String(value).split('.');
  return whole.replace(/(\d)(?=(\d{3})+$)/g, '$1,') + (fraction ? `.${fraction}` : '');
}

/** The last digits of an issue number: three, or four in Singapore. */
export function getShortIssue(issue: number | string | null | undefined, lotteryType?: string | null) {
  const digits = lotteryType === 'sg6' ? 4 : 3;
  return String(issue ?? '')
    .slice(-digits)
    .padStart(digits, '0');
}

/** "第088期" */
export const shortIssueText = (issue: Parameters<typeof getShortIssue>[0], lotteryType?: string | null) =>
  `第${getShortIssue(issue, lotteryType)}期`;

/** The same digits where the number alone tells the lottery: only Singapore's has four, the day, behind the year. */
export const shortIssueOf = (issue: number | string = '') =>
  getShortIssue(issue, [4, 8].includes(String(issue).length) ? 'sg6' : undefined);

const ISSUE = /^(\d{4})?(\d+)$/;

/** Whether two numbers mean one issue. Either may lack the year in front, and the zeros behind it. */
export function isSameIssue(issue: number | string = '', other: number | string = '') {
  const [, year, place] = ISSUE.exec(String(issue)) ?? [];
  const [, otherYear, otherPlace] = ISSUE.exec(String(other)) ?? [];
  return Number(place) === Number(otherPlace) && (!year || !otherYear || year === otherYear);
}

const PLAY_WORDS: Record<string, string> = {
  特码: '8',
  杀肖: '猪',
  杀特尾: '特',
  一肖: '肖',
  杀特肖: '肖',
  一尾: '尾',
  杀尾: '尾',
  杀一头: '头',
  杀一合: '合',
  不中: '不中',
  家禽野兽: '野兽',
  稳禁一段: '一段',
  合数单双: '单双',
  天地生肖: '天地',
  左右生肖: '左右',
  三行中特: '三行',
};

/** The word on the ball of a prediction's play type. */
export function getPlayCodeBallWord(name?: string | null) {
  if (!name?.trim()) return '';
  return /^[123]\d*/.exec(name)?.[0] ?? PLAY_WORDS[name] ?? name.charAt(0);
}

/** Where a text of flags holds a "1", counted from 0. */
export const getIndexesOfOnes = (text: unknown) =>
  typeof text === 'string' ? [...text].flatMap((flag, index) => (flag === '1' ? [index] : [])) : [];

/**
 * Whether a list has an id. Some services send lists as texts: with separators they are compared entry by entry, so that
 * 1 is not found in "12,3"; a text of digits alone is searched.
 */
export function holds(list: unknown, id: string | number | null | undefined) {
  if (list == null || id == null || id === '') return false;
  const entries = Array.isArray(list) ? list.map(String) : String(list).split(/[^\p{L}\p{N}]+/u);
  const [only = ''] = entries;
  if (!Array.isArray(list) && entries.length === 1 && /^\d+$/.test(only)) return only.includes(String(id));
  return entries.includes(String(id));
}

/** Missing, false, 0, empty, or a text of spaces. */
export function isEmptyStr(value: unknown) {
  return !value || (typeof value === 'string' && value.trim() === '');
}

export function isEmptyObject(value: unknown) {
  return !value || Object.keys(value).length === 0;
}

/** -1 when `a` is older than `b`, 1 when it is newer, else 0. */
export function compareVersions(a?: string | null, b?: string | null) {
  const partsOf = (version?: string | null) => (version?.trim() || '0.0.0').split('.').map(Number);
  const [first, second] = [partsOf(a), partsOf(b)];
  for (let place = 0; place < Math.max(first.length, second.length); place++) {
    const [x, y] = [first[place] ?? 0, second[place] ?? 0];
    if (x < y) return -1;
    if (x > y) return 1;
  }
  return 0;
}

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** So many letters and digits, each by chance. */
export const randomString = (length: number) =>
  Array.from({ length }, () => LETTERS_AND_DIGITS[Math.floor(Math.random() * LETTERS_AND_DIGITS.length)]).join('');

// Kept for later: nothing in the app uses what follows yet.

/** An issue number's last three digits. */
export function formatLastThree(value: unknown) {
  if (typeof value !== 'string' && typeof value !== 'number') return '';
  const text = String(value).trim();
  return text && text.padStart(3, '0').slice(-3);
}
