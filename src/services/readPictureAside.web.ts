import type { PictureAnswer, PictureQuestion } from './pictureWorker';
import type { ReadPicture } from './readPictureAside';

type Waiting = { resolve: (picture: ReadPicture) => void; reject: (error: Error) => void };

const waiting = new Map<number, Waiting>();
let worker: Worker | undefined;
let questions = 0;

/**
 * In the browser a worker reads them, and gives each an address of its own: dozens of pictures in a list, each a text of
 * hundreds of kilobytes, would make its scrolling stumble.
 */
export function readPictureAside(url: string, key?: string): Promise<ReadPicture> {
  worker ??= startWorker();
  return new Promise((resolve, reject) => {
    const id = ++questions;
    waiting.set(id, { resolve, reject });
    worker!.postMessage({ id, url, key } satisfies PictureQuestion);
  });
}

function startWorker() {
  const started = new Worker(new URL('./pictureWorker', window.location.href));
  started.onmessage = ({ data: { id, picture, error } }: MessageEvent<PictureAnswer>) => {
    const { resolve, reject } = waiting.get(id)!;
    waiting.delete(id);
    if (picture) resolve(picture);
    else reject(new Error(error));
  };
  return started;
}

export async function lastingAddress(address: string) {
  const picture = await (await fetch(address)).blob();
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error!);
    reader.readAsDataURL(picture);
  });
}

/** A view that shows the picture has loaded it by then and goes on showing it. */
export const giveBack = (address: string) => URL.revokeObjectURL(address);
