import { list, number, record, textOrNumber } from '@/lib/read';

import { load, save } from './storage';

/** When an announcement that the popup has shown may show again. */
export type ViewMark = { announcementId: number | string; timestamp: number };

const KEY = 'annViewTimes';
const HOUR = 3_600_000;

/** Marks that can't be read count as none. */
export async function loadViewMarks(): Promise<ViewMark[]> {
  try {
    return parse(await load(KEY));
  } catch {
    return [];
  }
}

/** Holds an announcement back for an hour. */
export function markViewed(announcementId: ViewMark['announcementId']) {
  const mark = { announcementId, timestamp: Date.now() + HOUR };
  return update(marks =>
    marks.some(old => old.announcementId === announcementId)
      ? marks.map(old => (old.announcementId === announcementId ? mark : old))
      : [...marks, mark],
  );
}

/** Forgets the marks of all announcements but these. */
export function keepMarksOf(announcements: { announcementId?: ViewMark['announcementId'] | null }[]) {
  const ids = new Set(announcements.map(({ announcementId }) => announcementId));
  return update(marks => marks.filter(({ announcementId }) => ids.has(announcementId)));
}

type Change = (marks: ViewMark[]) => ViewMark[];

let lastWrite: Promise<void> = Promise.resolve();

/** One update waits for the other, or the later would undo the earlier. */
function update(change: Change) {
  lastWrite = lastWrite.then(() => write(change));
  return lastWrite;
}

async function write(change: Change) {
  try {
    const marks = parse(await load(KEY));
    await save(KEY, JSON.stringify(change(marks)));
  } catch (error) {
    console.error('保存數據時出現錯誤: ', error);
  }
}

function parse(text: string | null) {
  const marks = viewMarks(JSON.parse(text || '[]'));
  if (!marks) throw new Error('The view marks are no list');
  return marks;
}

const viewMarks = list(record<ViewMark>({ announcementId: textOrNumber, timestamp: number }, 'announcementId'));
