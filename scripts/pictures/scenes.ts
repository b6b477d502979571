/*
 * Composes the large pictures: login ground, drawing studio, calendar days, sample posts, banners,
 * dialogs and wide buttons. Some helpers return an array of shapes for a caller to hand to
 * `picture` or spread among its own shapes, others return a whole picture. Shapes are painted in
 * array order, so grounds come first and confetti or twinkles late. Fades and shadows are mere
 * names in the text until `svg` finds them and writes their definitions into each file. Everything
 * is computed while the module loads, so helpers must stand above `scenes`.
 */
import { animals } from './animals';
import { confetti } from './confetti';
import { face } from './faces';
import { chat, clock, filled, gift, glyph, headset, megaphone, outline, tick, cross, trophy } from './glyphs';
import { bright, mark, onWhite } from './mark';
import { ballColor, color, hue } from './palette';
import { bust, worn } from './people';
import { picture } from './picture';
import {
  at,
  both,
  circle,
  ellipse,
  fade,
  group,
  numberBall,
  path,
  rect,
  shadow,
  star,
  stroke,
  text,
  turned,
  twinkle,
} from './shapes';
import { pill } from './styles';

/**
 * These short names are single colours for drawn balls. `hue.red`, `hue.blue` and `hue.green` are
 * other things, objects with four strengths, so one can't replace the other: `label` takes `red`,
 * `verdict` takes `hue.red`.
 */
const { red, blue, green } = ballColor;
/**
 * Only a reference, `url(#fade_62DB82_34C759_45)`, so several pictures can share it, each file
 * getting its own definition. At 45 degrees it runs from about 0.146 to 0.854 of the painted
 * shape's box in both directions, from top left to bottom right.
 */
const greenGround = fade(hue.green.light, hue.green.main, 45);

/** The drum that the balls are drawn from, in a box of 100. */
const drum = [
  path('M28 80h44l8 18H20Z', hue.gold.main),
  rect(24, 76, 52, 9, 4.5, hue.gold.light),
  circle(50, 42, 38, '#FFFFFF', { opacity: 0.85 }),
  numberBall(34, 56, 11, red, '08'),
  numberBall(56, 62, 11, blue, '25'),
  numberBall(70, 44, 10, green, '16'),
  numberBall(47, 36, 10.5, hue.gold.main, '39'),
  numberBall(28, 33, 8.5, blue, '3'),
  numberBall(62, 21, 8.5, red, '12'),
  circle(50, 42, 38, 'none', { stroke: '#FFFFFF', 'stroke-width': 4 }),
  stroke('M24 30A30 30 0 0 1 40 15', '#FFFFFF', 5),
];

/** The studio where numbers are drawn. Its middle stays free for a play sign. */
const studio = (from: string, to: string, place = '') => [
  rect(0, 0, 345, 197, 0, fade(from, to)),
  path('M40-10 110 200H-20Z', '#FFFFFF1F'),
  path('M305-10 365 200H225Z', '#FFFFFF1F'),
  ellipse(172, 196, 190, 30, '#FFFFFF30'),
  at(14, 46, 1.22, ...drum),
  place && rect(244, 44, 56, 25, 12.5, hue.gold.light) + text(272, 62.5, 16, hue.gold.deep, place),
  text(272, 106, 32, color.white, '开奖'),
  text(272, 143, 32, color.white, '现场'),
  twinkle(172, 34, 9, hue.gold.light),
];

/** A day's leaf from a calendar, and a bubble in which the app writes whether that day has a draw. */
const day = (ground: string, frame: string, inner: string) => [
  circle(216, 258, 190, ground, { opacity: 0.5 }),
  circle(620, 400, 46, ground, { opacity: 0.5 }),
  rect(94, 150, 236, 230, 28, color.white, { stroke: frame, 'stroke-width': 7 }),
  path('M94 178a28 28 0 0 1 28-28h180a28 28 0 0 1 28 28v40H94Z', frame),
  both(212, rect(146, 128, 16, 44, 8, color.white, { stroke: frame, 'stroke-width': 5 })),
  path(
    'M404 108h290a26 26 0 0 1 26 26v124a26 26 0 0 1-26 26H432l-58 34 14-42a26 26 0 0 1-10-20V134a26 26 0 0 1 26-26Z',
    ground,
  ),
  inner,
];

/**
 * Spread first into each sample post, so the post's content lies on top. The title band takes the
 * upper 46 units, and content has to start below it. The frame is inset by 1 because its stroke of
 * 2 spreads half to either side and would otherwise be cut at the picture's edge.
 */
