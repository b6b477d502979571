import { windowHeight } from '@/platform/window';

/** How far beyond the window items are mounted, in windows. */
const MARGIN = 1;

/** What shows of a page that scrolls, in points. */
type Shown = {
  /** How far the page has moved. */
  offset: number;
  /** The height of what shows; 0 while it is not known. */
  height: number;
  /** Where the list begins. */
  listTop: number;
};

/** Which items of a column lie near the window, and how high those before and after them are. */
export function sliceNear<T>(items: T[], heightOf: (item: T) => number, { offset, height, listTop }: Shown) {
  const shown = height || windowHeight;
  const margin = MARGIN * shown;
  const top = offset - listTop - margin;
  const bottom = top + shown + 2 * margin;
  const slice = { first: 0, last: 0, before: 0, after: 0 };
  let end = 0;
  for (const item of items) {
    const start = end;
    end += heightOf(item);
    if (end <= top) {
      slice.first++;
      slice.before = end;
    }
    if (start < bottom) slice.last++;
    else slice.after += end - start;
  }
  return slice;
}
