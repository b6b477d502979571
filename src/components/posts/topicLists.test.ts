import { expect, it } from 'vitest';

import { emitEvent } from '@/lib/events';
import { delayed, fakeServices } from '@/testing/fakeServices';

import { PostChanges } from './PostChanges';
import { topicPages } from './topicPages';

const services = fakeServices();
const posts = (name: string, count: number) => Array.from({ length: count }, (_, index) => ({ id: `${name}${index}` }));

it('goes on from the kept list to the search, each page from the end of the one before', async () => {
  services.answer('/post/allTopic/1', { data: posts('kept', 3) });
  const found = [posts('a', 20), posts('b', 20), posts('c', 2)];
  services.answer('/search/topic/query', () => {
    const place = services.sent('/search/topic/query').length;
    return { success: true, data: { list: found[place - 1], scrollId: `s${place}` } };
  });

  const load = topicPages(1, posts('at hand', 2) as never);
  const ids = async (page: number) => {
    const answer = await load(page);
    return [answer?.rows[0]?.id, answer?.rows.length, answer?.more];
  };
  expect(await ids(1)).toEqual(['at hand0', 2, true]);
  expect(await ids(2)).toEqual(['a0', 20, true]);
  expect(await ids(3)).toEqual(['b0', 20, true]);
  expect(await ids(1)).toEqual(['kept0', 3, true]);
  expect(await ids(2)).toEqual(['c0', 2, false]);
  expect(services.sent('/search/topic/query').map(({ body }) => body.scrollId)).toEqual([undefined, 's1', undefined]);
});

it('knows whom the user follows, and drops answers about an earlier list', async () => {
  const changes = new PostChanges();
  const stop = changes.listen();
  const [mine, other] = [
    { id: '1', postUserId: '7', readCount: 1 },
    { id: '2', postUserId: '8' },
  ] as const;
  const late = delayed<unknown>();
  services.answer('/relationship/batch-get', late.answer);
  const earlier = changes.ask([other]);
  services.succeed('/relationship/batch-get', [
    { targetUserId: 7, relationFlag: '2' },
    { targetUserId: '8', relationFlag: '0' },
  ]);
  services.succeed('/topicCountInfo', [{ id: 1, readCount: 90, threadCount: 5 }]);
  await changes.ask([mine, other]);
  late.give({ success: true, data: [{ targetUserId: '8', relationFlag: '1' }] });
  await earlier;
  expect(changes.applyTo(mine)).toMatchObject({ isFollow: 'y', readCount: 90, replyCount: 5 });
  expect(changes.applyTo(other).isFollow).toBe('n');

  emitEvent('DETAIL_NOTE_STATUS_CHANGES', { postUserId: '8', isFollow: 'y' });
  expect(changes.applyTo(other).isFollow).toBe('y');
  stop();
  emitEvent('DETAIL_NOTE_STATUS_CHANGES', { postUserId: '8', isFollow: 'n' });
  expect(changes.applyTo(other).isFollow).toBe('y');
});
