/** Heads of animals, each inside a square of 100, looking at the reader. */

const INK = '#3b3036';
/**
 * The centres lie equally far from the middle line: the default 15 puts them at 35 and 65. Two
 * positions are mapped instead of mirroring one eye with both, because a mirror would flip the
 * highlight, and it has to sit to the right in either eye as if lit from one side. The highlight
 * gets a third of the radius, 1.5 for the default 4.5, but its offset is fixed and does not grow
 * with the eye.
 */
const eyes = (x = 15, y = 48, size = 4.5) =>
  [50 - x, 50 + x]
    .map(
      cx =>
        `<circle cx="${cx}" cy="${y}" r="${size}" fill="${INK}"/><circle cx="${cx + 1.5}" cy="${y - 1.6}" r="${size / 3}" fill="#fff"/>`,
    )
    .join('');
/**
 * Only the height can be chosen; 26 and 74 mirror each other about 50 and do not follow the radius
 * given to head. The ellipses are half transparent and tint what is already painted, so they must
 * come after the head in the string: an opaque head drawn later would hide them.
 */
const blush = (y = 60) =>
  [26, 74].map(x => `<ellipse cx="${x}" cy="${y}" rx="6" ry="4" fill="#ff8f8f" opacity=".55"/>`).join('');
/**
 * Two equal arcs meet at x = 50, at the same height y as the outer ends. With the default width of
 * 7 the mouth runs from 43 to 57; the control points lie 5.6 below y, and a quadratic curve
 * reaches half of that, so each arc sags by 2.8.
 */
const smile = (y = 66, width = 7) =>
  `<path d="M${50 - width} ${y}q${width / 2} ${width * 0.8} ${width} 0q${width / 2} ${width * 0.8} ${width} 0" fill="none" stroke="${INK}" stroke-width="2.4" stroke-linecap="round"/>`;
/**
 * Here y is the flat upper edge, not the centre. The outline runs from 45 to 55, and its tip lies
 * 6 lower at x = 50; the "t" command mirrors the previous control point, which makes the left half
 * match the right. By default the nose ends at 64, two units above where smile starts.
 */
const nose = (y = 58, fill = INK) => `<path d="M45 ${y}h10q0 6-5 6t-5-6z" fill="${fill}"/>`;
/**
 * The head stays centred on x = 50; by default it covers 16 to 84 across and 25 to 87 down. SVG
 * paints in the order of the string, so whatever is joined before the head is partly hidden by it,
 * as most ears are, and whatever comes after lies on top, like the hanging ears of 狗.
 */
const head = (fill: string, rx = 34, ry = 31, y = 56) =>
  `<ellipse cx="50" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
/** Draws a part on the left, and its mirror image on the right. */
const both = (part: string) => `${part}<g transform="matrix(-1 0 0 1 100 0)">${part}</g>`;
/**
 * Coordinates are absolute within the square. Inside both, a circle at x gets a twin at 100 - x,
 * so the ear at 24 reappears at 76. For an ear with an inner colour the larger circle has to come
 * first, or it would cover the smaller one.
 */
const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
/**
 * For filled areas without an outline. Since both mirrors with a transform and never rewrites the
 * path, d may mix absolute and relative commands freely.
 */
const shape = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * The fill has to be "none": SVG fills paths with black by default, which would turn a curved
 * mouth into a solid patch. One d may hold several strokes, each begun by its own M, as the
 * whiskers do. The round caps reach half the width beyond both ends.
 */
const line = (d: string, stroke: string, width = 3) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round"/>`;

