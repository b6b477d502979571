/*
 * Makes the pictures for checking in, the podium and inviting friends, and exports them as one
 * list. Small helpers and constants build strings or lists of shapes; the list at the end gives
 * each set a file name and a size. Things drawn in a box of 100, such as the present and the
 * calendar leaf, are placed and scaled with at, so one drawing serves several pictures. The order
 * within a list is the painting order: grounds and glows come first, and whatever must lie on top
 * comes last.
 */
import { face } from './faces';
import * as sign from './glyphs';
import { confetti } from './confetti';
import { color, type Hue, hue } from './palette';
import { bust } from './people';
import { picture } from './picture';
import {
  at,
  both,
  circle,
  ellipse,
  fade,
  glow,
  group,
  numberBall,
  path,
  rect,
  round,
  shadow,
  star,
  stroke,
  text,
  turned,
  twinkle,
} from './shapes';
import { soft } from './styles';

/**
 * Only these two are taken out of the namespace. The signs stay behind sign., because glyphs.ts
 * also exports a coin, a place and a star, which would clash with this file's own coin and place
 * and with the star from the shapes.
 */
const { glyph, filled } = sign;

/** A day of the check-in week. The app writes its points over the lower part. */
const day = (name: string, ground: string, frame: string, ...sight: string[]) =>
  picture(
    `growth/day_${name}.png`,
    [84, 112],
    [rect(1.5, 1.5, 81, 109, 18, ground, { stroke: frame, 'stroke-width': 2 }), ...sight],
  );

/**
 * The face lies 8% of the radius above the deep disc, whose lower edge then shows as the coin's
 * thickness. Everything else is a share of r too, so a coin keeps its look at any size: with r =
 * 25 the face moves up by 2, and before rounding the pale ring has radius 18.5 and a line of 2.5.
 */
const coin = (x: number, y: number, r: number) =>
  circle(x, y, r, hue.gold.deep) +
  circle(x, round(y - r * 0.08), r, fade(hue.gold.light, hue.gold.main)) +
  circle(x, round(y - r * 0.08), round(r * 0.74), 'none', { stroke: '#FFFFFF90', 'stroke-width': round(r * 0.1) }) +
  path(star(x, round(y - r * 0.04), round(r * 0.5)), color.white);

/** A box with a bow, in a box of 100. */
const present = (paint: Hue) => [
  ellipse(50, 102, 54, 7, '#00000014'),
  rect(8, 44, 84, 58, 8, fade(paint.main, paint.deep)),
  rect(2, 30, 96, 22, 7, fade(paint.light, paint.main)),
  rect(42, 30, 16, 72, 0, fade(hue.gold.light, hue.gold.main)),
  path('M50 30C40 4 12 0 14 16c1 10 20 14 36 14Zm0 0C60 4 88 0 86 16c-1 10-20 14-36 14Z', hue.gold.light),
  path('M50 30C43 14 26 10 26 18c0 7 12 11 24 12Zm0 0C57 14 74 10 74 18c0 7-12 11-24 12Z', hue.gold.main),
  circle(50, 29, 7.5, hue.gold.deep),
];

/** A calendar leaf with a tick, in a box of 100. */
const leaf = [
  rect(6, 12, 88, 86, 14, color.white, { filter: shadow(3) }),
  path('M6 26a14 14 0 0 1 14-14h60a14 14 0 0 1 14 14v14H6Z', fade(hue.green.light, hue.green.main)),
  both(50, rect(24, 2, 9, 22, 4.5, color.white, { stroke: hue.green.deep, 'stroke-width': 2.5 })),
  stroke('m32 68 13 13 25-27', hue.green.main, 10),
];

/**
 * The order is the rank: place gets the index from map, names the file top1 to top3, and gives the
 * first a larger picture and a tilted crown. All three are drawn in the same 176 by 200 space, so
 * the others come out at about 0.8 of the size. The bright ring of radius 64 and width 8 leaves 60
 * inside, which is the opening of 120 for the user's picture.
 */
const metals = [
  { light: '#FFE9A8', main: '#F5B93C', deep: '#B97F14', ribbon: hue.red },
  { light: '#F7F9FC', main: '#B7C2D0', deep: '#6D7A8C', ribbon: hue.blue },
  { light: '#F9D2B0', main: '#D08C5B', deep: '#8F5227', ribbon: hue.green },
];

