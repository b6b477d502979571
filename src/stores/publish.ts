import type { Count, Outcome, PagedList } from '@/lib/records';
import { stripTags } from '@/lib/texts';
import { isSince } from '@/lib/times';
import { ask, type Params } from '@/services/client';

import { isMe } from './people';
import { sendSurely } from './sendSurely';
import { UserStore } from './UserStore';

/** Whether something with this time can be what was just sent. */
type IsNew = (time?: Count) => boolean;
type Find = (sent: Params, isNew: IsNew) => Promise<Outcome<number>>;

const LATEST = { page: 1, size: 10 };

const findPost: Find = ({ title, postContent }, isNew) =>
  countIn(
    ask('bbsForumPostList', { ...LATEST, postUserId: UserStore.userId }),
    row =>
      isNew(row.postTime ?? row.modifyTime ?? row.createTime) &&
      (title ? isSame(row.title || row.postTitle, title) : isSame(row.postContent ?? row.content, postContent)),
  );

/** What the user publishes, by the call that sends it: its name for the user, and how many like it are there since. */
const kinds = {
  createPostRequest: ['发布', findPost],
  createPostWithPredictionRequest: ['发布', findPost],
  /** A graphic solution of a newspaper. */
  replyTKPostRequest: [
    '发布图解',
    ({ issueId, postContent }, isNew) =>
      countIn(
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
      let count = 0;
      for (const { predictId } of own.data?.list?.filter(row => isSame(row.predictTitle, predictTitle)) ?? []) {
        const detail = await ask('requestPredictDetailById', { predictId });
        if (!detail.ok) return detail;
        if (!isNew(detail.data?.createTime)) break;
        count++;
      }
      return { ok: true, data: count };
    },
  ],
  /** A guess under a newspaper, among everybody's. */
  createPredictForGallery: [
    '发布竞猜',
    ({ bizId, predict }, isNew) =>
      countIn(
        ask('listPlayTypeForGalleryRequest', { ...LATEST, size: 20, bizId }),
        row => row.nickname === UserStore.nickname && isNew(row.createTime) && isSame(row.predict, predict),
      ),
  ],
  /** An entry for a contest. Each user has only one for each issue, so the open one must be it. */
  createPredictRequest: [
    '竞选',
    ({ bizId, predict }) =>
      countIn(
        ask('listPlayTypeWithUserForCampaign', { ...LATEST, bizFlag: 'p', bizId }),
        row => row.isHit === 'i' && isSame(row.predict, predict),
      ),
  ],
} satisfies Record<string, [name: string, find: Find]>;

/**
 * Publishes something once. Only if the answer is lost, the services are asked for the user's latest:
 *
 *     send: () => publish('createPostRequest', { forumId, title, postContent }),
 */
export function publish<K extends keyof typeof kinds>(call: K, body: Params) {
  const [name, find]: [string, Find] = kinds[call];
  // The network isn't part of the content: after a change of network it is still the same post.
  const content = { ...body, fromIp: undefined };
  return publishOnce({
    name,
    content,
    like: traitsOf(body),
    send: () => ask(call, body),
    find: isNew => find(body, isNew),
  });
}

/** What `find` goes by: the place, and the words by which the user knows it. Services may change all others. */
const traitsOf = ({ issueId, bizId, gameType, title, predictTitle, predict, postContent }: Params) => [
  issueId ?? bizId ?? gameType,
  title || predictTitle || predict || postContent,
];

type Publication<T> = {
  /** The name that messages to the user give the thing: "评论". */
  name: string;
  /** All that is sent. */
  content: unknown;
  send: () => Promise<Outcome<T>>;
  /** What others that `find` counts have in common with it; nothing where there can be no others. */
  like?: unknown[];
  /** Looks up how many such things are there that can be it. */
  find: (isNew: IsNew) => Promise<Outcome<number>>;
};

/** What has gone out since the app was started. */
const published: { traits: string; time: number }[] = [];

/** The same for what no single call sends, or finds. */
export async function publishOnce<T>({ name, content, like, send, find }: Publication<T>) {
  const sentAt = Date.now();
  const traits = like && wordsOf(JSON.stringify([UserStore.userId, name, like]));
  const outcome = await sendSurely({
    // Other words are another matter: they needn't wait.
    kind: name + JSON.stringify(content),
    name,
    content,
    send,
    evidenceBefore: [],
    async loadEvidence() {
      const found = await find(time => isSince(time, sentAt));
      if (!found.ok) return found;
      // Each of them that went out before accounts for one.
      const others = published.filter(other => other.traits === traits && isSince(other.time, sentAt));
      return { ok: true, data: (found.data ?? 0) > others.length ? ['here'] : [] };
    },
  });
  if (outcome.ok && traits) published.push({ traits, time: Date.now() });
  return outcome;
}

async function countIn<T>(list: Promise<Outcome<PagedList<T>>>, isIt: (row: T) => boolean): Promise<Outcome<number>> {
  const found = await list;
  return found.ok ? { ok: true, data: found.data?.list?.filter(isIt).length } : found;
}

/** Services may trim texts, or write them as HTML. */
const wordsOf = (value: unknown) => (Array.isArray(value) ? value.join() : stripTags(value)).replace(/\s/g, '');
export const isSame = (shown: unknown, sent: unknown) => wordsOf(shown) === wordsOf(sent);
