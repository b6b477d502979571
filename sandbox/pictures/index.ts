/** Every picture that a path can ask for, drawn when it is first wanted. */
import sharp from 'sharp';

import { chance } from '../random';
import { newspaperOf } from '../seeds/newspapers';
import { avatar } from './avatars';
import { advert, logo, replayCover } from './banners';
import type { Drawing } from './drawing';
import { newspaperSheet } from './newspaper';
import { portrait } from './portrait';
import { riddle } from './riddle';
import { scene } from './scene';

export type Size = { width: number; height: number };

const KEPT = 1500;
const kept = new Map<string, Promise<Buffer>>();
/** What people have uploaded, by path. */
const uploads = new Map<string, Buffer>();

export const keepUpload = (path: string, picture: Buffer) => void uploads.set(path, picture);

/** The picture as JPEG, whole and large enough to fill the size, where 0 wants nothing; without both as large as it is. */
export function pictureOf(path: string, size: Size = { width: 0, height: 0 }) {
  const key = `${size.width}x${size.height} ${path}`;
  const known = kept.get(key);
  if (known) return known;

  const upload = uploads.get(path);
  const picture = upload ? resized(upload, size) : drawn(drawingOf(path), size);
  kept.set(key, picture);
  if (kept.size > KEPT) kept.delete(kept.keys().next().value!);
  return picture;
}

/** The folder of a path says what it shows; a path that nobody knows shows a landscape. */
function drawingOf(path: string): Drawing {
  const [folder, name = '', detail = ''] = path.replace(/\.\w+$/, '').split('/');
  const paper = newspaperOf(name);
  switch (folder) {
    case 'tk':
      if (paper) return newspaperSheet(paper, Number(detail));
      break;
    case 'avatar':
      return avatar(Number(name) || 0);
    case 'ad':
      return advert(name, detail === 'square' ? 'square' : name.startsWith('activity') ? 'flat' : 'wide');
    case 'site':
      // The names of platforms begin with "g". They stand one to a row and need a wide picture, sites stand four to a
      // row.
      return logo(name, name.startsWith('g') ? 420 : 159);
    case 'beauty':
      return portrait(name);
    case 'series':
      return logo(name);
    case 'replay':
      return replayCover(name);
    case 'guess':
      return riddle(name);
  }
  return { width: 600, height: 450, svg: scene(chance(path), 600, 450) };
}

function drawn({ width, height, svg, grey = false }: Drawing, wanted: Size) {
  const scales = [wanted.width / width, wanted.height / height].filter(scale => scale > 0);
  const scale = scales.length ? Math.max(...scales) : 1;
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * scale)}" height="${Math.round(height * scale)}" viewBox="0 0 ${width} ${height}">${svg}</svg>`;
  return sharp(Buffer.from(picture)).greyscale(grey).jpeg({ quality: 82 }).toBuffer();
}

const resized = (picture: Buffer, { width, height }: Size) =>
  sharp(picture)
    .rotate()
    .resize(width || null, height || null, { fit: 'outside' })
    // JPEG has no transparency: without a ground, transparent parts would be black.
    .flatten({ background: '#ffffff' })
    .jpeg()
    .toBuffer();
