import { expect, it, vi } from 'vitest';

import { siteIdentity } from '@/services/siteIdentity';
import { fakeServices } from '@/testing/fakeServices';
import { VelToast } from '@/ui/overlays/Toast';

import { LiveChatStore } from './LiveChatStore';

const services = fakeServices();

it('tells of every end of a request for the recommended members, also when nobody answers', async () => {
  siteIdentity.manageSiteId = '88';
  const ends: [answer: object, ok: boolean, ids: string[]][] = [
    [[{ userId: 12, nickname: '小满' }, null, { userId: '13' }], true, ['12', '13']],
    [[], false, []],
    [{ data: [] }, false, []],
    [{ status: 500 }, false, []],
  ];
  const done = vi.fn();
  await LiveChatStore.requeSttalentsList(done);
  expect(done.mock.lastCall).toEqual([false, []]);

  for (const [answer, ok, ids] of ends) {
    services.answer('/user/88/talents/recommend', answer);
    await LiveChatStore.requeSttalentsList(done);
    const [isOk, people] = done.mock.lastCall!;
    expect([isOk, people.map(({ userId }: { userId: string }) => userId)]).toEqual([ok, ids]);
  }
  expect(done).toHaveBeenCalledTimes(ends.length + 1);
  const headers = services.sent('recommend').map(sent => sent.headers);
  expect(headers.every(sent => Object.keys(sent).length === 0)).toBe(true);
});

it('looks up who follows whom, and says why that was refused', async () => {
  const toast = vi.spyOn(VelToast, 'toast').mockImplementation(() => {});
  const done = vi.fn();
  services.succeed('/relationship/batch-get', [{ targetUserId: 12, relationFlag: 1 }]);
  await LiveChatStore.relationshipBatchGetList(['12'], '2', done);
  expect(done.mock.lastCall).toEqual([true, [{ targetUserId: '12', relationFlag: '1' }]]);
  expect(services.sent('/batch-get')[0]!.body).toEqual({ targetUserIdList: ['12'], direct: '2' });

  services.succeed('/relationship/batch-get', undefined);
  await LiveChatStore.relationshipBatchGetList([], '1', done);
  expect(done.mock.lastCall).toEqual([true, []]);

  services.refuse('/relationship/batch-get', '1', '服务繁忙');
  await LiveChatStore.relationshipBatchGetList(['12'], '1', done);
  expect(done.mock.lastCall).toEqual([false, []]);
  expect(toast).toHaveBeenCalledExactlyOnceWith('服务繁忙');
});
