import { expect, it } from 'vitest';

import type { ChatLotteryMsg } from './records';
import * as rooms from './roomMessages';

const live = (frame: object) => rooms.normalizeRoomFrame(rooms.decodeMessage(JSON.stringify(frame))!);
const old = rooms.adaptHistoryRowToMessage;

it('shows what people write as they wrote it, and opens all that is JSON around it', () => {
  for (const msg of ['42', '{"a":1}', '[1, 2]', ' hello ']) {
    const body = JSON.stringify({ userId: 201, type: '0', msg });
    expect(live({ code: 3011, body }).body).toEqual({ userId: '201', type: 0, msg });
    expect(old({ msgId: 1, body, replyMsg: msg })).toMatchObject({ body: { msg }, replyMsg: msg });
    expect(old({ msgId: 1, userId: 201, msg })?.body?.msg).toBe(msg);
  }
  const paper = JSON.stringify({ seriesName: '跑狗图', thumbnailImages: JSON.stringify([{ imgPath: 'a.jpg' }]) });
  const shared = { userId: '201', type: 3, msg: paper };
  const opened = { seriesName: '跑狗图', thumbnailImages: [{ imgPath: 'a.jpg' }] };
  expect(live({ code: 3011, body: JSON.stringify(shared) }).body?.msg).toEqual(opened);
  expect(live({ code: 3011, body: shared }).body?.msg).toEqual(opened);
  expect(old({ ...shared, type: '3x', replyType: 3, replyMsg: paper })).toMatchObject({
    body: { msg: opened },
    replyMsg: opened,
  });
});

it('reads frames and rows in all their forms', () => {
  expect(live({ userId: 5, type: '0', msg: 'hi', sid: 77 })).toMatchObject({
    code: 3011,
    msgId: '77',
    body: { userId: '5', type: 0, msg: 'hi' },
  });
  expect(live({ code: 3007, body: '{"userId":9001}' }).body?.userId).toBe('9001');
  expect(live({ code: 3011, msgId: 0, body: { sid: 3, atUserId: 7 } })).toMatchObject({ msgId: '0', atUserIds: 7 });
  expect(live({ code: 3009 })).toEqual({ code: 3009 });

  expect(old({ userId: 5, content: 'hi' })?.body?.msg).toBe('hi');
  expect(old({ userId: 5, msgId: 1, content: 'hi' })?.body?.msg).toBe('');
  expect(old({ msgId: 1, atUserIds: ['7'], body: { nickname: '小美', atUserIds: ['8'] } })).toMatchObject({
    body: { nickname: '小美' },
    atUserIds: ['7'],
  });
  expect([old(null), old('x'), old({ msgId: 1, msg: 'hi' })]).toEqual([undefined, undefined, undefined]);
});

it('gives a shared draw the animals of its own year', () => {
  const draw = { type: 4, userId: '1', msg: { openNo: ['01', 49], openTime: '2026-01-10 21:32:32' } };
  const { openCode, totalParity } = rooms.enrichLotteryAndCreationInMessage(old(draw)!).body!.msg as ChatLotteryMsg;
  expect(openCode?.map(({ value, pet }) => value + pet)).toEqual(['01蛇', '49蛇']);
  expect(totalParity).toBe('双');
  expect(rooms.enrichLotteryAndCreationInMessage(old({ type: 4, userId: '1', msg: {} })!).body?.msg).toMatchObject({
    openCode: [],
    totalSize: '小',
  });
});

/** Whatever somebody puts into a message, others must be able to read on. */
const nested = `${'['.repeat(4000)}${']'.repeat(4000)}`;
const unwritable = { toString: 1, valueOf: 1 };
it.each<[type: number, msg: unknown, shown: unknown]>([
  [5, { title: { a: 1 }, nickname: ['x'], attachments: [{ url: {} }, 7] }, { id: undefined, title: undefined }],
  [5, { id: 'p-1', title: '红波', attachments: [{ url: 'a.jpg' }] }, { id: 'p-1', img: 'a.jpg' }],
  [5, { id: 'row', postId: 'p-1', attachments: [{ url: 'a.jpg', forumPostId: 9 }] }, { id: '9' }],
  [3, { issueId: unwritable, thumbnailImages: 'x', likeCount: {} }, { issueId: undefined, thumbnailImages: undefined }],
  [4, { issue: unwritable, openNo: [{}, '07'], openTime: unwritable }, { issue: undefined, openNo: ['07'] }],
  [4, 'no draw', { openCode: [] }],
  [1, { url: 'a.jpg' }, 'a.jpg'],
  [0, unwritable, undefined],
  [1, [unwritable], undefined],
  [3, nested, undefined],
  [5, 'no post', undefined],
])('takes from a message of kind %i only what can be read: %j', (type, msg, shown) => {
  const sent = { userId: '201', nickname: unwritable, type, msg };
  const messages = [live({ code: 3011, msgId: unwritable, body: sent }), old({ createTime: unwritable, body: sent })!];
  for (const message of messages) {
    expect(rooms.isRenderableHistoryMessage(message)).toBe(shown !== undefined);
    expect(message.body?.nickname).toBeUndefined();
    const content = rooms.enrichLotteryAndCreationInMessage(message).body?.msg;
    if (typeof shown === 'object') expect(content).toMatchObject(shown!);
    else expect(content).toBe(shown);
    expect(typeof rooms.buildReplyPreviewText(message)).toBe('string');
  }
});

it('tells a message in one line', () => {
  const line = (type: number, msg?: unknown) => rooms.buildReplyPreviewText({ body: { type, msg } });
  expect([line(0, ' 在吗 '), line(1, 'a.jpg'), line(3, { seriesName: '' }), line(4, { issue: 120 }), line(4)]).toEqual([
    '在吗',
    '图片...',
    '图纸...',
    '第120期开奖结果',
    '第期开奖结果',
  ]);
  expect([line(5, { title: '红波' }), line(2, 'x')]).toEqual(['创作...红波', '']);
  expect(rooms.getReplyPreviewFromApiFields({ code: 3011, replyType: '5', replyMsg: '{"title":"红波"}' })).toBe(
    '创作...红波',
  );
});
