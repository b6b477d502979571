import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { getImage } from './getImage';
import { fastImageIcons, getFastImageIcons, imageIcons } from './imageIcons';
import { staticImages } from './staticImages';

test('every built-in picture has its file', () => {
  const paths = Object.keys(staticImages);
  const missing = paths.filter(path => !existsSync(join(__dirname, '../../../assets', path)));
  expect(missing).toEqual([]);
});

test('icon names lead to pictures, but for the two that have none', () => {
  const names = Object.keys(getFastImageIcons());
  expect(names.filter(name => !imageIcons(name))).toEqual(['icon_error', 'icon_success']);
  expect(imageIcons('mine_staremptyt')).toBe(getImage('mine/starEmpty.png'));
  expect(fastImageIcons('detail_replay')).toBe(getImage('detail/detail_replay.png'));
  expect(fastImageIcons('icon_success')).toEqual({ uri: '', cacheControl: 'immutable' });
});

test('unknown names and paths give nothing', () => {
  expect(getImage('Default_Bg.png')).toBe('');
  expect(getImage('login/login_gift.png')).toBe('');
  expect(imageIcons('constructor')).toBeUndefined();
  expect(fastImageIcons('icon_vip_10')).toBeUndefined();
});
