const STARTED = Date.now();
const HOUR = 3_600_000;
/** Hours until everybody who reads something has seen it. */
const HOURS_TO_GROW = 18;

/**
 * How far a count, such as that of readers, has come when it grows with the age of what it belongs to. It only grows
 * until the sandbox starts, so that whoever likes something while it runs sees exactly one more.
 */
export const grown = (count: number, since: number) =>
  Math.round(count * Math.min(1, Math.max(0, Math.floor((STARTED - since) / HOUR)) / HOURS_TO_GROW));
