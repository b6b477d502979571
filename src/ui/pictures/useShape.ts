import { createContext, useContext, useLayoutEffect, useReducer, useState } from 'react';

import { number, table } from '@/lib/read';
import { load, save } from '@/services/storage';

/** Heights by width of the pictures seen so far: one that comes back takes its room at once. */
const shapes = new Map<string, number>();
/** Their usual height by folder: what lies there mostly has one format. */
const usualIn = new Map<string, number>();

/** A list is drawn before its first picture tells its shape, so the device keeps what was usual at the last start. */
const KEPT = 'pictureShapes';
void load(KEPT)
  .then(text => {
    const kept = table(number)(JSON.parse(text ?? '{}')) ?? {};
    for (const [folder, shape] of Object.entries(kept)) if (!usualIn.has(folder)) usualIn.set(folder, shape);
  })
  // What can't be read counts as nothing.
  .catch(() => {});

const folderOf = (path: string) => path.split('/', 1)[0]!;

/** Folders in which a guess is often far off. */
const mixed = new Set<string>();
const TOLERANCE = 0.05;

/** Each picture counts a little, so that one of another format spoils nothing. */
function learnUsual(folder: string, shape: number) {
  const before = usualIn.get(folder);
  if (before !== undefined && Math.abs(shape - before) > TOLERANCE) mixed.add(folder);
  const usual = before === undefined ? shape : before + (shape - before) / 4;
  usualIn.set(folder, usual);
  if (before?.toFixed(1) !== usual.toFixed(1)) void save(KEPT, JSON.stringify(Object.fromEntries(usualIn)));
}

/** Pictures that a list has waited for. It does so once: what has shown without its picture never goes again. */
const waitedFor = new Set<string>();

/** Takes that a picture's height can't be guessed yet, and gives what to call once it is known or no longer matters. */
export const AwaitShape = createContext<(() => () => void) | undefined>(undefined);

/** Returns a picture's height by width once it is known, a function that takes its size, and an estimate until then. */
export function useShape(path: string, known?: number) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // A guess that changed with every other picture would move the page more often than none.
  const [expected] = useState(() => usualIn.get(folderOf(path)));
  const keep = (shape: number) => {
    if (!shapes.has(path)) learnUsual(folderOf(path), shape);
    shapes.set(path, shape);
  };
  if (known && known !== shapes.get(path)) keep(known);

  const awaitShape = useContext(AwaitShape);
  const isAwaited = !!path && !shapes.has(path) && (expected === undefined || mixed.has(folderOf(path)));
  useLayoutEffect(() => {
    if (!isAwaited || !awaitShape || waitedFor.has(path)) return;
    waitedFor.add(path);
    return awaitShape();
  }, [path, isAwaited, awaitShape]);

  const learn = ({ width, height }: { width: number; height: number }) => {
    if (!width || !height) return;
    keep(height / width);
    redraw();
  };
  return [shapes.get(path), learn, expected] as const;
}
