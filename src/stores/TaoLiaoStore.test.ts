/*
 * Runs seven store calls against a faked service and checks what the completion of each one
 * receives. A table row pairs a call and its path with three expected payloads, in the order
 * success, refusal, no answer. The test body goes through its answers in the same order, so the
 * two have to be changed together.
 */
import { describe, expect, it, vi } from 'vitest';

import type { CreatePredictionRequest } from '@/lib/records';
import { fakeServices } from '@/testing/fakeServices';

import { TaoLiaoStore } from './TaoLiaoStore';

const services = fakeServices();
const list = [{ playTypeCode: 'tx' }];
/**
 * The refusal carries rows as well, so a call that hands on rows after a refusal, such as the
 * types of play, differs visibly from one that hands on the reply or its message.
 */
const refusal = { success: false, errCode: 'E500062', errMessage: '已购买', data: { list } };
const sale = {} as CreatePredictionRequest;
const reply = (data?: unknown) => expect.objectContaining({ success: true, data });
const refused = expect.objectContaining({ errCode: 'E500062', errMessage: '已购买' });
const error = expect.objectContaining({ message: expect.any(String) });

type Call = (done: (...end: unknown[]) => void) => Promise<unknown>;

describe('tells how a call has ended, once, each in its own words', () => {
  it.each<[name: string, path: string, call: Call, done: unknown, refused: unknown, lost: unknown]>([
    [
      'a purchase',
      '/buy',
      done => TaoLiaoStore.buyPurchasesRequest({ predictionId: '1', guaranteed: 'n' }, done),
      undefined,
      refused,
      undefined,
    ],
    ['types of play', '/type/list', done => TaoLiaoStore.requestPredictList('r', done), list, list, undefined],
    [
      'a sale',
      '/createPreferredChoicePredict',
      done => TaoLiaoStore.createPreferredChoicePredict(sale, done),
      reply({ list }),
      refused,
      error,
    ],
    [
      'an application',
      '/expertApply',
      done => TaoLiaoStore.applyExpert(done),
      undefined,
      '已购买',
      '申请失败，请稍后重试',
    ],
    [
      'a board',
      '/sixKing',
      done => TaoLiaoStore.sixKingRequest(1, 10, 1, 'tx', '3', 'n', done),
      expect.objectContaining({ list }),
      refused,
      {},
    ],
    [
      'statistics',
      '/expertStatistics',
      done => TaoLiaoStore.expertStatisticsRequest({}, done),
      list,
      refused,
      undefined,
    ],
    [
      'a campaign',
      '/listPlayTypeForCampaign',
      done => TaoLiaoStore.listPlayTypeForCampaignRequest({}, done),
      expect.objectContaining({ list: expect.any(Array) }),
      '已购买',
      error,
    ],
  ])('%s', async (_, path, call, ...ends) => {
    // The last entry makes the fake give no reply, which leads to the third payload of a row.
    const answers = [{ success: true, data: { list } }, refusal, undefined];
    for (const [index, answer] of answers.entries()) {
      services.answer(path, () => answer);
      const done = vi.fn();
      await call(done);
      // Comparing the whole list of calls also proves that the completion ran exactly once.
      expect(done.mock.calls).toEqual([[index === 0, ends[index]]]);
    }
  });
});
