/*
 * Checks that a payment isn't made twice when its answer is lost. `pay` has the ledger read before
 * sending and again after a lost answer, and a row that is new by then proves the booking. An
 * attempt without a clear result holds back further payments of the same user, whatever their
 * amount.
 */
import { expect, it, vi } from 'vitest';

import { ask } from '@/services/client';
import { delayed, fakeServices } from '@/testing/fakeServices';

import { pay } from './payments';
import { UserStore } from './UserStore';

const services = fakeServices();
const LEDGER = '/userScore/starList';
/**
 * Rows are compared as whole texts, so `createTime` keeps two payments of the same amount apart.
 */
const spent = (...amounts: number[]) =>
  services.succeed(LEDGER, {
    list: amounts.map((changeStar, place) => ({ changeStar: -changeStar, createTime: place })),
  });
const withdraw = (amount: number) =>
  pay({ unit: 'stars', amount, name: `提现${amount}星星` }, () => ask('withdrawalPlatDo', { value: amount }));
const sent = () => services.sent('/withdrawal/do').map(({ body }) => body.value);

/** Each test has a new user without earlier payments. */
let visitors = 0;
const begin = () => UserStore.setUserId(`visitor ${visitors++}`);

// What the ledger says once the answer was lost, what the same and what another payment after that come to, and what is sent.
it.each<[what: string, ledger: () => void, first: object, same: object, other: object, sent: number[]]>([
  ['booked', () => spent(20), { ok: true }, { ok: true }, { ok: true }, [20, 20, 30]],
  ['not booked', () => spent(), { ok: false, answered: false }, { ok: true }, { ok: true }, [20, 20, 30]],
  [
    'silent',
    () => services.answer(LEDGER, () => undefined),
    { ok: false, failure: { errMessage: '提现20星星的结果还不清楚，请稍后再试' } },
    { ok: false, failure: { errMessage: '提现20星星的结果还不清楚，请稍后再试' } },
    { ok: false, failure: { errMessage: '提现20星星的结果还不清楚，请稍后再试' } },
    [20],
  ],
])('a payment whose answer is lost, and the ledger is %s', async (_, later, first, same, other, expected) => {
  begin();
  spent();
  // The ledger changes at the moment the payment is sent, so the reading before it is still empty.
  services.answer('/withdrawal/do', () => later());
  expect(await withdraw(20)).toMatchObject(first);
  services.succeed('/withdrawal/do', null);
  expect(await withdraw(20)).toMatchObject(same);
  // With a silent ledger 30 is held back too, and the message names the 20 that is in doubt.
  expect(await withdraw(30)).toMatchObject(other);
  expect(sent()).toEqual(expected);
});

it('learns later that a payment went through, and calls no other one a success', async () => {
  for (const [amount, end] of [
    [20, { ok: true }],
    [30, { ok: false, answered: true, failure: { errMessage: '刚才的提现20星星已成功，这次没有发送' } }],
  ] as const) {
    begin();
    spent();
    services.answer('/withdrawal/do', () => services.answer(LEDGER, () => undefined));
    expect(await withdraw(20)).toMatchObject({ ok: false, answered: false });
    spent(20);
    expect(await withdraw(amount)).toMatchObject(end);
  }
  // Each round sent its first 20 and nothing else: the ledger proved the repeated one, and the 30
  // was turned away.
  expect(sent()).toEqual([20, 20]);
});

it('pays once also where the phone denies that it has a network', async () => {
  begin();
  spent();
  // The ledger has answered just before the payment, so the phone's claim is ignored. Otherwise
  // the lost answer would count as a certain failure, although the 20 was booked.
  vi.stubGlobal('navigator', { onLine: false });
  services.answer('/withdrawal/do', () => spent(20));
  expect(await withdraw(20)).toMatchObject({ ok: true });
  vi.unstubAllGlobals();
});

it('lets a payment wait for one that is still under way', async () => {
  begin();
  spent();
  const slow = delayed<object>();
  services.answer('/withdrawal/do', slow.answer);
  // The first call registers itself before it waits for anything, so the second finds it, waits
  // for its end and takes over its success without sending.
  const both = [withdraw(20), withdraw(20)];
  await expect.poll(sent).toEqual([20]);
  slow.give({ success: true });
  expect(await Promise.all(both)).toMatchObject([{ ok: true }, { ok: true }]);
  expect(sent()).toEqual([20]);
});

it('sends nothing without a network, and nothing is in doubt after that', async () => {
  begin();
  services.answer(LEDGER, () => undefined);
  expect(await withdraw(20)).toMatchObject({ ok: false, answered: false });
  expect(sent()).toEqual([]);
  spent();
  services.succeed('/withdrawal/do', null);
  // The ledger couldn't be read before, so the 20 didn't go out and leaves nothing to wait for.
  expect(await withdraw(30)).toMatchObject({ ok: true });
});
