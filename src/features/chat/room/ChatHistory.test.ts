/*
 * Runs `ChatHistory` against fake services and checks which messages its list holds, and in what
 * order. The cases cover paging back, live messages that overlap with history, catching up after a
 * lost connection, replies, day labels, duplicates and trimming. Message ids are plain numbers in
 * rising order, so a whole list can be compared with a range. Answers have to be set up before the
 * call that asks for them.
 */
import { expect, it, vi } from 'vitest';

import type { ChatMessage } from '@/lib/records';
import { delayed, fakeServices } from '@/testing/fakeServices';

import { ChatHistory } from './ChatHistory';
import { formatHistoryDateSeparatorLabel } from './displayItems';

/**
 * Shared by the tests below. Their counts of sent requests rely on that record being empty when a
 * test begins.
 */
const services = fakeServices();
const HISTORY = '/history/messages';

/**
 * A row as the service sends it: a numeric id and the body as JSON text. `more` comes last and can
 * replace a field, even with undefined.
 */
const row = (id: number, more: object = {}) => ({
  msgId: id,
  code: 3011,
  createTime: 1000 * id,
  body: JSON.stringify({ userId: '201', type: 0, msg: `words ${id}` }),
  ...more,
});
/** The rows of these ids, newest first. */
const rows = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, place) => row(to - place));
/**
 * A message as it comes in live: the id is text, the body an object, and there is no `createTime`.
 */
const live = (id: number): ChatMessage => ({
  code: 3011,
  msgId: String(id),
  body: { userId: '201', type: 0, msg: 'x' },
});

const ids = ({ messageList }: ChatHistory) => messageList.map(({ msgId }) => Number(msgId));
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, place) => from + place);

/**
 * Gives a history whose first page is loaded. A page of 30 rows leaves `hasMoreHistory` true; a
 * shorter one ends it. With 25 or more messages shown, no further page is fetched by itself.
 */
async function open(page: object[]) {
  services.succeed('/user/batchList', [{ userId: '201', nickname: '小美' }]);
  services.succeed(HISTORY, page);
  const history = new ChatHistory('501');
  await history.loadInitialChatHistoryMessages();
  return history;
}

it('reads back page by page, past pages that show nothing, and tries again what failed', async () => {
  const history = await open(rows(61, 90));
  expect(ids(history)).toEqual(range(61, 90));
  expect(history.messageList[0]?._userInfoData?.nickname).toBe('小美');

  // A failed page leaves the cursor at 61 and the 30 messages in place, so the next call asks for
  // the same page again.
  services.refuse(HISTORY, '500');
  await history.loadMoreChatHistoryMessages();
  expect([history.hasFailed, history.hasMoreHistory, ids(history).length]).toEqual([true, true, 30]);

  // Thirty rows that aren't shown still count as a full page, and the cursor moves on to 31.
  const hidden = rows(31, 60).map(each => ({ ...each, code: 3008 }));
  services.answer(HISTORY, ({ body }) => ({ success: true, data: body.beforeMsgId === '61' ? hidden : rows(30, 30) }));
  await history.loadMoreChatHistoryMessages();
  await history.loadMoreChatHistoryMessages();
  // First load, failed attempt, its repetition, then the page before 31. That last one has a
  // single row, so 30 is the room's beginning.
  expect(services.sent(HISTORY).map(({ body }) => body.beforeMsgId)).toEqual([undefined, '61', '61', '31']);
  expect([ids(history)[0], history.beginning?.msgId]).toEqual([30, '30']);
});

it('shows once what comes live and in the history, and fills the gap of a lost connection', async () => {
  const slow = delayed<object>();
  services.succeed('/user/batchList', []);
  services.answer(HISTORY, slow.answer);
  const history = new ChatHistory('501');
  const first = history.loadInitialChatHistoryMessages();
  // Both arrive while the first page is still on its way. 30 is in that page as well, 31 isn't and
  // has to stay behind it.
  history.handleNewMessage(live(30));
  history.handleNewMessage(live(31));
  slow.give({ success: true, data: rows(1, 30) });
  await first;
  history.handleNewMessage(live(31));
  expect(ids(history)).toEqual(range(1, 31));

  // Leaves 32 to 34 missing. The page 6 to 35 overlaps with the list up to 31, so the three are
  // put in after 31 and before 35.
  history.handleNewMessage(live(35));
  services.succeed(HISTORY, rows(6, 35));
  await history.loadMissedMessages();
  expect(ids(history)).toEqual(range(1, 35));
});

it('shows the answer of the newer one when two first loads are under way', async () => {
  const [older, newer] = [delayed<object>(), delayed<object>()];
  services.succeed('/user/batchList', []);
  const history = new ChatHistory('501');
  services.answer(HISTORY, older.answer);
  // With no page loaded yet, `loadMissedMessages` does a first load.
  const first = history.loadMissedMessages();
  // The older request must be out before the answer is replaced, or both calls would wait for the
  // newer one.
  await vi.waitFor(() => expect(services.sent(HISTORY)).toHaveLength(1));
  services.answer(HISTORY, newer.answer);
  const second = history.loadMissedMessages();
  // Comes after the second load has begun, so its page is dropped and 1 to 30 don't show up.
  older.give({ success: true, data: rows(1, 30) });
  await first;
  newer.give({ success: true, data: rows(3, 32) });
  await second;
  expect(ids(history)).toEqual(range(3, 32));
});

