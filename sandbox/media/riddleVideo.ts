/**
 * Makes `riddle.mp4`, the film behind every guess: a verse appears over a valley, and animals look out for a moment.
 * `npx tsx sandbox/media/riddleVideo.ts`
 */
import { ANIMALS } from '../pictures/animals';
import { scene } from '../pictures/scene';
import { chance } from '../random';
import { film } from './film';

const [WIDTH, HEIGHT, SECONDS] = [480, 270, 14];
const VERSE = ['月下三更谁未眠', '山前一步两回头', '莫道水深无去处', '有心人自会登舟'];
const VISITORS = [
  { animal: '兔', x: 60, from: 2.5 },
  { animal: '猴', x: 330, from: 5.5 },
  { animal: '龙', x: 190, from: 8.5 },
];
const STAY = 2.6;

const valley = scene(chance('valley'), WIDTH, HEIGHT);

/** How much of something shows that comes and goes within `length` seconds. */
const showing = (time: number, length: number) => Math.max(0, Math.min(1, time * 2, (length - time) * 2));

const line = (text: string, index: number, time: number) =>
  `<text x="240" y="${52 + index * 34}" font-size="24" font-weight="bold" text-anchor="middle" font-family="Noto Serif CJK SC" fill="#5a1e16" stroke="#fff" stroke-width="5" paint-order="stroke" opacity="${showing(time - 1 - index * 2.4, SECONDS)}">${text}</text>`;

const visitor = ({ animal, x, from }: (typeof VISITORS)[number], time: number) =>
  `<g transform="translate(${x} ${HEIGHT - 84 * showing(time - from, STAY)}) scale(.9)">${ANIMALS[animal]}</g>`;

const frame = (time: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">${valley}
    ${VISITORS.map(each => visitor(each, time)).join('')}${VERSE.map((text, index) => line(text, index, time)).join('')}</svg>`;

void film('riddle', SECONDS, frame);
