/*
 * Checks the table of built-in pictures against the files on disk, and the lookups by name and by
 * path against that table.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { expect, test } from 'vitest';

import { findImage, getImage } from './getImage';
import { fastImageIcons, getFastImageIcons, type IconName, imageIcons } from './imageIcons';
import { staticImages } from './staticImages';

// This looks one way only: a file without an entry in the table goes unnoticed.
test('every built-in picture has its file', () => {
  const paths = Object.keys(staticImages);
  const missing = paths.filter(path => !existsSync(join(__dirname, '../../../assets', path)));
  expect(missing).toEqual([]);
});

test('icon names lead to pictures, but for the two that have none', () => {
  const names = Object.keys(getFastImageIcons()) as IconName[];
  // The order counts here: it is that of the keys which getFastImageIcons returns.
  expect(names.filter(name => !imageIcons(name))).toEqual(['icon_error', 'icon_success']);
  expect(imageIcons('mine_staremptyt')).toBe(getImage('mine/starEmpty.png'));
  expect(fastImageIcons('detail_replay')).toBe(getImage('detail/detail_replay.png'));
  expect(fastImageIcons('icon_success')).toEqual({ uri: '', cacheControl: 'immutable' });
});

// The type checker reports an expect-error mark whose line compiles, so these lines guard the
// types as well. "constructor" shows that inherited properties do not pass for icons.
test('unknown names and paths give nothing, and the compiler refuses them', () => {
  expect(findImage('mine/icon_vip_10.png')).toBe('');
  // @ts-expect-error
  expect(getImage('Default_Bg.png')).toBe('');
  // @ts-expect-error
  expect(getImage('login/login_gift.png')).toBe('');
  // @ts-expect-error
  expect(imageIcons('constructor')).toBeUndefined();
  // @ts-expect-error
  expect(fastImageIcons('icon_vip_10')).toBeUndefined();
});
