/** Pictures, plain and enciphered, and the upload of new ones. */
import { createCipheriv, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { ok, refuse } from '../calls';
import { keepUpload, pictureOf, type Size } from '../pictures';
import { PICTURE_KEYS } from '../seeds/site';
import { origin } from '../server';

const KEPT_FOR_A_WEEK = { 'Cache-Control': 'public, max-age=604800' };

const plain = origin('img');

/** One film serves for all recorded draws, and one for all riddles. */
const filmOf = (name: string) => readFileSync(join(__dirname, `../media/${name}.mp4`));
const films = { draw: filmOf('draw'), riddle: filmOf('riddle') };
plain.get('/replay/:name{.+\\.mp4}', context =>
  context.body(new Uint8Array(context.req.param('name').startsWith('guess') ? films.riddle : films.draw), 200, {
    'Content-Type': 'video/mp4',
    ...KEPT_FOR_A_WEEK,
  }),
);

/** The app loads a newspaper from this service when somebody looks at it closely. */
const SHARP_NEWSPAPER = { width: 1080, height: 0 };

plain.get('/*', async context => {
  const path = decodeURI(context.req.path).slice(1);
  const picture = await pictureOf(path, path.startsWith('tk/') ? SHARP_NEWSPAPER : undefined);
  return context.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/jpeg', ...KEPT_FOR_A_WEEK });
});

const enciphered = origin('pic1', 'pic2');
enciphered.get('/tk-check', context => context.text('ok'));

/** "//msecret-351971-187x0-tk/…": the id of the key, the wanted size, the path of the picture. */
enciphered.get('/*', async context => {
  const wanted = decodeURI(context.req.path).match(/^\/+msecret-(\d+)-(\d+)x(\d+)-(.+)$/);
  const [, keyId = '', width, height, path = ''] = wanted ?? [];
  const key = PICTURE_KEYS[keyId];
  if (!wanted || (!key && keyId !== '0')) return context.notFound();
  const text = await textOf(path, { width: Number(width), height: Number(height) }, key);
  return context.text(text, 200, KEPT_FOR_A_WEEK);
});

// The first drawing with words takes long, since the fonts are looked up: this one is made before anybody waits for it.
void pictureOf('replay/a6-1.jpg');

/** The picture as a data address; with a key, that address enciphered and written in Base64. */
async function textOf(path: string, size: Size, key?: string) {
  const address = `data:image/jpeg;base64,${(await pictureOf(path, size)).toString('base64')}`;
  if (!key) return address;
  const cipher = createCipheriv('aes-128-cbc', key, key);
  return cipher.update(address, 'utf8', 'base64') + cipher.final('base64');
}

origin('upload').post('/upload/single', async context => {
  const form = await context.req.parseBody();
  const picture = Object.values(form).find(part => part instanceof File);
  if (!picture) return context.json(refuse('10301', '请选择图片'));
  const path = `upload/${randomUUID()}.jpg`;
  keepUpload(path, Buffer.from(await picture.arrayBuffer()));
  return context.json(ok({ path }));
});
