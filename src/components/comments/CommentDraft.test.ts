/*
 * These steps run as one chain on drafts that outlive each lookup, so every expectation depends on
 * the sign-ins before it.
 */
import { expect, it } from 'vitest';

import { UserStore } from '@/stores';

import { commentDraft } from './CommentDraft';

it('keeps half-written words for their thing and their writer, also after the session has ended by itself', () => {
  const textOf = (thing: string) => commentDraft(thing).text;
  UserStore.setUserId('a');
  commentDraft('post').setText('写了一半');
  expect([textOf('post'), textOf('other post')]).toEqual(['写了一半', '']);
  UserStore.expire();
  expect(textOf('post')).toBe('写了一半');
  UserStore.logIn();
  UserStore.setUserId('b');
  expect(textOf('post')).toBe('');
  UserStore.setUserId('a');
  expect(textOf('post')).toBe('写了一半');

  // What is typed after logging out passes to "b" at b's next lookup and leaves the guests' slot,
  // so "a" still finds the older text.
  UserStore.logOut();
  expect(textOf('post')).toBe('');
  commentDraft('post').setText('先登录');
  UserStore.setUserId('b');
  expect(textOf('post')).toBe('先登录');
  UserStore.setUserId('a');
  expect(textOf('post')).toBe('写了一半');
});
