/** Chance that repeats itself: the same text always gives the same numbers, so every start shows the same community. */
export function chance(seed: string) {
  let state = 2166136261;
  for (const character of seed) state = Math.imul(state ^ character.codePointAt(0)!, 16777619);

  /** A number from 0 to just below 1. */
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  /** A whole number from `low` to `high`, both included. */
  const between = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));
  const pick = <T>(list: readonly T[]) => list[between(0, list.length - 1)]!;
  /** Some different entries, in any order. */
  const some = <T>(list: readonly T[], count: number) => {
    const left = [...list];
    return Array.from({ length: Math.min(count, left.length) }, () => left.splice(between(0, left.length - 1), 1)[0]!);
  };
  return { next, between, pick, some, happens: (probability: number) => next() < probability };
}

export type Chance = ReturnType<typeof chance>;
