/**
 * Draws the app's built-in pictures into assets/: `npm run pictures`, or `npm run pictures login` for those whose path
 * holds that word. To add a picture, give it a line in the file of its family. Words in pictures are set in Noto Sans
 * CJK SC, which must be installed (fonts-noto-cjk).
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, extname, join } from 'node:path';
import sharp from 'sharp';

import { pictures } from './families';
import type { Picture } from './picture';

const assets = join(__dirname, '../../assets');

async function draw({ path, frames, delay }: Picture) {
  const [first, ...more] = frames.map(frame => Buffer.from(frame));
  const image = more.length ? sharp([first!, ...more], { join: { animated: true } }) : sharp(first!);
  const file = join(assets, path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, await encode(image, extname(path), delay));
}

function encode(image: sharp.Sharp, ending: string, delay?: number) {
  if (ending === '.gif') return image.gif({ delay: delay ?? 100, loop: 0 }).toBuffer();
  if (ending === '.webp') return image.webp({ lossless: true, effort: 6 }).toBuffer();
  if (ending === '.png') return image.png({ compressionLevel: 9, adaptiveFiltering: true }).toBuffer();
  return image.flatten({ background: '#FFFFFF' }).jpeg({ quality: 84, mozjpeg: true }).toBuffer();
}

async function main(word = '') {
  const paths = pictures.map(({ path }) => path);
  const twice = paths.find((path, i) => paths.indexOf(path) !== i);
  if (twice) throw new Error(`Two pictures are named ${twice}`);
  const chosen = pictures.filter(({ path }) => path.includes(word));
  for (const item of chosen) await draw(item);
  console.log(`${chosen.length} pictures drawn`);
}

void main(process.argv[2]);