/** The frame around somebody's picture on the podium. That picture is 120 wide and lies in the middle. */
const place = ({ light, main, deep, ribbon }: (typeof metals)[number], index: number) =>
  picture(
    `growth/top${index + 1}.png`,
    index ? [141, 160] : [176, 200],
    [
      ...[0, 1, 2, 3].map(i =>
        both(
          88,
          turned(
            128 - i * 24,
            88,
            112,
            turned(-28, 88, 40, ellipse(88, 38, 6.5, 15, i % 2 ? light : main, { opacity: 0.95 })),
          ),
        ),
      ),
      circle(88, 112, 64, 'none', { stroke: deep, 'stroke-width': 10, opacity: 0.35 }),
      circle(88, 111, 64, 'none', { stroke: fade(light, main), 'stroke-width': 8 }),
      turned(
        index ? 0 : -8,
        88,
        40,
        path('M56 48 50 16l20 13L88 4l18 25 20-13-6 32Z', fade(light, main), {
          stroke: color.white,
          'stroke-width': 3,
          'stroke-linejoin': 'round',
        }),
        circle(88, 34, 4.5, ribbon.main),
        circle(69, 38, 3, color.white),
        circle(107, 38, 3, color.white),
      ),
      path('M40 166 26 176l12 6-4 12 22-6Zm96 0 14 10-12 6 4 12-22-6Z', ribbon.deep),
      rect(46, 158, 84, 34, 12, fade(ribbon.light, ribbon.main), { stroke: color.white, 'stroke-width': 3 }),
      text(88, 185, 27, color.white, `NO.${index + 1}`),
    ],
    [176, 200],
  );

/** Light from behind the podium, for grounds of any colour. */
const rays = [
  ...Array.from({ length: 13 }, (_, i) => turned(-90 + i * 15, 375, 390, path('M345-260h60L375 390Z', '#FFFFFF12'))),
  circle(375, 250, 220, glow('#FFFFFF40', '#FFFFFF00')),
  twinkle(36, 215, 15, '#FFFFFFB0'),
  twinkle(676, 100, 20, '#FFFFFFB0'),
  twinkle(590, 170, 9, '#FFE9A8'),
  twinkle(190, 110, 10, '#FFE9A8'),
  circle(110, 84, 6, '#FFFFFF60'),
  circle(714, 230, 8, '#FFFFFF50'),
  circle(250, 120, 4, '#FFFFFF80'),
];

/**
 * The invitation paints these first, so that the card, which begins at y 170, covers the lower
 * part of the busts. The hands are painted after the card and seem to hold its edge.
 */
const friends = [
  at(8, 0, 1.9, bust({ hair: '#5B4033', shirt: hue.orange.main })),
  at(232, 0, 1.9, bust({ hair: '#2F3441', shirt: hue.blue.main })),
];

/** The card with the user's invitation code, over whose upper edge friends look. */
const invitation = [
  ...friends,
  path(
    'M28 170h374a28 28 0 0 1 28 28v178a16 16 0 0 0 0 32v334a28 28 0 0 1-28 28H28a28 28 0 0 1-28-28V408a16 16 0 0 0 0-32V198a28 28 0 0 1 28-28Z',
    fade('#FFFFFF', '#EAFBEF'),
  ),
  stroke('M30 392h370', '#BFE8CB', 3, { 'stroke-dasharray': '2 12' }),
  // The friends' hands.
  both(215, ellipse(58, 172, 20, 13, color.skin), ellipse(148, 172, 20, 13, color.skin)),
  text(215, 248, 28, '#6F8F7A', '我的邀请码', { 'font-weight': 500 }),
  text(215, 748, 24, '#6F8F7A', '扫一扫，和我一起看开奖', { 'font-weight': 400 }),
];

/** The way up, for grounds of any colour: a path over hills, with a flag on the highest. */
const hills = [
  circle(560, 210, 190, glow('#FFFFFFB0', '#FFFFFF00')),
  path('M0 420q120-120 260-60t210-110 140-90q70 30 140 150v390H0Z', '#9A6A2A14'),
  path('M0 520q150-90 320-10t430-110v300H0Z', '#FFFFFF73'),
  path('M0 610q200-80 400-20t350-40v150H0Z', '#FFFFFFA6'),
  stroke('M120 690q60-70 170-84t150-96-20-110 96-110 76-112', '#FFFFFF', 9, { 'stroke-dasharray': '1 24' }),
  stroke('M606 164V64', hue.gold.deep, 7),
  path('M608 64q34-16 62 2t50 2v48q-24 12-52-4t-60 0Z', fade(hue.gold.light, hue.gold.main)),
  path(star(662, 92, 14), color.white),
  twinkle(130, 190, 18, '#FFFFFF'),
  twinkle(330, 110, 12, '#FFFFFF'),
  twinkle(460, 210, 9, '#FFFFFF'),
  circle(230, 240, 5, '#FFFFFF'),
  circle(60, 300, 4, '#FFFFFF'),
];

