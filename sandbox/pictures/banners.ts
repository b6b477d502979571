/** What sites and adverts look like: logos, wide banners, covers of replays. */
import { lotteries } from '../draws';
import { type Chance, chance } from '../random';
import { ANIMALS } from './animals';
import type { Drawing } from './drawing';
import { scene } from './scene';

const PAIRS = [
  ['#ff8a3d', '#e2364f'],
  ['#35c98b', '#0b8f6a'],
  ['#4aa8ff', '#2b56d8'],
  ['#b06bf3', '#6a35c9'],
  ['#ffc83d', '#f0761f'],
  ['#f2648f', '#b3246b'],
] as const;

const bold = (x: number, y: number, size: number, content: string, fill = '#fff', anchor = 'start') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="bold" fill="${fill}" text-anchor="${anchor}" font-family="Noto Sans CJK SC">${content}</text>`;

/**
 * With x2 and y2 at 1 the colours run from the upper left corner to the lower right one of the
 * shape being filled. The id has to match the url(#…) of that shape.
 */
const gradient = (id: string, [from, to]: readonly [string, string]) =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/**
 * Each sign fills a square of 100, which logo relies on to centre it. Signs receive the generator
 * because the last two entries draw an animal from it; that entry stands in the list twice, so two
 * of the ten slots lead to an animal.
 */
const SYMBOLS: ((random: Chance) => string)[] = [
  // Star, clover, wave, crown, diamond, lantern, mountains, lightning.
  () => `<path d="M50 16L60 39L85 41L66 57L72 82L50 68L28 82L34 57L15 41L40 39z" fill="#fff"/>`,
  () =>
    [0, 90, 180, 270]
      .map(
        turn =>
          `<path d="M50 48Q36 38 37 26Q43 15 50 23Q57 15 63 26Q64 38 50 48" transform="rotate(${turn} 50 50)" fill="#fff"/>`,
      )
      .join(''),
  () =>
    `<path d="M12 58Q26 30 44 46T88 34V48Q70 76 50 62T12 72z" fill="#fff"/><circle cx="66" cy="26" r="9" fill="#fff"/>`,
  () => `<path d="M18 74L14 32L34 48L50 22L66 48L86 32L82 74z" fill="#fff"/><path d="M20 80H80V87H20z" fill="#fff"/>`,
  () =>
    `<path d="M30 24H70L88 46L50 86L12 46z" fill="#fff"/><path d="M12 46H88M36 46L50 86L64 46L50 24z" fill="none" stroke="#0003" stroke-width="3"/>`,
  () =>
    `<ellipse cx="50" cy="48" rx="32" ry="24" fill="#fff"/><path d="M40 20H60V28H40zM40 68H60V76H40zM50 76V90M43 76V86M57 76V86" fill="#fff" stroke="#fff" stroke-width="4"/><path d="M38 26Q30 48 38 70M62 26Q70 48 62 70" fill="none" stroke="#0003" stroke-width="3"/>`,
  () => `<path d="M8 78L36 30L52 56L64 38L92 78z" fill="#fff"/><circle cx="72" cy="24" r="9" fill="#fff"/>`,
  () => `<path d="M56 10L24 56H46L40 90L76 40H53z" fill="#fff"/>`,
  random => `<g transform="translate(13 14) scale(.74)">${random.pick(Object.values(ANIMALS))}</g>`,
  random => `<g transform="translate(13 14) scale(.74)">${random.pick(Object.values(ANIMALS))}</g>`,
];

/**
 * Logos are composed 100 units high and enlarged at the end. The factor must appear both in the
 * group's transform and in the returned size, or the sign would be cropped or leave an empty
 * margin; the default logo comes out as 300 by 300.
 */
const LOGO_SCALE = 3;

/** A sign on a coloured ground, a square of 100 or wider. */
export function logo(name: string, width = 100): Drawing {
  const random = chance(`logo ${name}`);
  // The sign keeps its size while the ground widens: at width 420 it is moved by (420 - 100) / 2 =
  // 160 and covers 160 to 260. The pale circle hangs on the right edge instead.
  const svg = `${gradient('ground', random.pick(PAIRS))}<g transform="scale(${LOGO_SCALE})">
    <path d="M0 0H${width}V100H0z" fill="url(#ground)"/><circle cx="${width - 16}" cy="14" r="34" fill="#fff" opacity=".13"/>
    <g transform="translate(${(width - 100) / 2} 0)">${random.pick(SYMBOLS)(random)}</g></g>`;
  return { width: width * LOGO_SCALE, height: 100 * LOGO_SCALE, svg };
}

const SLOGANS = [
  ['开奖快人一步', '高清直播 · 逐球播报'],
  ['高手云集 等你来战', '每日榜单 · 积分奖励'],
  ['海量图纸 一搜即得', '三十年老图 免费看'],
  ['邀请好友 共享积分', '人人有份 · 多邀多得'],
  ['新人七天签到礼', '连续签到 · 星币翻倍'],
  ['聊天室热聊中', '边看开奖边聊天'],
] as const;

/**
 * Everything scales with the radius: for r = 25 the ring lies at 18.5 with a stroke of 2.5, and
 * the diamond reaches 8 sideways and 10.5 up and down.
 */
const coin = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#ffd34d"/><circle cx="${x}" cy="${y}" r="${r * 0.74}" fill="none" stroke="#e89b17" stroke-width="${r * 0.1}"/><path d="M${x - r * 0.32} ${y}L${x} ${y - r * 0.42}L${x + r * 0.32} ${y}L${x} ${y + r * 0.42}z" fill="#e89b17"/>`;

