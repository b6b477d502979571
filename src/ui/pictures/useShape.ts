import { useReducer, useState } from 'react';

/** Heights by width of the pictures seen so far: one that comes back takes its room at once. */
const shapes = new Map<string, number>();
/** The latest of them by folder: what lies there mostly has one format. */
const latestIn = new Map<string, number>();

const folderOf = (path: string) => path.split('/', 1)[0]!;

/**
 * How high a picture is for its width: as soon as that is known, what to call with its size, and what may be expected
 * until then.
 */
export function useShape(path: string, known?: number) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // A guess that changed with every other picture would move the page more often than none.
  const [expected] = useState(() => latestIn.get(folderOf(path)));
  const keep = (shape: number) => {
    shapes.set(path, shape);
    latestIn.set(folderOf(path), shape);
  };
  if (known && known !== shapes.get(path)) keep(known);

  const learn = ({ width, height }: { width: number; height: number }) => {
    if (!width || !height) return;
    keep(height / width);
    redraw();
  };
  return [shapes.get(path), learn, expected] as const;
}
