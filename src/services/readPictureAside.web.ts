import type { PictureAnswer, PictureQuestion } from './pictureWorker';
import { readPicture } from './readPicture';

type Waiting = { resolve: (text: string) => void; reject: (error: Error) => void };

const waiting = new Map<number, Waiting>();
let worker: Worker | undefined;
let questions = 0;

/** In the browser a worker reads them: dozens of pictures in a list would make its scrolling stumble. */
export function readPictureAside(url: string, key?: string): Promise<string> {
  if (typeof Worker === 'undefined') return readPicture(url, key);
  worker ??= startWorker();
  return new Promise((resolve, reject) => {
    const id = ++questions;
    waiting.set(id, { resolve, reject });
    worker!.postMessage({ id, url, key } satisfies PictureQuestion);
  });
}

function startWorker() {
  const started = new Worker(new URL('./pictureWorker', window.location.href));
  started.onmessage = ({ data: { id, text, error } }: MessageEvent<PictureAnswer>) => {
    const { resolve, reject } = waiting.get(id)!;
    waiting.delete(id);
    if (text === undefined) reject(new Error(error));
    else resolve(text);
  };
  return started;
}
