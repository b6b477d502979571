/*
 * Composes each picture from a shared ground and a few things laid over it, in units of 180 that
 * are then brought to the size of the file. Things are lists of fragments painted in order, so
 * some can be reused: the sheet serves three pictures and the lens two. The mood chosen for a
 * thing decides its face.
 */
import { face, type Mood } from './faces';
import { picture } from './picture';
import { at, both, circle, ellipse, fade, heart, path, rect, star, stroke, turned, twinkle } from './shapes';

/** Pictures for lists that are empty: one thing with a face on a quiet ground, drawn in a box of 180. */
const scene = (...things: string[]) => [
  ellipse(90, 150, 62, 9, '#E9F2EC'),
  circle(90, 84, 66, '#F1F8F3'),
  twinkle(26, 50, 8, '#BFE6CB'),
  twinkle(156, 38, 10, '#F5DFA6'),
  circle(150, 104, 4, '#F9C4C4'),
  circle(34, 112, 3, '#B9DDF5'),
  ...things,
];

const pale = fade('#D5F2DD', '#A9E0B9');
const dark = '#3E7A50';

/**
 * The ring is split in two: its upper half lies behind the planet and the lower half in front, so
 * the disc has to stay between them.
 */
const planet = [
  turned(-18, 90, 88, stroke('M28 88a62 20 0 0 1 124 0', '#F3D48E', 7)),
  circle(90, 86, 40, pale),
  circle(73, 62, 5, '#FFFFFF80'),
  face(90, 84, 36, 'asleep', dark),
  turned(-18, 90, 88, stroke('M152 88a62 20 0 0 1-124 0', '#F3D48E', 7)),
  stroke('M126 42h10l-10 11h10M142 24h7l-7 8h7', '#9CCFAB', 3),
];

/**
 * Without a mood the sheet stays blank, as where the lens with its own face is laid over it.
 */
const sheet = (mood?: Mood) => [
  rect(56, 34, 72, 92, 10, '#D9EEDF'),
  rect(48, 40, 72, 92, 10, '#FFFFFF', { stroke: '#BFE3CA', 'stroke-width': 3 }),
  stroke('M62 58h30M62 70h44', '#CFE9D7', 5),
  mood ? face(84, 100, 26, mood, dark) : '',
];

const lens = (mood: Mood) => [
  stroke('m120 116 24 26', '#F3C66A', 13),
  circle(88, 82, 42, '#FFFFFF', { stroke: '#8FD3A4', 'stroke-width': 9 }),
  face(88, 82, 32, mood, dark),
];

/**
 * The star comes last, as its lower points reach over the back edge of the opening.
 */
const box = [
  path('M42 82 90 66l48 16-48 18Z', '#9AD6AB'),
  path('M42 82l48 18v44L46 128a6 6 0 0 1-4-6Z', '#C8ECD2'),
  path('M138 82 90 100v44l44-16a6 6 0 0 0 4-6Z', '#B2E2C0'),
  path('M42 82 28 98l46 17 16-15ZM138 82l14 16-46 17-16-15Z', '#DDF4E3'),
  path(star(90, 48, 21), '#F7D583', { stroke: '#F7D583', 'stroke-width': 6, 'stroke-linejoin': 'round' }),
  face(90, 50, 15, 'asleep', '#94691A'),
];

const lovingHeart = [path(heart(90, 88, 44), fade('#FFD3D3', '#FBB0B0')), face(90, 84, 30, 'asleep', '#A84E4E')];

const bubbles = [
  path(
    'M60 36h66a18 18 0 0 1 18 18v36a18 18 0 0 1-18 18h-34l-22 20v-20H60a18 18 0 0 1-18-18V54a18 18 0 0 1 18-18Z',
    pale,
  ),
  face(93, 72, 32, 'glad', dark),
];

/**
 * `size` changes only the output; coordinates stay in the box of 180.
 */
const empty = (file: string, size: number, things: string[]) => picture(file, size, scene(...things), 180);

/**
 * In the wide picture a shift of 20 brings the middle from 90 to 110, half of 220. Moving up by 10
 * leaves the ground shadow's lower edge at 149, within the height of 160.
 */
export const empties = [
  empty('mine/starEmpty.png', 200, planet),
  empty('mine/icon_no_note.webp', 240, sheet('asleep')),
  empty('mine/icon_no_collection.webp', 240, box),
  empty('mine/icon_no_favorate.webp', 240, lovingHeart),
  empty('common/icon_NotFound.png', 352, [...sheet(), at(44, 40, 0.72, ...lens('sorry'))]),
  empty('taoliao/icon_search_null.png', 400, lens('sorry')),
  // The screen has a wider place for this one.
  picture('mine/detail_empty.png', [220, 160], [at(20, -10, 1, ...scene(...bubbles))]),
  empty('images/newspapers_empty.png', 345, [
    both(90, turned(-10, 60, 90, rect(36, 50, 48, 66, 8, '#D9EEDF'))),
    ...sheet('glad'),
  ]),
];
