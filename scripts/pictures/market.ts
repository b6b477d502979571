/*
 * Builds the pictures for the expert and ranking screens as one flat list, `market`. Glyph icons
 * come from the helpers in `styles`, while badges, stamps and banners are put together here from
 * shapes and handed to `picture`. The list is built while the module loads, so each helper and
 * table must stand above it. In a picture, later shapes cover earlier ones, so grounds come first.
 */
import * as sign from './glyphs';
import { type Hue, color, hue } from './palette';
import { picture } from './picture';
import { circle, fade, path, rect, star, text, turned } from './shapes';
import { plain, soft, solid, tile } from './styles';

/**
 * `glyph` and `filled` are called directly, so they get short names; the drawings stay behind
 * `sign.`, which keeps names such as `down` or `bag` from standing bare in the lists.
 */
const { glyph, filled } = sign;

/** For cards that are green themselves. */
const onGreen = (file: string, size: number, what: sign.Glyph) =>
  picture(
    file,
    size,
    [circle(40, 40, 39, '#FFFFFF38'), glyph(what, 17, 17, 46, filled(color.white, hue.green.main))],
    80,
  );

/** The state of a campaign, like a stamp on its card. */
const stamp = (file: string, words: string, { main, pale }: Hue) =>
  picture(
    file,
    [120, 80],
    [
      turned(
        -12,
        60,
        40,
        rect(9, 19, 102, 42, 10, pale, { stroke: main, 'stroke-width': 2.5 }),
        rect(13, 23, 94, 34, 7, 'none', { stroke: main, 'stroke-width': 1, 'stroke-dasharray': '3 2.5' }),
        text(60, 49, 25, main, words),
      ),
    ],
  );

/**
 * One row for each rank, best first: the position decides file name, ribbon and numeral in
 * `place`. The first two colours go into `fade`, which cuts off the `#` and builds an id from the
 * rest, so they must be written as hex.
 */
const metals = [
  [hue.gold.light, hue.gold.main, hue.gold.deep],
  ['#E6EAF0', '#B9C1CC', '#7C8796'],
  ['#F0BE95', '#D08C5B', '#9A5A2E'],
] as const;

/**
 * Called by `map`, so `index` counts from 0: index 1 gives `ranking_2.png`, a blue ribbon and the
 * numeral 2. The ribbon comes first, so that the coin hides its upper ends. There are just three
 * ribbon colours; a fourth row would get no fill, which SVG paints black.
 */
const place = ([light, main, deep]: (typeof metals)[number], index: number) =>
  picture(`images/ranking_${index + 1}.png`, 60, [
    path('m18 34-6 21 9-3 6 6 4-18ZM42 34l6 21-9-3-6 6-4-18Z', [hue.red.main, hue.blue.main, hue.green.main][index]!),
    circle(30, 25, 22, fade(light, main)),
    circle(30, 25, 17, 'none', { stroke: '#FFFFFFA0', 'stroke-width': 2 }),
    text(30, 34, 25, deep, String(index + 1)),
  ]);

/**
 * Sizes are design units and `picture` multiplies them by 1.5: the rule banner of 525 by 50
 * becomes 788 by 75 pixels, 787.5 being rounded up. Its stars stand 26 from either end (525 - 26 =
 * 499). In the lottery badge the crown precedes the ball, whose top edge at 60 - 22 = 38 then
 * overlaps the crown's foot.
 */
export const market = [
  ...metals.map(place),
  picture('taoliao/taoliao_six_lottery.png', 96, [
    circle(48, 48, 47, hue.green.pale),
    glyph(sign.crown, 26, 10, 44, filled(hue.gold.main), 3),
    circle(48, 60, 22, fade(hue.green.light, hue.green.main)),
    circle(48, 61, 13, color.white),
    text(48, 68, 19, color.ink, '6'),
  ]),
  soft('taoliao/icon_expert_winning.png', 96, sign.flame, hue.red),
  soft('taoliao/taoliao_champion.png', 96, sign.trophy, hue.gold),
  soft('taoliao/taoliao_expert_statistics.png', 96, sign.chart, hue.blue),
  soft('taoliao/taoliao_apply_expert.png', 96, sign.clipboard, hue.green),
  soft('taoliao/taoliao_election_expert.png', 96, sign.podium, hue.orange),
  plain('taoliao/tiaoliao_arrowDown.png', 32, sign.down, color.grey, 4.5),

  onGreen('images/btn_expert_left.png', 80, sign.clipboard),
  onGreen('images/btn_expert_right.png', 80, sign.podium),
  solid('images/icon_switch.png', 36, sign.swap, hue.green.main, color.white, 4),
  solid('images/icon_recharge.png', 36, sign.wallet, hue.green.main, color.white, 3.5),
  tile('images/follow2.png', 48, sign.heart, hue.red),
  tile('images/fans.png', 48, sign.people, hue.purple),
  tile('images/buy.png', 48, sign.bag, hue.green),
  tile('images/sell.png', 48, sign.coin, hue.orange),
  tile('images/help.png', 48, sign.question, hue.blue),
  soft('images/guess.png', 48, sign.dice, hue.orange),
  soft('images/edit.png', 48, sign.pencil, hue.green),

  stamp('images/processing.png', '进行中', hue.green),
  stamp('images/waiting.png', '未开始', hue.orange),
  stamp('images/end.png', '已结束', hue.grey),
  picture(
    'images/rule.png',
    [525, 50],
    [
      rect(0, 0, 525, 50, 25, fade('#FFF6DF', '#FFE9BC', 0)),
      path(star(26, 25, 9), hue.gold.main),
      path(star(499, 25, 9), hue.gold.main),
    ],
  ),
  solid('ad_image/icon_ranking_grade_white.png', 40, sign.trophy, color.white, hue.orange.main),
];