/**
 * The lower edge is a curve whose control point lies 130 below y 1210. Such a curve reaches half
 * of that, so it is lowest at 1275, within the picture's 1300. The 15 rays turn from -98 to 98
 * degrees and so lie evenly about the upright. The second confetti is mirrored: x becomes 750 - x,
 * and it hangs 30 lower than the first.
 */
const invitationGround = [
  path('M0 0h750v1210q-375 130-750 0Z', fade('#2FC36B', '#8FE3A6')),
  group(
    {},
    ...Array.from({ length: 15 }, (_, i) => turned(-98 + i * 14, 375, 700, path('M340-500h70L375 700Z', '#FFFFFF10'))),
  ),
  circle(375, 640, 420, glow('#FFFFFF66', '#FFFFFF00')),
  // At both sides of the words.
  confetti(150, 560, 11),
  confetti(150, 560, 11, { transform: 'translate(750 30) scale(-1 1)' }),
  at(34, 760, 1, numberBall(36, 36, 36, '#FF6B6B', '18')),
  at(640, 700, 1, numberBall(36, 36, 40, '#4A90E2', '25')),
  at(56, 1020, 1, numberBall(30, 30, 27, '#FFB63D', '06')),
  at(608, 960, 1.15, ...present(hue.red)),
];

/**
 * The dark, faint copy of the title is painted first and 5 lower, so it serves as a shadow under
 * the white one. The pill runs from x 66 to 494, which puts its middle at 280, half the picture's
 * width, where the texts are centred too.
 */
const words = [
  text(280, 92, 96, '#0E7A36', '邀请好友', { opacity: 0.25, y: 97 }),
  text(280, 92, 96, color.white, '邀请好友'),
  rect(66, 124, 428, 54, 27, '#FFFFFF', { opacity: 0.22 }),
  text(280, 162, 30, color.white, '一起看图 · 一起等开奖', { 'font-weight': 500 }),
];

/**
 * Numbers here often come from centring. The present on the streak day is scaled by 0.46 from a
 * box of 100, so its middle lies at 19 + 23 = 42, half of the day's 84. In the last picture the
 * pale code spans 28 to 172 about the middle of 200, and the white disc must come after it to
 * clear a space for the face.
 */
export const growth = [
  day('pending', '#FFF7EC', '#FFE3BF', coin(42, 40, 23)),
  day(
    'done',
    '#E9FAEE',
    '#A9E6BB',
    circle(42, 38, 22, fade(hue.green.light, hue.green.main)),
    stroke('m32 38 8 8 13-15', color.white, 6),
  ),
  day(
    'streak',
    fade('#FFA04D', '#FC6A6A'),
    '#FFC9A8',
    at(19, 12, 0.46, ...present(hue.red)),
    twinkle(17, 16, 7, '#FFE9A8'),
    twinkle(70, 22, 5, color.white),
  ),
  picture(
    'growth/signin_banner.png',
    [750, 300],
    [
      rect(0, 0, 750, 300, 0, fade('#D4F5DE', '#F5F5F5')),
      circle(600, 120, 190, glow('#FFFFFFD0', '#FFFFFF00')),
      confetti(330, 150, 12, { opacity: 0.75, transform: 'translate(410 0)' }),
      text(44, 108, 58, hue.green.deep, '天天来签到', { 'text-anchor': 'start' }),
      text(46, 160, 32, '#4F8A63', '攒积分，好运连连', { 'text-anchor': 'start', 'font-weight': 500 }),
      at(452, 60, 1.42, ...leaf),
      at(590, 96, 1.15, ...present(hue.red)),
      coin(452, 190, 25),
      coin(574, 208, 18),
    ],
  ),
  soft('growth/task_post.png', 80, sign.pencil, hue.green),
  soft('growth/task_vote.png', 80, sign.chart, hue.purple),
  ...metals.map(place),
  picture('growth/rays.png', [750, 470], rays),
  picture('growth/hills.png', [750, 700], hills),
  picture('growth/invite_ground.jpg', [750, 1300], invitationGround),
  picture('growth/invite_words.png', [560, 190], words),
  picture('growth/invite_card.png', [430, 770], invitation),
  picture('growth/no_code.png', 200, [
    rect(10, 10, 180, 180, 30, '#F1F8F3'),
    glyph(sign.qrCode, 28, 28, 144, filled('#BFE6CB', '#F1F8F3'), 3),
    circle(100, 100, 40, color.white),
    face(100, 100, 34, 'asleep', '#3E7A50'),
  ]),
];