const sampleGround = (title: string, paint: string) => [
  rect(0, 0, 180, 240, 0, '#FFFDF6'),
  rect(0, 0, 180, 46, 0, paint),
  text(90, 32, 23, color.white, title),
  rect(1, 1, 178, 238, 0, 'none', { stroke: '#E9DFC6', 'stroke-width': 2 }),
];

/**
 * The radius of 24 is half the height of 48, which makes the ends of the white plate full half
 * circles. The plate spans y 6 to 54, so the ball sits at its middle, 30. The ball's 6 is fixed;
 * only place and colour differ between labels.
 */
const label = (file: string, place: string, paint: string) =>
  picture(
    file,
    [140, 60],
    [rect(2, 6, 136, 48, 24, color.white), numberBall(28, 30, 18, paint, '6'), text(88, 40, 28, color.ink, place)],
  );

/**
 * Laid out for 650 by 376, the size its caller must use. Scaled by 2.1, the heads centre on x 84 +
 * 105 = 189 and 356 + 105 = 461, equally far from the middle at 325. The gift follows the busts so
 * that it lies in front of them, and it shares a group with its white disc so that both cast one
 * shadow.
 */
const pairOfFriends = [
  ellipse(325, 330, 270, 32, '#D9F2E1'),
  circle(325, 180, 165, hue.green.pale),
  at(84, 108, 2.1, bust({ hair: '#5C4033', shirt: hue.orange.main })),
  at(356, 108, 2.1, bust({ hair: '#2F3542', shirt: hue.blue.main })),
  group({ filter: shadow(4) }, circle(325, 120, 54, color.white), glyph(gift, 289, 82, 72, filled(hue.red.main), 2.6)),
  twinkle(110, 70, 20, hue.gold.main),
  twinkle(560, 84, 16, hue.gold.light),
  numberBall(52, 190, 20, red, '9'),
  numberBall(604, 176, 22, green, '6'),
];

/**
 * `sign` is a single glyph here; its type is borrowed from `tick`, and `cross` is passed the same
 * way. The glyph's box of 70 starts at 55, so its middle falls on 90, the centre of both discs.
 * The hue's `deep` isn't used.
 */
const verdict = (file: string, sign: typeof tick, { light, main, pale }: typeof hue.green) =>
  picture(file, 180, [
    circle(90, 90, 82, pale),
    circle(90, 90, 58, fade(light, main)),
    glyph(sign, 55, 55, 70, outline(color.white), 5.5),
    twinkle(24, 44, 11, light),
    twinkle(158, 136, 9, light),
  ]);

/**
 * Drawn in a box of 100 whatever the `size`, so line and leaves scale together: at 84 units the
 * file has 126 pixels, and the line of 6 becomes about 7.6. Only the left leaves are given, turned
 * anticlockwise from the top; `both` mirrors them at x 50. The star comes last and hides the line
 * where it passes the top.
 */
const ring = (file: string, size: number, light: string, main: string) =>
  picture(
    file,
    size,
    [
      circle(50, 50, 43, 'none', { stroke: fade(light, main), 'stroke-width': 6 }),
      both(50, turned(-38, 50, 50, ellipse(50, 6, 5, 9, main)), turned(-58, 50, 50, ellipse(50, 6, 4, 7, light))),
      path(star(50, 8, 9), light, { stroke: main, 'stroke-width': 2, 'stroke-linejoin': 'round' }),
    ],
    100,
  );

/**
 * A picture without a box of its own is drawn in its size, so coordinates must fit that size.
 * `lottery_day` is 784 wide but reuses `day`, laid out for 750, hence the shift by 17, half the
 * difference. A studio without a place contributes an empty string, which vanishes when the shapes
 * are joined. In the second sample post `(i * 2) % 3` runs 0, 2, 1 and repeats, so each column
 * keeps one colour: red, green, blue. The header of `aleartHeader` bulges down to 182, half of the
 * curve's 84 below its sides at 140.
 */
