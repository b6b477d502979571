/** A sheet of a tip newspaper as it has been printed for decades: a loud title, a drawing, verses, animals, numbers. */
import { getBallColor, zodiacs } from '@/lib/numbers';

import { type Chance, chance } from '../random';
import type { Newspaper } from '../seeds/newspapers';
import { REMARKS, VERSES } from '../seeds/phrases';
import { ANIMALS } from './animals';
import type { Drawing } from './drawing';
import { scene } from './scene';

const WIDTH = 600;
const HEIGHTS = [760, 800, 850, 900, 960];
const PAPERS = ['#fdf5dc', '#fffdf6', '#fdeceb', '#eef6e6', '#fff6c9', '#eaf3fb'];
const INKS = ['#c8201e', '#1d4f9f', '#157a3c', '#7a2a82', '#c25a00'];
const BALL_COLOURS: Record<string, string> = { red: '#dd2f2a', blue: '#2272d8', green: '#229a4c' };

/**
 * What a layout needs to fill the space below the title. The ink and height belong to the paper,
 * while random belongs to the single issue, so whatever a layout draws from it may differ between
 * issues.
 */
type Sheet = { paper: Newspaper; random: Chance; ink: string; height: number };

type TextStyle = { size: number; fill?: string; anchor?: 'start' | 'middle' | 'end'; bold?: boolean; sans?: boolean };

const text = (
  x: number,
  y: number,
  content: string,
  { size, fill = '#222', anchor = 'start', bold, sans }: TextStyle,
) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="${anchor}"${bold ? ' font-weight="bold"' : ''} font-family="Noto ${sans ? 'Sans' : 'Serif'} CJK SC">${content}</text>`;

/**
 * Spreading the string splits it by code points, so a rare character made of two UTF-16 units
 * stays whole. The y given is the baseline of the first letter, and each following one sits 1.12
 * sizes lower: 56 at size 50. The style is spread last and may override the centred anchor.
 */
const downwards = (x: number, y: number, content: string, style: TextStyle) =>
  [...content]
    .map((letter, index) => text(x, y + index * style.size * 1.12, letter, { anchor: 'middle', ...style }))
    .join('');

const box = (x: number, y: number, width: number, height: number, stroke: string, fill = 'none', thickness = 3) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" stroke="${stroke}" stroke-width="${thickness}"/>`;

