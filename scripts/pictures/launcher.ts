/*
 * Draws the app's icons and its full-screen grounds. The icons hold the mark in a space of 100.
 * The tall pictures share one sky, built from a gradient, a glow, dust, the galaxy and the mark;
 * one adds words, the other shows the same 1080 by 2340 drawing at a third of the size.
 */
import { bright, mark, onWhite } from './mark';
import { ballColor, color, hue } from './palette';
import { type Picture, pixels } from './picture';
import { circle, fade, glow, numberBall, rect, round, text, twinkle } from './shapes';

const green = fade(hue.green.light, hue.green.main);

/** Balls on two arms that wind out of the middle, larger and with their numbers as they come nearer. */
function galaxy(x: number, y: number) {
  const paints = [ballColor.red, ballColor.blue, ballColor.green];
  return Array.from({ length: 30 }, (_, i) => {
    // Two balls share each step, one per arm: i = 28 and 29 both give 1, the far end, with reach
    // 635 and radius 55.
    const way = (i >> 1) / 14;
    const angle = 0.3 + way * 4.9 + (i % 2) * Math.PI;
    const reach = 235 + way * 400;
    const bx = round(x + Math.cos(angle) * reach);
    const by = round(y + Math.sin(angle) * reach * 0.86);
    const r = round(9 + way * way * 46);
    const paint = paints[((i % 2) + (i >> 1)) % 3]!;
    // 17 and 49 share no factor, so the 30 numbers all differ; i = 3 gives 51 % 49 + 1, written
    // 03.
    const number = String(((i * 17) % 49) + 1).padStart(2, '0');
    return r > 24 ? numberBall(bx, by, r, paint, number) : circle(bx, by, r, paint);
  }).join('');
}

/** Far stars, strewn evenly. */
const dust = (count: number) =>
  Array.from({ length: count }, (_, i) => {
    // Spread by remainders and not by chance, so each run gives the same sky: i = 1 lands near
    // 667, 1222.
    const x = round((i * 0.618034 * 1080) % 1080);
    const y = round(120 + ((i * 0.754878 * 1460) % 1460));
    return circle(x, y, 3 + (i % 3) * 1.5, hue.gold.light, { opacity: 0.55 });
  }).join('');

const sky = [
  rect(0, 0, 1080, 2340, 0, fade('#FFFFFF', '#DDF5E4')),
  circle(540, 900, 720, glow('#FFF1CC', '#FFF1CC00')),
  dust(60),
  galaxy(540, 900),
  mark(350, 710, 380),
  twinkle(150, 330, 34, hue.gold.light),
  twinkle(930, 1360, 26, hue.gold.light),
];

const start = [
  ...sky,
  text(540, 1745, 148, color.ink, '星河彩苑', { 'letter-spacing': 14 }),
  text(540, 1850, 46, hue.green.deep, '开奖 · 图库 · 论坛 · 聊天', { 'font-weight': 400 }),
];

export const launcher: Picture[] = [
  pixels('launcher/icon.png', 1024, [rect(0, 0, 100, 100, 0, green), mark(9, 9, 82, bright)], 100),
  // Launchers cut off up to a third at the edges, each in its own shape.
  pixels('launcher/foreground.png', 1024, [mark(20, 20, 60, bright)], 100),
  pixels('launcher/splash.png', 600, [mark(18, 18, 64, onWhite)], 100),
  pixels('nembra_bg.png', [1080, 2340], start),
  pixels('common/welcome_bg.png', [360, 780], sky, [1080, 2340]),
];