export const scenes = [
  picture(
    'images/login_bg.jpg',
    [750, 400],
    [
      rect(0, 0, 750, 400, 0, greenGround),
      ...[150, 235, 330].map(r =>
        ellipse(375, 190, r * 1.25, r * 0.72, 'none', {
          stroke: '#FFFFFF40',
          'stroke-width': 2.5,
          transform: 'rotate(-14 375 190)',
        }),
      ),
      numberBall(96, 120, 34, red, '18'),
      numberBall(664, 96, 30, blue, '27'),
      numberBall(206, 268, 22, hue.gold.main, '06'),
      numberBall(572, 272, 26, red, '33'),
      circle(224, 66, 9, hue.gold.light),
      circle(516, 50, 7, color.white),
      circle(60, 260, 8, color.white),
      circle(700, 232, 10, hue.gold.light),
      twinkle(300, 44, 14, color.white),
      twinkle(690, 300, 14, color.white),
    ],
  ),

  picture('ad_image/Live_lottery_initial_screen.png', [345, 197], studio('#2BB673', '#14805B')),
  picture('ad_image/live_bg_hk6.jpg', [345, 197], studio('#F0605F', '#A92C5A', '香港')),
  label('common/hk6.png', '香港', red),
  label('common/a6.png', '澳门', green),

  picture(
    'ad_image/bg_NotLotteryDay.png',
    [750, 485],
    day('#F1EDFB', '#B4A2E3', face(212, 298, 70, 'asleep', '#6D56AE')),
  ),
  picture(
    'images/lottery_day.png',
    [784, 481],
    [
      at(
        17,
        0,
        1,
        ...day(
          '#FFF1E2',
          '#FFB063',
          [
            numberBall(162, 276, 34, red, '8'),
            numberBall(258, 276, 34, blue, '6'),
            numberBall(212, 338, 30, green, '3'),
          ].join(''),
        ),
      ),
      confetti(784, 110, 16),
    ],
  ),

  picture(
    'ad_image/Post_example1.png',
    [180, 240],
    [
      ...sampleGround('生肖心水', hue.red.main),
      ...[animals.dragon, animals.rabbit, animals.horse, animals.Tiger].map((head, i) => {
        // Fills two columns row by row: `i % 2` is the column, `i >> 1` the row. The steps of 78
        // and 88 leave gaps of 12 and 10 between cards of 66 by 78. The last card, i = 3, starts
        // at 96, 146 and ends at 162, 224, which leaves 18 on the right as on the left.
        const [x, y] = [18 + (i % 2) * 78, 58 + (i >> 1) * 88];
        // Each card becomes one string, with the head over the card's ground. The bar is inset by
        // 15 on both sides: 15 + 36 + 15 = 66.
        return (
          rect(x, y, 66, 78, 10, hue.gold.pale) +
          at(x + 6, y + 3, 0.54, ...head) +
          rect(x + 15, y + 64, 36, 5, 2.5, '#E8CF96')
        );
      }),
    ],
  ),
  picture(
    'ad_image/Post_example2.png',
    [180, 240],
    [
      ...sampleGround('号码精选', hue.green.main),
      ...['07', '18', '25', '36', '41', '12', '09', '30', '44'].map((number, i) =>
        numberBall(38 + (i % 3) * 52, 80 + Math.floor(i / 3) * 54, 21, [red, blue, green][(i * 2) % 3]!, number),
      ),
    ],
  ),
  picture(
    'ad_image/Post_example3.png',
    [180, 240],
    [
      ...sampleGround('走势图解', hue.blue.main),
      ...[0, 1, 2, 3, 4].map(i => stroke(`M18 ${72 + i * 30}h144`, '#EDE5D0', 1.5)),
      stroke('M24 170 52 120l28 30 28-56 28 26 22-44', hue.blue.main, 4),
      ...[
        [24, 170],
        [52, 120],
        [80, 150],
        [108, 94],
        [136, 120],
        [158, 76],
      ].map(([x, y], i) =>
        circle(x!, y!, 6.5, i % 2 ? red : hue.blue.main, { stroke: color.white, 'stroke-width': 2 }),
      ),
      rect(20, 206, 90, 7, 3.5, '#E2D9C2'),
      rect(20, 219, 130, 7, 3.5, '#EDE5D0'),
    ],
  ),

  picture(
    'ad_image/announcement.jpg',
    [680, 510],
    [
      rect(0, 0, 680, 510, 0, fade('#4FD173', '#E9FBEF')),
      ...Array.from({ length: 9 }, (_, i) => turned(-80 + i * 20, 340, 300, path('M322-200h36L340 300Z', '#FFFFFF2E'))),
      confetti(680, 330, 34),
      circle(340, 270, 128, color.white),
      circle(340, 270, 112, hue.orange.pale),
      glyph(megaphone, 266, 196, 148, filled(hue.orange.main), 2.2),
      path('M120 388h440l-26 36 26 36H120l26-36Z', hue.red.main),
      rect(160, 372, 360, 88, 18, fade(hue.red.light, hue.red.main)),
      text(340, 434, 50, color.white, '最新公告'),
    ],
  ),
  picture(
    'ad_image/advertisement_Home2.png',
    [750, 280],
    [
      rect(0, 0, 750, 280, 0, fade('#FFB063', '#FF7A45', 30)),
      circle(640, 60, 170, '#FFFFFF24'),
      circle(590, 190, 120, '#FFFFFF24'),
      glyph(trophy, 480, 42, 190, filled(hue.gold.light, hue.orange.main), 2.4),
      numberBall(470, 218, 30, red, '18'),
      numberBall(690, 206, 34, blue, '25'),
      text(44, 128, 60, color.white, '高手云集', { 'text-anchor': 'start' }),
      text(46, 196, 38, '#FFF3D6', '共创好料', { 'text-anchor': 'start' }),
      twinkle(350, 58, 16, color.white),
    ],
  ),
  picture(
    'common/picture_promote.jpg',
    [690, 360],
    [
      rect(0, 0, 690, 360, 0, fade('#FFF3DC', '#FFD9A0')),
      confetti(690, 90, 20),
      at(
        400,
        96,
        2.4,
        rect(6, 36, 88, 66, 8, hue.red.main),
        rect(0, 24, 100, 22, 6, hue.red.light),
        rect(42, 24, 16, 78, 0, hue.gold.light),
        path('M50 24C40 0 14-2 16 12c1 9 18 12 34 12Zm0 0C60 0 86-2 84 12c-1 9-18 12-34 12Z', hue.gold.main),
      ),
      text(48, 166, 66, hue.red.deep, '邀请好友', { 'text-anchor': 'start' }),
      text(50, 232, 40, hue.orange.deep, '一起来星河彩苑', { 'text-anchor': 'start' }),
    ],
  ),
  picture('images/invite.png', [650, 376], pairOfFriends),
  verdict('images/dialog_success.png', tick, hue.green),
  verdict('images/dialog_error.png', cross, hue.red),

  picture(
    'common/aleartHeader.png',
    [640, 200],
    [
      path('M0 28A28 28 0 0 1 28 0h584a28 28 0 0 1 28 28v112q-320 84-640 0Z', greenGround),
      circle(90, 40, 50, '#FFFFFF24'),
      circle(560, 120, 70, '#FFFFFF24'),
      mark(236, 6, 168, bright),
    ],
  ),
  picture(
    'mine/servers_head_bg.png',
    [750, 340],
    [
      rect(0, 0, 750, 340, 0, fade('#D6F4DF', '#F6FCF8')),
      circle(560, 190, 150, color.white, { opacity: 0.6 }),
      at(436, 98, 2.42, bust(), worn(color.ink)),
      glyph(chat, 350, 60, 76, filled(hue.green.main), 2),
      twinkle(700, 70, 16, hue.gold.main),
    ],
  ),
  pill(
    'mine/server_btn.png',
    [600, 88],
    greenGround,
    glyph(headset, 196, 22, 44, filled(color.white), 3.6),
    text(328, 56, 34, color.white, '在线客服'),
  ),
  pill('images/btn_visit.png', [160, 41], greenGround, text(80, 28.5, 22, color.white, '立即访问')),
  pill(
    'detail/history_bbs.png',
    [156, 50],
    hue.green.pale,
    glyph(clock, 12, 12, 26, outline(hue.green.main), 4.5),
    text(94, 33, 23, hue.green.deep, '历史帖子'),
  ),
  pill(
    'detail/competition_on.png',
    [430, 80],
    greenGround,
    glyph(trophy, 110, 18, 44, filled(color.white, hue.green.main)),
    text(234, 51, 32, color.white, '参加竞赛'),
  ),
  pill(
    'detail/competition_off.png',
    [430, 80],
    hue.grey.pale,
    glyph(trophy, 110, 18, 44, filled(hue.grey.main)),
    text(234, 51, 32, color.grey, '取消参赛'),
  ),

  picture(
    'app/taoLiaoTitleBg4.jpeg',
    [750, 260],
    [
      rect(0, 0, 750, 260, 0, fade('#CFF3DA', '#FAFAFA')),
      stroke('M-20 200 120 150l90 40 130-90 110 50 130-110 90 40 140-80', '#FFFFFF', 16, { opacity: 0.7 }),
      mark(560, 30, 150, { ...onWhite, ball: '#A9E5BB', orbit: '#F5DFA6', small: ['#F9C4C4', '#B9DDF5'] }),
    ],
  ),
  ring('app/Frame1261155037.png', 84, hue.green.light, hue.green.main),
  ring('app/Frame1261155038.png', 92, hue.gold.light, hue.gold.main),
];
