/** Runs beside the page, in a thread of its own. */
import { pictureShape } from '@/lib/pictureShape';

import { readPicture } from './readPicture';
import type { ReadPicture } from './readPictureAside';

export type PictureQuestion = { id: number; url: string; key?: string };
export type PictureAnswer = { id: number; picture?: ReadPicture; error?: string };

// Several pictures can be in work at once and finish in any order; the id that goes back with each
// answer lets the page find the promise that waits for it.
self.onmessage = ({ data: { id, url, key } }: MessageEvent<PictureQuestion>) => {
  const answer = (rest: Omit<PictureAnswer, 'id'>) => self.postMessage({ id, ...rest });
  read(url, key).then(
    picture => answer({ picture }),
    error => answer({ error: String(error) }),
  );
};

async function read(url: string, key?: string): Promise<ReadPicture> {
  const text = await readPicture(url, key);
  const file = await (await fetch(text)).blob();
  // The shape must come from the data address, as an object address carries no picture data. The
  // object address holds its memory until `giveBack` revokes it.
  return { address: URL.createObjectURL(file), shape: pictureShape(text) };
}
