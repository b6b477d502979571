/*
 * Checks that spending sends an amount again only once the balance shows that it has not gone out.
 * The withdrawals sent are counted, as an outcome alone doesn't tell whether a request was made.
 */
import { expect, it } from 'vitest';

import { ask } from '@/services/client';
import { UserStore } from '@/stores';
import { fakeServices } from '@/testing/fakeServices';

import { spending } from './balance';

const services = fakeServices();
const sendOnce = () => ask('withdrawalPlatDo', { value: 20 });

it('sends nothing more until it is known what became of an amount whose answer was lost', async () => {
  UserStore.setBalance({ score: 0, starBalance: 100 });
  const spend = spending('stars');
  expect(await spend(20, sendOnce)).toMatchObject({ ok: false, answered: false });
  expect(await spend(20, sendOnce)).toMatchObject({ ok: false, answered: false });
  expect(services.sent('/withdrawal/do')).toHaveLength(1);

  // Had the 20 gone out, 100 - 20 = 80 would be left. The balance says just that, so the next call
  // reports success without sending.
  services.succeed('/userScore/balance', { score: 0, starBalance: 80 });
  expect(await spend(20, sendOnce)).toMatchObject({ ok: true });
  expect(services.sent('/withdrawal/do')).toHaveLength(1);
});

it('sends an amount again that has not gone out', async () => {
  UserStore.setBalance({ score: 0, starBalance: 100 });
  services.succeed('/userScore/balance', { score: 0, starBalance: 100 });
  const spend = spending('stars');
  expect(await spend(20, sendOnce)).toMatchObject({ ok: false });
  // The balance still says 100 and not 80, so this time the amount is sent a second time.
  services.succeed('/withdrawal/do', null);
  expect(await spend(20, sendOnce)).toMatchObject({ ok: true });
  expect(services.sent('/withdrawal/do')).toHaveLength(2);
});
