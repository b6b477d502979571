const STARTED = Date.now();
const HOUR = 3_600_000;
/** By then everybody has seen it. */
const GROWN_UP = 18;

/**
 * How far a count has come that grows with the age of something: nobody has read what has just been written. It stays as it
 * was when the sandbox started, so that whoever likes something sees one more.
 */
export const grown = (count: number, since: number) =>
  Math.round(count * Math.min(1, Math.max(0, Math.floor((STARTED - since) / HOUR)) / GROWN_UP));
