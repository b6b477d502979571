import { useReducer } from 'react';

/** Heights by width of the pictures seen so far: one that comes back takes its room at once. */
const shapes = new Map<string, number>();

/** How high a picture is for its width, as soon as that is known, and what to call with its size. */
export function useShape(path: string, known?: number) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  if (known) shapes.set(path, known);

  const learn = ({ width, height }: { width: number; height: number }) => {
    if (!width || !height) return;
    shapes.set(path, height / width);
    redraw();
  };
  return [shapes.get(path), learn] as const;
}