const SHAPES = { wide: [750, 280], flat: [710, 169], square: [360, 370] } as const;

/** An advert: as wide as the window, flat like the card of an activity, or nearly square, between the newspapers. */
export function advert(name: string, shape: keyof typeof SHAPES): Drawing {
  const square = shape === 'square';
  const flat = shape === 'flat';
  const random = chance(`advert ${name}`);
  // Only digits at the very end count, and a name without them gives 0. Slogans and colour pairs
  // both number six, so the same remainder picks both and a slogan keeps its colours: 8 gives
  // index 2 in either list.
  const number = Number(name.match(/\d+$/)?.[0] ?? 0);
  const [title, subtitle] = SLOGANS[number % SLOGANS.length]!;
  const [first, second] = random.some(Object.values(ANIMALS), 2) as [string, string];
  const [width, height] = SHAPES[shape];
  // The corner and scale of the first animal, from which the coins and the second animal take
  // their places too. These values fit the dimensions in SHAPES and have to change along with
  // them.
  const [x, y, size] = square ? [70, 150, 1.55] : flat ? [500, 24, 1.1] : [492, 62, 1.7];
  // Later parts cover earlier ones, so the writing comes last. A flat advert lowers the second
  // animal by 74 instead of 92: at scale 0.66 it then ends at 24 + 74 + 66 = 164, within the
  // height of 169, where 92 would push it to 182 and cut it off.
  const svg = `
    ${gradient('ground', PAIRS[number % PAIRS.length]!)}<path d="M0 0H${width}V${height}H0z" fill="url(#ground)"/>
    <g fill="#fff" opacity=".12"><circle cx="${width - 90}" cy="50" r="140"/><circle cx="${width / 2}" cy="${height}" r="90"/><path d="M0 ${height - 60}Q140 ${height - 130} 300 ${height - 40}T750 ${height - 80}V${height}H0z"/></g>
    ${coin(x - 30, square ? y + 24 : y - 20, 20)}${coin(x + 200, y + 4, 25)}${coin(x - 36, y + 150, 14)}
    <g transform="translate(${x} ${y}) scale(${size})">${first}</g><g transform="translate(${x + 130} ${y + (flat ? 74 : 92)}) scale(${size * 0.6})">${second}</g>
    ${square ? bold(26, 76, title.length > 8 ? 32 : 38, title) + bold(28, 116, 21, subtitle, '#fff7e0') : bold(42, flat ? 84 : 136, flat ? 42 : 48, title) + bold(44, flat ? 130 : 192, 27, subtitle, '#fff7e0')}`;
  return { width, height, svg };
}

/** The still picture of a recorded draw, "a6-356". */
export function replayCover(name: string): Drawing {
  const [code, issue = ''] = name.split('-');
  // A code that no lottery has leaves this undefined, and the title falls back to a general one.
  const lottery = lotteries.find(({ gameTypeCode }) => gameTypeCode === code);
  // The dark veil lies between scene and writing so that the pale letters stay readable on
  // whatever landscape the name yields.
  const svg = `
    ${scene(chance(name), 640, 360)}<path d="M0 0H640V360H0z" fill="#0b1f17" opacity=".35"/>
    ${bold(320, 150, 54, lottery?.gameTypeLongName ?? '开奖回放', '#fff', 'middle')}
    ${bold(320, 214, 38, `第${issue}期 开奖回放`, '#ffe08a', 'middle')}
    <circle cx="320" cy="284" r="34" fill="#fff" opacity=".9"/><path d="M309 266L340 284L309 302z" fill="#34c759"/>`;
  return { width: 640, height: 360, svg };
}
