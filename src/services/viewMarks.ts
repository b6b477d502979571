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

let lastWrite: Promise<void> = Promise.resolve();

/** Holds an announcement back for an hour. One update waits for the other, or the later would undo the earlier. */
export function markViewed(announcementId: ViewMark['announcementId']) {
  const mark = { announcementId, timestamp: Date.now() + HOUR };
  lastWrite = lastWrite.then(() => write(mark));
  return lastWrite;
}

async function write(mark: ViewMark) {
  try {
    const marks = parse(await load(KEY));
    const known = marks.some(({ announcementId }) => announcementId === mark.announcementId);
    const updated = known
      ? marks.map(old => (old.announcementId === mark.announcementId ? mark : old))
      : [...marks, mark];
    await save(KEY, JSON.stringify(updated));
  } catch (error) {
    console.error('保存數據時出現錯誤: ', error);
  }
}

function parse(text: string | null): ViewMark[] {
  const marks: unknown = JSON.parse(text || '[]');
  if (!Array.isArray(marks)) throw new Error('The view marks are no list');
  return marks;
}
