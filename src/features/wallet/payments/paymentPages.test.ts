/*
 * Runs the two payment loaders against fake services. The first test checks from the answers when
 * a list has more pages; the second reads the request bodies that were sent, to check the period's
 * bounds and their names.
 */
import { expect, it } from 'vitest';

import { fakeServices } from '@/testing/fakeServices';

import { topUpPages, withdrawalPages } from './paymentPages';

const services = fakeServices();
const rows = (count: number) => Array.from({ length: count }, (_, id) => ({ payOrderId: id }));

it('ends where the service says that all rows have come, or on a short page', async () => {
  const more = async (page: number, list: object[], total?: number | string) => {
    services.succeed('/payOrderList', { list, total });
    const outcome = await topUpPages()(page);
    return outcome.ok && outcome.data?.more;
  };
  // Ten rows of twenty have come, so more remain; the total may also arrive as text.
  expect(await more(1, rows(10), '20')).toBe(true);
  // Page 2 of 10 reaches 20, so even a full page is the last.
  expect(await more(2, rows(10), 20)).toBe(false);
  // Nine rows are fewer than the ten asked for, which ends the list although the total says 40.
  expect(await more(2, rows(9), 40)).toBe(false);
  expect(await more(1, rows(10))).toBe(false);
});

it('asks all pages of a period for the same time, by the names that each call has', async () => {
  services.succeed('/withdrawal/list', { list: rows(10), total: 12 });
  const outcome = await withdrawalPages(1)(1);
  // The first page's mark goes along, so that both pages cover the same stretch of time.
  await withdrawalPages(1)(2, outcome.ok ? outcome.data?.mark : undefined);
  const [first, second] = services.sent('/withdrawal/list').map(({ body }) => body);
  expect(first).toMatchObject({ page: 1, size: 10, endTime: expect.any(Number), startTime: expect.any(Number) });
  expect(second).toEqual({ ...first, page: 2 });

  services.succeed('/payOrderList', {});
  await topUpPages(1)(1);
  // Period 0 has no bounds, so neither time may appear among the keys.
  await topUpPages()(1);
  const [bound, unbound] = services.sent('/payOrderList').map(({ body }) => Object.keys(body).sort());
  expect(bound).toEqual(['beginCreateTime', 'endCreateTime', 'page', 'size']);
  expect(unbound).toEqual(['page', 'size']);
});
