/*
 * Books one refused and one accepted change, then checks the ledger backwards. The import above
 * all others is there for its side effects alone.
 */
import './services/wallet';

import { expect, it } from 'vitest';

import { personOfId } from './people';
import { book, ledger } from './purse';

it('keeps a ledger whose balances follow from each other, and end in what a person owns', () => {
  const person = personOfId('1001')!;
  expect(book(person, 'stars', -person.stars - 1, 'too much')).toBe(false);
  expect(book(person, 'stars', 5, 'found')).toBe(true);

  for (const unit of ['score', 'stars'] as const) {
    const entries = ledger.filter(entry => entry.userId === person.userId && entry.unit === unit);
    expect(entries.length).toBeGreaterThan(20);
    // Entries are newest first, so the walk starts at today's balance and takes off each change to
    // get the balance that the next, older entry must show.
    let after = person[unit];
    for (const entry of entries) {
      expect(entry.after).toBe(after);
      after -= entry.change;
      expect(after).toBeGreaterThanOrEqual(0);
    }
    expect(after).toBe(0);
  }
});
