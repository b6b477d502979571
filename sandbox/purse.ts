/** What people own and what became of it: every change of points and stars goes through here and stands in the ledger. */
import type { Person } from './people';

type Unit = 'score' | 'stars';

export type Entry = {
  id: string;
  userId: string;
  unit: Unit;
  /** Below 0 when it was spent. */
  change: number;
  /** The balance after this change. */
  after: number;
  /** The reason, as the ledger shows it. */
  text: string;
  time: number;
};

const YEAR = 365 * 24 * 60 * 60_000;

/** Newest first. */
export const ledger: Entry[] = [];

/**
 * Adds changes from before the sandbox started, given newest first, below those that the ledger has. They lead up to
 * what the person owns; whatever they don't explain becomes one more entry, a year older than they are.
 */
export function recall(person: Person, unit: Unit, past: Pick<Entry, 'time' | 'change' | 'text'>[]) {
  const first = ledger.findLast(entry => entry.userId === person.userId && entry.unit === unit);
  let after = first ? first.after - first.change : person[unit];
  const write = ({ time, change, text }: (typeof past)[number]) => {
    ledger.push({ id: `entry-${ledger.length + 1}`, userId: person.userId, unit, change, after, text, time });
    after -= change;
  };
  past.forEach(write);
  if (after) write({ time: (past.at(-1)?.time ?? Date.now()) - YEAR, change: after, text: '历史余额转入' });
}

/** Adds to what a person owns, or takes from it. Gives false, and changes nothing, when there isn't enough. */
export function book(person: Person, unit: Unit, change: number, text: string) {
  if (!Number.isFinite(change) || person[unit] + change < 0) return false;
  person[unit] += change;
  const entry = { userId: person.userId, unit, change, after: person[unit], text, time: Date.now() };
  ledger.unshift({ id: `entry-${ledger.length + 1}`, ...entry });
  return true;
}
