/**
 * Moves this process's clock to the noon of one and the same day. What people have written by then and which draw comes next
 * is the same in every run of the tests, and no draw is under way. `TEST_TIME` looks at another time.
 */
const { now } = Date;
const time = process.env.TEST_TIME ?? '2026-12-24T12:00+08:00';

/** How far the clock was moved, in milliseconds. What this process starts goes by the same clock. */
export const CLOCK_MOVED = Number((process.env.CLOCK_MOVED ??= String(Date.parse(time) - now())));

globalThis.Date = datesBy(() => now() + CLOCK_MOVED);

/**
 * A `Date` that goes by another clock. Tests send this function to browsers as text, so it can't use anything around
 * it.
 */
export function datesBy(now: () => number, Real = Date) {
  return class extends Real {
    constructor(...given: []) {
      super(...(given.length ? given : ([now()] as never)));
    }
    static override now() {
      return now();
    }
  } as DateConstructor;
}
