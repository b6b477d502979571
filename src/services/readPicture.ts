import { decipher } from '@/platform/decipher';

import { http } from './http';

/** Milliseconds. A slow network needs a while for a whole newspaper page. */
const PATIENCE = 120_000;

/** The text under a picture's address; with a key, deciphered. */
export async function readPicture(url: string, key?: string) {
  const body = await http(url, { accepts: status => status === 200, timeout: PATIENCE });
  if (typeof body !== 'string') throw new Error('The answer is not a picture');
  return key ? decipher(body, key) : body;
}