/** The twelve of the zodiac, and a few more. */
export const ANIMALS: Record<string, string> = {
  鼠:
    both(circle(24, 28, 17, '#9aa3b5') + circle(24, 28, 10, '#f6bfc4')) +
    head('#b3bccb') +
    eyes() +
    blush() +
    nose(60, '#e77f8c') +
    smile(68) +
    both(line('M30 62L14 59M30 67L15 70', '#7d8698', 1.6)),
  牛:
    both(shape('M30 32Q14 32 11 12Q24 20 40 24z', '#f2dfb8') + shape('M22 42Q6 36 6 50Q14 58 26 52z', '#8f5a3c')) +
    head('#a86b48') +
    `<ellipse cx="50" cy="71" rx="25" ry="16" fill="#f3cfae"/>` +
    eyes(17, 49) +
    both(circle(42, 69, 3, '#8f5a3c')) +
    smile(76, 6) +
    shape('M42 27Q50 18 58 27L54 38H46z', '#7c4a2f'),
  虎:
    both(circle(23, 30, 12, '#f39a2d') + circle(23, 30, 6, '#fff3df')) +
    head('#f9ab3f') +
    `<ellipse cx="50" cy="70" rx="17" ry="13" fill="#fff3df"/>` +
    eyes(17, 50) +
    nose(61, '#d9606a') +
    smile(69) +
    line('M41 31H59M50 31V43M43 37H57', INK, 3) +
    both(line('M18 52L28 54M18 62L27 61', INK, 3)),
  兔:
    both(
      `<ellipse cx="34" cy="22" rx="10" ry="24" fill="#fbf6f4" transform="rotate(-8 34 22)"/><ellipse cx="34" cy="24" rx="5" ry="17" fill="#f9bfc8" transform="rotate(-8 34 24)"/>`,
    ) +
    head('#fffaf8', 32, 28, 62) +
    eyes(14, 56) +
    blush(67) +
    nose(64, '#ee8695') +
    smile(72, 6),
  龙:
    both(line('M36 32Q30 22 32 8M33 20L22 14', '#e8b64c', 5) + shape('M20 46Q4 38 8 58Q16 66 24 60z', '#e8604c')) +
    head('#3fb573', 32, 31) +
    `<ellipse cx="50" cy="70" rx="22" ry="14" fill="#8fdca6"/>` +
    eyes(16, 48, 5) +
    both(circle(43, 66, 2.4, '#23784a') + line('M32 72Q16 74 14 88', '#e8b64c', 3)) +
    smile(75, 7) +
    shape('M38 30L44 22L50 30L56 22L62 30L50 37z', '#e8604c'),
  蛇:
    shape('M50 18Q84 18 82 52Q80 84 50 88Q20 84 18 52Q16 18 50 18z', '#7cc24a') +
    shape('M50 24L60 34L50 44L40 34z', '#4f9a2b') +
    both(shape('M28 38L36 44L28 52L22 45z', '#4f9a2b')) +
    eyes(18, 57, 5) +
    both(circle(46, 70, 1.6, INK)) +
    line('M36 76Q50 84 64 76', INK, 2.4) +
    line('M50 81V92M50 92L45 97M50 92L55 97', '#e2444e', 2.6),
  马:
    both(shape('M32 30Q26 12 36 8Q44 16 44 28z', '#b97a4b')) +
    shape('M50 20Q80 22 76 50Q72 70 66 86Q50 96 34 86Q28 70 24 50Q20 22 50 20z', '#c98a57') +
    `<ellipse cx="50" cy="79" rx="18" ry="13" fill="#f0d0ae"/>` +
    shape('M40 8Q62 4 60 26Q58 42 50 46Q38 34 40 8z', '#6b3f25') +
    eyes(18, 50) +
    both(circle(44, 76, 2.4, '#8d5a35')) +
    smile(83, 5),
  羊:
    [
      [28, 34, 13],
      [41, 25, 14],
      [59, 25, 14],
      [72, 34, 13],
      [22, 48, 10],
      [78, 48, 10],
    ]
      .map(([x, y, r]) => circle(x!, y!, r!, '#fffdf6'))
      .join('') +
    both(line('M27 44Q8 38 10 54Q14 66 23 58', '#d2a866', 7)) +
    head('#f6dcc2', 25, 28, 60) +
    eyes(12, 56) +
    blush(66) +
    nose(66, '#c98f77') +
    smile(74, 5),
  猴:
    both(circle(17, 54, 12, '#8a5b3c') + circle(17, 54, 7, '#f3cba5')) +
    head('#9a6745') +
    shape('M50 40Q58 30 69 38Q78 48 69 60Q74 78 50 80Q26 78 31 60Q22 48 31 38Q42 30 50 40z', '#f7d6b4') +
    eyes(12, 51) +
    blush(62) +
    both(circle(47, 60, 1.5, '#8a5b3c')) +
    smile(67),
  鸡:
    shape('M38 30Q32 14 42 16Q44 4 52 13Q62 6 61 18Q70 18 62 30z', '#e5483f') +
    head('#fff8ea') +
    eyes(17, 50) +
    blush(61) +
    shape('M38 58Q50 50 62 58Q56 70 50 71Q44 70 38 58z', '#f7a928') +
    line('M40 60Q50 64 60 60', '#cf7c12', 2) +
    shape('M45 71Q40 86 50 85Q60 86 55 71z', '#e5483f'),
  狗:
    head('#e9b872') +
    both(shape('M30 28Q8 22 9 50Q11 66 23 62Q28 44 36 32z', '#9c6635')) +
    `<ellipse cx="50" cy="69" rx="17" ry="14" fill="#fff4e2"/>` +
    eyes(15, 50) +
    nose(60) +
    smile(69) +
    shape('M46 74h8v7q-4 5-8 0z', '#ef7b86'),
  猪:
    both(shape('M34 32Q16 10 14 34Q16 46 26 44z', '#f08ea0')) +
    head('#f9b4bf') +
    eyes(18, 48) +
    blush(60) +
    `<ellipse cx="50" cy="63" rx="14" ry="10" fill="#f08ea0"/>` +
    both(`<ellipse cx="45" cy="63" rx="2.4" ry="3.6" fill="#b9566a"/>`) +
    line('M43 78Q50 83 57 78', INK, 2.4),
  猫:
    both(shape('M22 46Q18 16 24 14Q36 18 44 30z', '#6f7785') + shape('M25 36Q23 22 26 21Q33 25 37 30z', '#f3b5bd')) +
    head('#808997') +
    shape('M42 26h16l-4 14h-8z', '#5e6674') +
    `<ellipse cx="50" cy="69" rx="14" ry="11" fill="#f5f3f0"/>` +
    eyes(16, 51, 5) +
    nose(61, '#ec8592') +
    smile(68, 6) +
    both(line('M28 64L12 61M28 69L13 72', '#4f5663', 1.6)),
  熊猫:
    both(circle(23, 30, 13, INK)) +
    head('#ffffff') +
    both(
      `<ellipse cx="35" cy="51" rx="9" ry="11" fill="${INK}" transform="rotate(25 35 51)"/>` +
        circle(36, 50, 3.4, '#fff'),
    ) +
    nose(62) +
    smile(70, 6) +
    blush(66),
  狐狸:
    both(shape('M20 48Q12 12 20 10Q36 16 46 32z', '#e2702b') + shape('M23 34Q20 20 23 19Q31 24 35 30z', '#4a3531')) +
    shape('M50 26Q86 28 82 56Q70 84 50 88Q30 84 18 56Q14 28 50 26z', '#f0843a') +
    both(shape('M19 58Q34 54 44 68L50 86Q28 84 19 58z', '#fff7ee')) +
    eyes(15, 53) +
    nose(72),
  熊:
    both(circle(23, 31, 13, '#7b5136') + circle(23, 31, 7, '#c99a72')) +
    head('#946444') +
    `<ellipse cx="50" cy="68" rx="16" ry="13" fill="#ecd0b0"/>` +
    eyes(15, 49) +
    nose(60) +
    smile(69, 6),
  青蛙:
    both(circle(29, 32, 14, '#64b96a') + circle(29, 31, 9, '#fff') + circle(30, 31, 5, INK)) +
    head('#74c97a', 36, 27, 62) +
    line('M30 66Q50 84 70 66', INK, 3) +
    blush(62) +
    both(circle(46, 56, 1.5, '#2f7a37')),
  企鹅:
    head('#3d4a63', 33, 36, 52) +
    both(circle(38, 52, 14, '#fff')) +
    `<ellipse cx="50" cy="70" rx="21" ry="17" fill="#fff"/>` +
    eyes(12, 50) +
    blush(64) +
    shape('M41 59Q50 54 59 59Q52 69 50 69Q48 69 41 59z', '#f7a928'),
};
