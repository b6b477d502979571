/*
 * Checks which accounts a payout can go to and when it must name the account itself. The three
 * accounts overlap on purpose: two belong to partner One, and the account name 'a' occurs with
 * both partners.
 */
import { expect, it } from 'vitest';

import { payoutChoices, payoutTo } from './platforms';

const first = { platName: 'One', platAccount: 'a' };
const second = { platName: 'One', platAccount: 'b' };
const other = { platName: 'Two', platAccount: 'a' };
const platforms = [{ platName: 'One' }, { platName: 'Two' }];

it('offers another account as long as a partner has none', () => {
  expect(payoutChoices(platforms, [first, second])).toEqual({ accounts: [first, second], canAdd: true });
  expect(payoutChoices(platforms, [first, other])).toEqual({ accounts: [first, other], canAdd: false });
  expect(payoutChoices(platforms, [])).toEqual({ accounts: [], canAdd: true });
  expect(payoutChoices([], [first])).toEqual({ accounts: [], canAdd: true });
});

// The account name may be left out only if the list holds exactly one account of that partner and
// it is the chosen one.
it('names the account whenever the partner alone could mean another one', () => {
  expect(payoutTo(other, 5, [first, second, other])).toEqual({ platName: 'Two', value: 5 });
  expect(payoutTo(second, 5, [first, second])).toEqual({ platName: 'One', value: 5, platAccount: 'b' });
  // The chosen one was removed elsewhere.
  expect(payoutTo(second, 5, [first])).toEqual({ platName: 'One', value: 5, platAccount: 'b' });
});
