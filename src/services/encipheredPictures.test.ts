import { createCipheriv } from 'node:crypto';

import { beforeEach, expect, it, vi } from 'vitest';

import { ApiRouteManager } from './ApiRouteManager';
import { createPath, getEncryptImage, keptPicture, setDynamicEncryptImageHost } from './encipheredPictures';
import { giveBack } from './readPictureAside';
import { AES_KEY_ID, AES_KEY_TEXT } from './settings';

const PICTURE = `data:image/jpeg;base64,${Buffer.from('图'.repeat(5000)).toString('base64')}`;

/** What the picture service sends for it. */
function enciphered() {
  const cipher = createCipheriv('aes-128-cbc', AES_KEY_TEXT, AES_KEY_TEXT);
  return cipher.update(PICTURE, 'utf8', 'base64') + cipher.final('base64');
}

// There are no workers here.
vi.mock('./readPictureAside', async () => ({
  ...(await vi.importActual('./readPictureAside.ts')),
  giveBack: vi.fn(),
}));

let asked: string[] = [];
/** The hosts that work. */
let alive: string[] = [];
const picturesAsked = () => asked.filter(url => !url.endsWith('tk-check'));

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url);
    return new Response(enciphered(), { status: alive.includes(new URL(url).host) ? 200 : 502 });
  });
  ApiRouteManager.getInstance().setRouteData({ biz: [], msecret: ['one', 'two'] });
  setDynamicEncryptImageHost('one');
  alive = ['one', 'two'];
  asked = [];
});

it('writes key and size into the path', () => {
  const encrypt = true;
  const cases = [
    [{ path: '/tk/2024/a.jpg', encrypt }, `/msecret-${AES_KEY_ID}-187x0-tk/2024/a.jpg`],
    [{ path: 'tk/a.jpg', encrypt, width: -1, height: 300 }, `msecret-${AES_KEY_ID}-0x300-tk/a.jpg`],
    [{ path: 'a.jpg', width: 0 }, 'msecret-0-187x0-a.jpg'],
  ] as const;
  for (const [wanted, path] of cases) expect(createPath(wanted)).toBe(path);
});

it('asks once for those who want the same picture, and deciphers it', async () => {
  const wanted = { path: 'tk/shared.jpg', encrypt: true, width: 300 };
  expect(keptPicture(wanted)).toBeUndefined();
  expect(await Promise.all([getEncryptImage(wanted), getEncryptImage(wanted)])).toEqual([PICTURE, PICTURE]);
  expect(keptPicture(wanted)?.address).toBe(PICTURE);
  expect(asked).toEqual([`https://one//msecret-${AES_KEY_ID}-300x0-tk/shared.jpg`]);
});

it('gives back those that nobody has asked for lately', async () => {
  const wanted = { path: 'tk/old.jpg', encrypt: true };
  await getEncryptImage(wanted);
  const others = Array.from({ length: 150 }, (_, index) => getEncryptImage({ path: `tk/${index}.jpg`, encrypt: true }));
  expect(keptPicture(wanted)).toBeUndefined();
  await Promise.all(others);
  expect(giveBack).toHaveBeenCalledWith(PICTURE);
});

it('asks anew for a picture that failed', async () => {
  const wanted = { path: 'tk/late.jpg', encrypt: true };
  alive = [];
  await expect(getEncryptImage(wanted)).rejects.toThrow('502');
  expect(picturesAsked()).toHaveLength(2);
  alive = ['one'];
  expect(await getEncryptImage(wanted)).toBe(PICTURE);
  // A throw would keep its place in the queue for ever.
  await expect(getEncryptImage({ path: {} as string })).rejects.toThrow();
});

it('moves to the fastest host when its own fails', async () => {
  alive = ['two'];
  expect(await getEncryptImage({ path: 'tk/first.jpg', encrypt: true })).toBe(PICTURE);
  await getEncryptImage({ path: 'tk/second.jpg', encrypt: true });
  expect(picturesAsked().map(url => url.replace(/msecret.*-/, ''))).toEqual([
    'https://one//tk/first.jpg',
    'https://two//tk/first.jpg',
    'https://two//tk/second.jpg',
  ]);
});
