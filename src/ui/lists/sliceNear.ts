import { windowHeight } from '@/platform/window';

/** How far beyond the window items are mounted, in windows. */
const MARGIN = 1;
/** They are unmounted a little later, so that scrolling back and forth doesn't mount them again. */
const STAY = 1.5;

/** What shows of a page that scrolls, in points. */
type Shown = {
  /** How far the page has moved. */
  offset: number;
  /** The height of what shows; 0 while it is not known. */
  height: number;
  /** Where the list begins. */
  listTop: number;
};

/** The items from `first` to before `last`, and the room of those before and after them. */
export type Slice = { first: number; last: number; before: number; after: number };

/** Which items of a column are to be mounted, when those of `mounted` are. */
export function sliceNear(heights: number[], { offset, height, listTop }: Shown, mounted?: Slice): Slice {
  const shown = height || windowHeight;
  const top = offset - listTop;
  const within = (margin: number) => {
    let [first, last, end] = [0, 0, 0];
    for (const each of heights) {
      if (end < top + shown + margin * shown) last++;
      end += each;
      if (end <= top - margin * shown) first++;
    }
    return { first, last };
  };
  const near = within(MARGIN);
  const far = within(STAY);
  const first = Math.max(far.first, Math.min(near.first, mounted?.first ?? near.first));
  const last = Math.min(far.last, Math.max(near.last, mounted?.last ?? near.last));
  return { first, last, before: sum(heights.slice(0, first)), after: sum(heights.slice(last)) };
}

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