it('begins again at the latest after a long absence, and keeps what is said while it catches up', async () => {
  const history = await open(rows(1, 30));
  services.answer(HISTORY, ({ body }) => {
    // The first request has no `beforeMsgId` and gets 471 to 500; the next gets 441 to 470, and so
    // on.
    const before = Number(body.beforeMsgId ?? 501);
    // From the second page on, 501 is said while the loading goes on; it comes four times and is
    // kept once.
    if (before < 501) history.handleNewMessage(live(501));
    return { success: true, data: rows(before - 30, before - 1) };
  });
  await history.loadMissedMessages();
  // Five pages of 30 reach back to 351 without meeting 30, the newest known message. So 1 to 30
  // are dropped, and 501 is kept because it wasn't there when catching up began.
  expect(ids(history)).toEqual(range(351, 501));
});

it('tells what a message answers, and leads there once the list has it', async () => {
  const answers = [
    row(90, { replyMsgId: 89 }),
    row(89, { replyMsgId: 5 }),
    row(88, { replyMsgId: 4, replyType: 1, replyMsg: 'a.jpg' }),
    ...rows(61, 87),
  ];
  const history = await open(answers);
  // The last three messages, oldest first: 88, 89 and 90.
  const told = () => history.messageList.slice(-3).map(each => [history.replyPreview(each), history.jumpTarget(each)]);
  // 88 answers a message outside the list but brings its own preview fields, 89 has nothing to
  // show but the general words, and 90 answers 89, which is there to jump to.
  expect(told()).toEqual([
    ['图片...', undefined],
    ['稍早的讯息...', undefined],
    ['words 89', '89'],
  ]);
  // Now 5 is in the list, so 89 gets its real words and a target.
  services.succeed(HISTORY, rows(5, 6));
  await history.loadMoreChatHistoryMessages();
  expect(told()[1]).toEqual(['words 5', '5']);
});

it('names each day before its first message', async () => {
  const midnight = new Date(2026, 11, 23).getTime();
  const at = (id: number, createTime?: number) => row(id, { createTime });
  // Oldest first: 1 is the last moment of the day before, 2 falls exactly on midnight and begins
  // the new day, 3 has no time and begins none, 4 is on the same day as 2.
  const history = await open([at(4, midnight + 2), at(3), at(2, midnight), at(1, midnight - 1)]);
  expect(history.displayItems.map(({ beginsDay }) => beginsDay)).toEqual([true, true, false, false]);
  expect(formatHistoryDateSeparatorLabel(midnight)).toBe('2026年12月23日 星期三');
  const [first] = history.displayItems;
  history.handleNewMessage(live(5));
  // The same object, not just an equal one: a new message at the end doesn't rebuild the items
  // before it.
  expect(history.displayItems[0]).toBe(first);
});

it('shows once what comes twice: rows of a page, frames without an id, and invitations that the app has told', async () => {
  const unnamed = row(90, { msgId: undefined });
  const history = await open([unnamed, unnamed, row(89), row(89)]);
  expect(history.messageList.map(({ createTime }) => createTime)).toEqual([89_000, 90_000]);
  // Without an id or a time, as the app adds it; `more` turns it into a row from the service.
  const invited = (nickname: string, more: object = {}) => ({ code: 5001, body: { nickname }, ...more });
  history.handleNewMessage(invited('小美'));
  history.handleNewMessage(invited('小美'));
  history.handleNewMessage(invited('老船长'));
  // 89, 90 and one notice for each nickname: the repeated one equals the last message and is left
  // out.
  expect(history.messageList).toHaveLength(4);

  services.succeed(HISTORY, [invited('小美', { msgId: 91, createTime: 91_000 }), unnamed, row(89)]);
  // The service's notice 91 replaces the app's own for the same nickname and goes right after 90.
  // The second call finds nothing new and changes nothing.
  await history.loadMissedMessages();
  await history.loadMissedMessages();
  expect(history.messageList.slice(2).map(({ msgId, body }) => [msgId, body?.nickname])).toEqual([
    ['91', '小美'],
    [undefined, '老船长'],
  ]);
});

it('keeps a long conversation short, and finds the rest again', async () => {
  const history = await open(rows(1, 10));
  // Makes 601 messages, one above the limit of 600; with 600 `forgetOldest` would do nothing.
  for (let id = 11; id <= 601; id++) history.handleNewMessage(live(id));
  history.forgetOldest();
  // Half of the limit stays: the last 300, from 302 on.
  expect(ids(history)).toEqual(range(302, 601));
  services.succeed(HISTORY, rows(272, 301));
  await history.loadMoreChatHistoryMessages();
  // The first page had only 10 rows and so ended the history. Trimming opens it again and sets the
  // cursor to the oldest message kept.
  expect(services.sent(HISTORY).at(-1)!.body).toMatchObject({ beforeMsgId: '302' });
  expect(ids(history)).toEqual(range(272, 601));
});
