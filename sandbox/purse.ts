/** What people own and what became of it: every change of points and stars goes through here and stands in the ledger. */
import type { Person } from './people';

type Unit = 'score' | 'stars';

export type Entry = {
  id: string;
  userId: string;
  unit: Unit;
  /** Below 0 when it was spent. */
  change: number;
  /** What was left or there afterwards. */
  after: number;
  /** What it was for, as the ledger shows it. */
  text: string;
  time: number;
};

/** Newest first. */
export const ledger: Entry[] = [];

/** Writes down what has happened before, newest first: it ends in what the person owned when the rest began. */
export function recall(person: Person, unit: Unit, past: Pick<Entry, 'time' | 'change' | 'text'>[]) {
  const first = ledger.findLast(entry => entry.userId === person.userId && entry.unit === unit);
  let after = first ? first.after - first.change : person[unit];
  for (const { time, change, text } of past) {
    ledger.push({ id: `entry-${ledger.length + 1}`, userId: person.userId, unit, change, after, text, time });
    after -= change;
  }
}

/** Adds to what a person owns, or takes from it. Gives false, and changes nothing, when there isn't enough. */
export function book(person: Person, unit: Unit, change: number, text: string) {
  if (!Number.isFinite(change) || person[unit] + change < 0) return false;
  person[unit] += change;
  const entry = { userId: person.userId, unit, change, after: person[unit], text, time: Date.now() };
  ledger.unshift({ id: `entry-${ledger.length + 1}`, ...entry });
  return true;
}
