import type { Count, Outcome, PagedList } from '@/lib/records';
import { stripTags } from '@/lib/texts';
import { isSince } from '@/lib/times';
import { ask, type Params } from '@/services/client';

import { isMe } from './people';
import { sendSurely } from './sendSurely';
import { UserStore } from './UserStore';

/** Whether something that has this time can be what was sent. */
type IsNew = (time?: Count) => boolean;
type Find = (sent: Params, isNew: IsNew) => Promise<Outcome<boolean>>;

const LATEST = { page: 1, size: 10 };

const findPost: Find = ({ title, postContent }, isNew) =>
  among(
    ask('bbsForumPostList', { ...LATEST, postUserId: UserStore.userId }),
    row =>
      isNew(row.postTime ?? row.modifyTime ?? row.createTime) &&
      (title ? isSame(row.title || row.postTitle, title) : isSame(row.postContent ?? row.content, postContent)),
  );

/** What the user publishes, by the call that sends it: what the user knows it by, and how it is found once it is there. */
const kinds = {
  createPostRequest: ['发布', findPost],
  createPostWithPredictionRequest: ['发布', findPost],
  /** What the user reads out of a newspaper. */
  replyTKPostRequest: [
    '发布图解',
    ({ issueId, postContent }, isNew) =>
      among(
        ask('graphicSolutionGroupListRequest', { ...LATEST, issueId }),
        row => isMe(row.postUserId) && isNew(row.postTime) && isSame(row.postContent, postContent),
      ),
  ],
  /** A prediction for sale. Only its own page tells when it was published. */
  createPreferredChoicePredict: [
    '发布心水',
    async ({ gameType, predictTitle }, isNew) => {
      const own = await ask('MySalesRequest', { ...LATEST, gameType });
      if (!own.ok) return own;
      const latest = own.data?.list?.find(row => isSame(row.predictTitle, predictTitle));
      if (!latest) return { ok: true, data: false };
      const detail = await ask('requestPredictDetailById', { predictId: latest.predictId });
      return detail.ok ? { ok: true, data: isNew(detail.data?.createTime) } : detail;
    },
  ],
  /** A guess under a newspaper, among everybody's. */
  createPredictForGallery: [
    '发布竞猜',
    ({ bizId, predict }, isNew) =>
      among(
        ask('listPlayTypeForGalleryRequest', { ...LATEST, size: 20, bizId }),
        row => row.nickname === UserStore.nickname && isNew(row.createTime) && isSame(row.predict, predict),
      ),
  ],
  /** A part in a contest. One may take part once in an issue, so the open one is it. */
  createPredictRequest: [
    '竞选',
    ({ bizId, predict }) =>
      among(
        ask('listPlayTypeWithUserForCampaign', { ...LATEST, bizFlag: 'p', bizId }),
        row => row.isHit === 'i' && isSame(row.predict, predict),
      ),
  ],
} satisfies Record<string, [name: string, find: Find]>;

/**
 * Publishes what the user has written once, whatever becomes of the answer. Nothing is asked before; when the answer is
 * lost, the services are asked for the user's latest:
 *
 *     send: () => publish('createPostRequest', { forumId, title, postContent }),
 */
export function publish<K extends keyof typeof kinds>(call: K, body: Params) {
  const [name, find]: [string, Find] = kinds[call];
  // Whoever is in another network by now still means the same.
  const content = { ...body, fromIp: undefined };
  return publishOnce({ name, content, send: () => ask(call, body), find: isNew => find(body, isNew) });
}

type Publication<T> = {
  /** The name that messages to the user give the thing: "评论". */
  name: string;
  /** All that is sent. */
  content: unknown;
  send: () => Promise<Outcome<T>>;
  /** Looks up whether the thing has been published. */
  find: (isNew: IsNew) => Promise<Outcome<boolean>>;
};

/** The same for what no single call sends, or finds. */
export function publishOnce<T>({ name, content, send, find }: Publication<T>) {
  const sentAt = Date.now();
  return sendSurely({
    // Other words are another matter: they needn't wait.
    kind: name + JSON.stringify(content),
    name,
    content,
    send,
    before: [],
    async traces() {
      const found = await find(time => isSince(time, sentAt));
      return found.ok ? { ok: true, data: found.data ? ['here'] : [] } : found;
    },
  });
}

async function among<T>(list: Promise<Outcome<PagedList<T>>>, isIt: (row: T) => boolean): Promise<Outcome<boolean>> {
  const found = await list;
  return found.ok ? { ok: true, data: !!found.data?.list?.some(isIt) } : found;
}

/** Services may trim texts, or write them as HTML. */
const wordsOf = (value: unknown) => (Array.isArray(value) ? value.join() : stripTags(value)).replace(/\s/g, '');
export const isSame = (shown: unknown, sent: unknown) => wordsOf(shown) === wordsOf(sent);