const at = (x: number, y: number, scale: number, part: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${part}</g>`;

const NUMBERS = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));

/**
 * The number's baseline lies 0.3 radii below the centre, because SVG places text by its baseline
 * and it would otherwise sit too high. The white disc leaves a coloured rim of about a third of
 * the radius.
 */
const ball = (x: number, y: number, radius: number, number: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${BALL_COLOURS[getBallColor(number)]}"/><circle cx="${x}" cy="${y}" r="${radius * 0.68}" fill="#fff"/>` +
  text(x, y + radius * 0.3, number, { size: radius * 0.86, anchor: 'middle', bold: true, sans: true });

/**
 * The row is divided into equal cells between margins of 30, with a ball in the middle of each.
 * Seven balls get 540 / 7 = 77.1 apiece, enough for a diameter of 62; a larger count needs a
 * smaller radius, as in trend, where eight cells of 67.5 hold balls 54 wide.
 */
function balls(random: Chance, y: number, count = 7, radius = 31) {
  const gap = (WIDTH - 60) / count;
  return random
    .some(NUMBERS, count)
    .map((number, index) => ball(30 + gap * (index + 0.5), y, radius, number))
    .join('');
}

/**
 * The nested svg gives the scene its own origin and clips whatever sticks out. The frame is drawn
 * after it, so the border covers the cut edge.
 */
const framedScene = (random: Chance, x: number, y: number, width: number, height: number, ink: string) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${scene(random, width, height)}</svg>` +
  box(x, y, width, height, ink, 'none', 4);

/** The racing dog that gave the oldest papers their name, in a vest with its number. */
const hound = (number: number, vest: string) => `
  <path d="M44 58Q20 44 2 56" fill="none" stroke="#4a3a33" stroke-width="5" stroke-linecap="round"/>
  <path d="M60 70Q34 104 2 104L0 96Q26 90 40 58zM84 74Q60 112 26 118L24 110Q48 100 62 70zM168 66Q206 86 236 78L238 86Q204 100 156 80zM150 74Q186 108 216 106L217 114Q176 120 134 78z" fill="#5d4a40"/>
  <path d="M38 62Q56 38 100 44Q140 46 165 38Q180 28 190 16L186 4Q198 4 204 12Q222 18 236 28Q234 36 208 35Q196 46 186 64Q164 90 130 76Q100 66 72 76Q46 82 38 62z" fill="#6e594d"/>
  <path d="M98 43Q140 46 164 38L172 80Q150 88 126 75Q112 70 98 70z" fill="${vest}"/>
  <circle cx="136" cy="60" r="15" fill="#fff"/>${text(136, 68, String(number), { size: 23, anchor: 'middle', bold: true, sans: true })}
  <circle cx="210" cy="20" r="2.6" fill="#fff"/>`;

/** A drawing that hides the hint, and a verse beside it. */
function riddle({ random, ink, height, paper }: Sheet) {
  // The lower 190 units stay free for a remark and the row of balls, so only the picture and the
  // verses grow with the height.
  const [top, bottom] = [150, height - 190];
  const [animal, second] = random.some(zodiacs, 2) as [string, string];
  const verses = random.some(VERSES, 2);
  // The letters shrink on short sheets so that a verse fits its column: a height of 760 gives (570
  // - 150 - 20) / 8.2 = 48.8, while 850 would give 59.8 and is capped at 54.
  const size = Math.min(54, (bottom - top - 20) / 8.2);
  // Papers whose series code ends in "01" show one hound with a number from 1 to 8; the others
  // show the two animals.
  const isRace = paper.series.seriesCode.endsWith('01');
  // The first verse stands in the right-hand column, at 546, and the second at 486, since vertical
  // Chinese is read from right to left.
  return (
    framedScene(random, 24, top, 420, bottom - top, ink) +
    (isRace
      ? at(70, bottom - 200, 1.35, hound(random.between(1, 8), ink))
      : at(80, bottom - 190, 1.7, ANIMALS[animal]!)) +
    (isRace ? '' : at(290, bottom - 130, 1.1, ANIMALS[second]!)) +
    box(456, top, 120, bottom - top, ink) +
    downwards(546, top + size + 12, verses[0]!, { size, fill: ink, bold: true }) +
    downwards(486, top + size + 12, verses[1]!, { size, fill: '#222', bold: true }) +
    text(24, bottom + 44, random.pick(REMARKS), { size: 28, bold: true }) +
    balls(random, height - 88)
  );
}

/** Columns of small print around a drawing. */
function columns({ random, ink, height }: Sheet) {
  // Drawn together and shared out in threes: the articles start at 0, 3 and 6, so none repeats
  // another's entries. A further article needs three more.
  const remarks = random.some(REMARKS, 9);
  const [left, right, top, bottom] = [24, 312, 150, height - 124];
  const middle = Math.round((top + bottom) / 2);
  const article = (x: number, y: number, heading: string, from: number) => {
    // Remarks break at the full-width comma. The line height allows for six lines, which is two
    // parts for each of three remarks; more commas would run past the article's half of the page.
    const lines = remarks.slice(from, from + 3).flatMap(remark => remark.split('，'));
    // Measured on the upper half but used for the lower articles too, which works because middle
    // halves the space. At height 760 it is (393 - 150 - 54) / 6 = 31.5, giving letters of 28.4;
    // taller sheets reach the cap of 30.
    const lineHeight = (middle - top - 54) / 6;
    return (
      `<rect x="${x}" y="${y}" width="264" height="38" fill="${ink}"/>` +
      text(x + 132, y + 28, heading, { size: 25, fill: '#fff', anchor: 'middle', bold: true }) +
      lines
        .map((line, index) =>
          text(x + 6, y + 40 + lineHeight * (index + 0.8), line, { size: Math.min(30, lineHeight * 0.9) }),
        )
        .join('')
    );
  };
  return (
    article(left, top, '名家点评', 0) +
    framedScene(random, right, top, 264, middle - top - 16, ink) +
    at(right + 66, middle - 172, 1.3, ANIMALS[random.pick(zodiacs)]!) +
    article(left, middle, '走势分析', 3) +
    article(right, middle, '本期推荐', 6) +
    `<path d="M300 ${top}V${bottom - 10}" stroke="${ink}" stroke-width="2"/>` +
    balls(random, height - 66)
  );
}

/** One big sign, and below it what it is said to mean. */
function sign({ random, ink, height }: Sheet) {
  // One draw serves both uses: the first animal becomes the big sign, and the remaining six fill
  // the second row of the table.
  const [main, ...others] = random.some(zodiacs, 7) as [string, ...string[]];
  const rows = [
    ['挂牌', random.pick(NUMBERS)],
    ['六肖', others.join('')],
    ['横批', random.pick(VERSES).slice(0, 4)],
    ['门数', `${random.between(1, 5)}门`],
    ['波色', random.some(['红', '蓝', '绿'], 2).join('、')],
  ];
  // The divisor has to equal the number of rows above. They share what is left under 410 and above
  // a margin of 30: 64 each at height 760, 104 at 960.
  const [top, rowHeight] = [410, (height - 410 - 30) / 5];
  // Twelve turns of 30 degrees close the ring. Each flame is drawn about the origin, so it must
  // stay inside the group that moves the origin to the medallion's centre. Its inner tip at 88
  // disappears under the disc of radius 98.
  const flames = Array.from(
    { length: 12 },
    (_, index) => `<path d="M0 -128Q22 -106 0 -88Q-22 -106 0 -128" transform="rotate(${index * 30})" fill="${ink}"/>`,
  );
  return (
    at(
      165,
      272,
      1,
      `${flames.join('')}<circle r="98" fill="#fff"/><circle r="98" fill="${ink}" fill-opacity=".13" stroke="${ink}" stroke-width="8"/>`,
    ) +
    at(95, 200, 1.4, ANIMALS[main]!) +
    text(440, 320, main, { size: 180, fill: ink, anchor: 'middle', bold: true }) +
    box(24, top, 552, rowHeight * 5, ink) +
    rows
      .map(([name, meaning], index) => {
        const y = top + rowHeight * index;
        // The first row has no line of its own, because the upper edge of the box already lies
        // there.
        const line = index ? `<path d="M24 ${y}H576" stroke="${ink}" stroke-width="2"/>` : '';
        const base = y + rowHeight / 2 + 15;
        return (
          line +
          text(95, base, name!, { size: 40, fill: ink, anchor: 'middle', bold: true }) +
          text(375, base, meaning!, { size: 44, anchor: 'middle', bold: true })
        );
      })
      .join('') +
    `<path d="M166 ${top}V${top + rowHeight * 5}" stroke="${ink}" stroke-width="2"/>`
  );
}

/** All twelve animals; the chosen ones carry a red ring. */
function zodiac({ random, ink, height }: Sheet) {
  const chosen = random.some(zodiacs, 4);
  // Four cells of 138 fill the 552 between the side margins, and three rows share the height that
  // remains once 90 is kept for the verse.
  const [top, cellWidth, cellHeight] = [150, 138, (height - 150 - 90) / 3];
  const cells = zodiacs.map((animal, index) => {
    // Cells fill row by row: index 5 falls in column 1 of row 1, so its x is 24 + 138 = 162.
    const [x, y] = [24 + (index % 4) * cellWidth, top + Math.floor(index / 4) * cellHeight];
    const ring = chosen.includes(animal)
      ? `<circle cx="${x + 69}" cy="${y + cellHeight / 2 - 16}" r="62" fill="none" stroke="#e0211d" stroke-width="6"/>`
      : '';
    return (
      box(x, y, cellWidth, cellHeight, ink, index % 2 ? '#ffffff88' : 'none', 2) +
      at(x + 19, y + cellHeight / 2 - 68, 1, ANIMALS[animal]!) +
      ring +
      text(x + 69, y + cellHeight - 16, `${animal} ${random.pick(NUMBERS)}`, { size: 30, anchor: 'middle', bold: true })
    );
  });
  return (
    cells.join('') + text(300, height - 38, random.pick(VERSES), { size: 44, fill: ink, anchor: 'middle', bold: true })
  );
}

/** The last draws on squared paper, joined by a line. */
function trend({ random, ink, height }: Sheet) {
  const [top, bottom, rows] = [200, height - 150, 10];
  const rowHeight = (bottom - top) / rows;
  // Each point keeps its column and the y of its row's middle. They are drawn once, since the
  // joining line and the balls must both use the same places.
  const points = Array.from(
    { length: rows },
    (_, row) => [random.between(0, 9), top + (row + 0.5) * rowHeight] as const,
  );
  // Gives the middle of a column, not its left edge: column 0 lies at 120 and column 9 at 552. The
  // ten columns of 48 start at 96, leaving room for the row labels.
  const x = (column: number) => 96 + (column + 0.5) * 48;
  // Ten rows and ten columns need eleven lines each way. The vertical ones begin 46 higher to
  // enclose the column headings.
  const grid = [
    ...Array.from({ length: rows + 1 }, (_, row) => `M24 ${top + row * rowHeight}H576`),
    ...Array.from({ length: 11 }, (_, column) => `M${96 + column * 48} ${top - 46}V${bottom}`),
  ];
  return (
    `<path d="${grid.join('')}" stroke="${ink}" opacity=".45" stroke-width="1.5"/>` +
    Array.from({ length: 10 }, (_, column) =>
      text(x(column), top - 12, String(column), { size: 30, fill: ink, anchor: 'middle', bold: true, sans: true }),
    ).join('') +
    `<path d="M${points.map(([column, y]) => `${x(column)} ${y}`).join('L')}" fill="none" stroke="${ink}" stroke-width="5"/>` +
    points
      .map(([column, y], row) => {
        const number = NUMBERS[column + 10 * random.between(0, 3)] ?? '49';
        // Labels count down from -10 at the top to -1 at the bottom. A radius of at most 0.46 row
        // heights keeps neighbouring balls apart even in the same column: 18.9 for rows of 41, and
        // never above 23.
        return (
          text(60, y + 9, `-${rows - row}`, { size: 26, anchor: 'middle', sans: true }) +
          ball(x(column), y, Math.min(23, rowHeight * 0.46), number)
        );
      })
      .join('') +
    text(24, bottom + 42, random.pick(REMARKS), { size: 28, bold: true }) +
    balls(random, height - 52, 8, 27)
  );
}

/**
 * The keys are what a paper's layout may name, and they come from the function names, so renaming
 * a function changes its key as well.
 */
const LAYOUTS = { riddle, columns, sign, zodiac, trend };

/** One issue of a paper. The paper keeps its looks; what stands in it changes. */
export function newspaperSheet(paper: Newspaper, issue: number): Drawing {
  // Seeded by the paper alone, whereas the sheet's generator also takes the issue. The looks are
  // drawn in a fixed order, so an extra pick placed before the others would give existing papers a
  // different appearance.
  const looks = chance(paper.code);
  const [height, background, ink] = [looks.pick(HEIGHTS), looks.pick(PAPERS), looks.pick(INKS)];
  const sheet: Sheet = { paper, random: chance(`${paper.code} ${issue}`), ink, height };
  const upsideDown = looks.happens(0.5);
  const [titleInk, ground] = upsideDown ? ['#fff', ink] : [ink, 'none'];
  // The ground and border come first, then the title band, then the layout's content. Title sizes
  // keep names to one width: five letters at 72 and six at 60 both take about 360, centred on 208,
  // clear of the year on the right.
  const svg =
    `<path d="M0 0H${WIDTH}V${height}H0z" fill="${background}"/>` +
    box(10, 10, WIDTH - 20, height - 20, ink, 'none', 4) +
    `<rect x="24" y="24" width="552" height="108" fill="${ground}"/>` +
    text(208, 102, paper.name, {
      size: paper.name.length > 5 ? 60 : 72,
      fill: titleInk,
      anchor: 'middle',
      bold: true,
    }) +
    // The app says which issue it is, in a badge for which the corner above stays free.
    text(488, 122, `${String(issue).slice(0, 4)}年`, {
      size: 38,
      fill: upsideDown ? '#fff' : '#d5201d',
      anchor: 'middle',
      bold: true,
      sans: true,
    }) +
    LAYOUTS[paper.layout](sheet);
  // Papers that are not colourful are still composed in colour; the flag has the whole picture
  // turned grey when it is rendered.
  return { width: WIDTH, height, svg, grey: !paper.colourful };
}
