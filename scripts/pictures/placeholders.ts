import { face } from './faces';
import { bright, mark, onWhite, quiet } from './mark';
import { color, hue } from './palette';
import { picture } from './picture';
import { circle, ellipse, fade, path, rect, text, turned } from './shapes';

/** Light grounds that stand where a picture will be, with the app's mark hardly visible on them. */
const ground = '#F3F8F5';
/**
 * Paints the mark's ball, orbit and small balls; `ground` serves as its star and rim, so the parts
 * stay apart through gaps in the ground's colour.
 */
const whisper = '#DCEAE1';

/**
 * Always a pair here, since `plate` needs both sides to centre the mark.
 */
type Size = [number, number];
/**
 * Shapes in `more` land between the ground and the mark, so the mark covers them.
 */
const plate = (file: string, [width, height]: Size, share: number, ...more: string[]) => {
  // The shorter side sets the mark's size, so it fits wide plates too: 480 by 240 with 0.52 gives
  // 124.8, placed at x 177.6 and y 57.6.
  const size = Math.min(width, height) * share;
  return picture(
    file,
    [width, height],
    [
      rect(0, 0, width, height, 0, ground),
      ...more,
      mark((width - size) / 2, (height - size) / 2, size, quiet(whisper, ground)),
    ],
  );
};

/**
 * For a box of 100: the shoulders run down to 104, so the picture's lower edge cuts them and no
 * ground shows beneath.
 */
const silhouette = (paint: string) => circle(50, 40, 17, paint) + path('M14 104c0-25 14-39 36-39s36 14 36 39Z', paint);

/**
 * `onWhite` has a green ball, so the mark on the green avatar takes `bright` instead. Text is
 * centred on x by default; the names beside a mark override that with `start`, so they grow
 * rightwards from it.
 */
export const placeholders = [
  plate('common/Default_Bg.png', [360, 360], 0.42),
  plate(
    'ad_image/Default_Bg.png',
    [480, 240],
    0.52,
    ellipse(240, 120, 190, 76, 'none', { stroke: '#E6F0EA', 'stroke-width': 2, transform: 'rotate(-14 240 120)' }),
    ellipse(240, 120, 250, 110, 'none', { stroke: '#E6F0EA', 'stroke-width': 2, transform: 'rotate(-14 240 120)' }),
  ),
  plate('common/post_Nopicture.png', [300, 300], 0.42),
  plate('common/post_Nopicture2.png', [270, 170], 0.52),
  plate('common/icon_Nopicture_3.png', [240, 240], 0.42),
  picture(
    'common/webSite_default.png',
    [710, 169],
    [
      rect(0, 0, 710, 169, 0, fade('#E9F8EE', '#D3F0DC', 0)),
      circle(650, 10, 90, '#FFFFFF50'),
      circle(60, 170, 70, '#FFFFFF50'),
      mark(206, 34, 100, onWhite),
      text(322, 100, 46, hue.green.deep, '星河彩苑', { 'text-anchor': 'start' }),
    ],
  ),

  // The ground is never white: the app cuts these to a circle, and on a white page that would seem to have a piece
  // missing.
  picture('icon_head.png', 140, [rect(0, 0, 100, 100, 0, '#DDF5E4'), silhouette('#8FDBA5')], 100),
  picture('common/avatar_miss.png', 140, [rect(0, 0, 100, 100, 0, '#E9ECEF'), silhouette('#BCC2C9')], 100),
  picture(
    'ad_image/picture__Headshot.png',
    140,
    [
      rect(0, 0, 100, 100, 0, fade('#FFF3DC', '#FFE0B0')),
      circle(50, 54, 32, fade('#8BE3A3', '#4FCB70')),
      turned(-28, 36, 34, ellipse(36, 34, 8, 4, '#FFFFFF90')),
      circle(50, 57, 23, color.white),
      face(50, 57, 21),
    ],
    100,
  ),
  picture(
    'icon/avatar_88.png',
    88,
    [rect(0, 0, 100, 100, 0, fade(hue.green.light, hue.green.main)), mark(9, 9, 82, bright)],
    100,
  ),

  picture('images/logo_large.png', 200, [circle(50, 50, 50, color.white), mark(11, 11, 78, onWhite)], 100),
  picture(
    'common/login_logo.png',
    [300, 110],
    [mark(0, 5, 100, onWhite), text(112, 72, 46, color.ink, '星河彩苑', { 'text-anchor': 'start' })],
  ),
];
