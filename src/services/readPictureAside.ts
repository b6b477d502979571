import { pictureShape } from '@/lib/pictureShape';

import { readPicture } from './readPicture';

export type ReadPicture = {
  /** What a picture view takes as its source. */
  address: string;
  /** How high the picture is for its width, where its format tells that at once. */
  shape?: number;
};

/** Reads a picture without blocking the screen. On the phone, deciphering runs in another thread anyway. */
export async function readPictureAside(url: string, key?: string): Promise<ReadPicture> {
  const address = await readPicture(url, key);
  return { address, shape: pictureShape(address) };
}

/** The address in a form that outlives `giveBack`. The phone has no other. */
export const lastingAddress = async (address: string) => address;

/** Frees the memory of a picture that nobody asks for any longer. On the phone it is a text like any other. */
export const giveBack = (_address: string) => {};
