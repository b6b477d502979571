/*
 * Runs the functions for view marks over a map in place of the storage and a clock that stands
 * still, both set anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { keepMarksOf, loadViewMarks, markViewed } from './viewMarks';

/**
 * Vitest moves `vi.mock` above the imports, so the map that its factory uses must be hoisted too.
 */
const stored = vi.hoisted(() => new Map<string, string>());

vi.mock('./storage', () => ({
  load: async (key: string) => stored.get(key) ?? null,
  save: async (key: string, value: string) => void stored.set(key, value),
}));

beforeEach(() => {
  stored.clear();
  vi.useFakeTimers({ now: new Date('2025-03-01T10:00:00') });
});
afterEach(() => vi.useRealTimers());

const eleven = new Date('2025-03-01T11:00:00').getTime();

test('an announcement is held back for an hour from when it was last shown', async () => {
  // Started together, so each update must wait for the one before it or marks get lost. The number
  // 5 and the text '5' count as two ids.
  await Promise.all([markViewed(12), markViewed(5), markViewed('5')]);
  expect(await loadViewMarks()).toEqual([12, 5, '5'].map(announcementId => ({ announcementId, timestamp: eleven })));

  vi.setSystemTime(new Date('2025-03-01T10:20:00'));
  await markViewed(12);
  const [first, ...others] = await loadViewMarks();
  // 10:20 and an hour make 11:20; the renewed mark keeps its place in the list.
  expect(first).toEqual({ announcementId: 12, timestamp: eleven + 20 * 60_000 });
  expect(others).toHaveLength(2);

  // 6 has no mark and gets none.
  await keepMarksOf([{ announcementId: 12 }, { announcementId: 6 }]);
  expect(await loadViewMarks()).toEqual([first]);
});

test('marks that cannot be read count as none and are left as they are', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  stored.set('annViewTimes', '{"broken');
  await markViewed(12);
  expect(complaint).toHaveBeenCalledWith('保存數據時出現錯誤: ', expect.any(SyntaxError));
  // Parsing throws before `save` is reached.
  expect(stored.get('annViewTimes')).toBe('{"broken');
  expect(await loadViewMarks()).toEqual([]);
});
