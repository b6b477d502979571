/** Runs beside the page, in a thread of its own. */
import { readPicture } from './readPicture';

export type PictureQuestion = { id: number; url: string; key?: string };
export type PictureAnswer = { id: number; text?: string; error?: string };

self.onmessage = ({ data: { id, url, key } }: MessageEvent<PictureQuestion>) => {
  const answer = (rest: Omit<PictureAnswer, 'id'>) => self.postMessage({ id, ...rest });
  readPicture(url, key).then(
    text => answer({ text }),
    error => answer({ error: String(error) }),
  );
};
