import { decipher } from '@/platform/decipher';

import { http } from './http';

/** Milliseconds. A slow network needs a while for a whole newspaper page. */
const TIMEOUT = 120_000;

/** The picture that an address leads to, as a data address; with a key, deciphered. */
export async function readPicture(url: string, key?: string) {
  const body = await http(url, { accepts: status => status === 200, timeout: TIMEOUT });
  const picture = typeof body === 'string' && key ? await decipher(body, key) : body;
  if (typeof picture !== 'string' || !picture.startsWith('data:')) throw new Error('The answer is not a picture');
  return picture;
}
