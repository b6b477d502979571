/*
 * Checks how drafts are told apart by thing and writer, and what becomes of them when the writer
 * changes or a form has been sent. The drafts outlive a single test because they sit in a map of
 * the module, so the plain ones are blanked before each test. The helpers look the draft up anew
 * on every call, as a reopened form would.
 */
import { beforeEach, expect, it, vi } from 'vitest';

import { UserStore } from '@/stores';

import { draftOf, PLAIN_TEXT } from './drafts';

const draft = (thing = 'post') => draftOf(thing, PLAIN_TEXT);
const write = (text: string) => draft().edit({ text });
/**
 * The switch of writer outlasts the call: whatever follows in a test acts for that writer.
 */
const textFor = (writer: string, thing?: string) => {
  UserStore.setUserId(writer);
  return draft(thing).content.text;
};

// The empty id comes last, so each test begins as a guest.
beforeEach(() => {
  UserStore.logIn();
  for (const writer of ['a', 'b', '']) if (textFor(writer)) write('');
});

it('keeps half-written words for their thing and their writer, also after the session has ended by itself', () => {
  UserStore.setUserId('a');
  write('写了一半');
  expect(textFor('a', 'other post')).toBe('');
  UserStore.expire();
  expect(draft().content.text).toBe('写了一半');
  UserStore.logIn();
  expect([textFor('b'), textFor('a')]).toEqual(['', '写了一半']);
});

it("gives a guest's words to the first user who signs in, even if that one never looks at them", () => {
  write('先登录');
  UserStore.setUserId('a');
  UserStore.logOut();
  expect([textFor(''), textFor('b'), textFor('a')]).toEqual(['', '', '先登录']);
});

it('lets no empty or untouched form of a guest take the place of what a user has begun', () => {
  const open = () => draftOf('picture', PLAIN_TEXT, { text: '老图' });
  UserStore.setUserId('a');
  write('写了一半');
  open().edit({ text: '老图新解' });
  UserStore.logOut();
  expect(open().content.text).toBe('老图');
  // Typed and deleted again, this draft is blank and so not begun, which keeps it from replacing
  // the user's own at sign-in.
  write('算了');
  write('');
  UserStore.setUserId('a');
  expect([draft().content.text, open().content.text]).toEqual(['写了一半', '老图新解']);
  open().forget(open().content);
  expect(open().content.text).toBe('老图');
});

it('empties a form that was opened again while its words were being sent, but keeps what was typed since', () => {
  vi.useFakeTimers();
  const open = () => draftOf('solution', PLAIN_TEXT, {});
  open().edit({ text: '船头' });
  const { content } = open();
  const reopened = open();
  reopened.forget(content);
  expect(reopened.content.text).toBe('船头');
  vi.runAllTimers();
  expect(reopened.content.text).toBe('');
  reopened.edit({ text: '船尾' });
  expect(open().content.text).toBe('船尾');

  // Typed while the words were on their way.
  const { content: sent } = open();
  open().edit({ text: '船尾在右' });
  // The edit has replaced the content object, so `forget` no longer finds the sent one and changes
  // nothing.
  open().forget(sent);
  vi.runAllTimers();
  expect(open().content.text).toBe('船尾在右');
  vi.useRealTimers();
});
