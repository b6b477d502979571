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

/** Each picture counts a little, so that one of another format spoils nothing. */
function learnUsual(folder: string, shape: number) {
  const before = usualIn.get(folder);
  const usual = before === undefined ? shape : before + (shape - before) / 4;
  usualIn.set(folder, usual);
  if (before?.toFixed(1) !== usual.toFixed(1)) void save(KEPT, JSON.stringify(Object.fromEntries(usualIn)));
}

/** What a list offers to the pictures in its cards, so that no card moves once it shows. */
export type CardPlace = {
  /** The shapes with which pictures have shown before they told their own. They keep them for as long as the list is open. */
  guesses: Map<string, number>;
  /** Hides the card until the function that this returns is called. Calls `giveUp` when people would wait too long. */
  hide: (giveUp: () => void) => () => void;
};
export const PlaceOfCard = createContext<CardPlace | undefined>(undefined);

/**
 * Returns a picture's height by width once it is known, a function that takes its size, and an estimate until then: what is
 * usual among its neighbours, or else `usual`.
 */
export function useShape(path: string, usual: number, known?: number) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // The estimate of the first drawing stays: if it followed every picture that loads, the page would keep moving.
  const [neighbours] = useState(() => usualIn.get(folderOf(path)));
  const expected = neighbours ?? usual;
  const keep = (shape: number) => {
    if (!shapes.has(path)) learnUsual(folderOf(path), shape);
    shapes.set(path, shape);
  };
  if (known && known !== shapes.get(path)) keep(known);

  const place = useContext(PlaceOfCard);
  const shape = place?.guesses.get(path) ?? shapes.get(path);
  const isMissing = !!path && !shape;
  useLayoutEffect(() => {
    if (isMissing && place) return place.hide(() => place.guesses.set(path, expected));
  }, [path, isMissing, place, expected]);

  const learn = ({ width, height }: { width: number; height: number }) => {
    if (!width || !height) return;
    keep(height / width);
    redraw();
  };
  return [shape, learn, expected] as const;
}
