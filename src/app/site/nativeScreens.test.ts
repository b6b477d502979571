import { expect, it } from 'vitest';

import { WEB_URL } from '@/services/settings';

import { nativeScreenOf } from './nativeScreens';

it('knows which pages exist as screens', () => {
  const gallery = [
    `${WEB_URL}/beauty`,
    `${WEB_URL}/beauty/`,
    `${WEB_URL}/beauty?x=1#top`,
    `${WEB_URL.toUpperCase()}/beauty//?lt=a6`,
  ];
  const pages = [
    `${WEB_URL}/Beauty`,
    `${WEB_URL}/beauty/42`,
    `${WEB_URL}?next=/beauty`,
    'https://other.example/beauty',
    `${WEB_URL}.other.example/beauty`,
    '/beauty',
    undefined,
  ];
  expect(gallery.map(nativeScreenOf)).toEqual(gallery.map(() => 'BeautyGallery'));
  expect(pages.map(nativeScreenOf)).toEqual(pages.map(() => undefined));
});
