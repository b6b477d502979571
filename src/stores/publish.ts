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

/** What the user publishes, by the call that sends it: its name for the user, and how to count the new ones with its title. */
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
  const { issueId, bizId, gameType, title, predictTitle, predict, postContent } = body;
  return publishOnce({
    name,
    title: [issueId ?? bizId ?? gameType, title || predictTitle || predict || postContent],
    // The network isn't part of the content: after a change of network it is still the same post.
    content: { ...body, fromIp: undefined },
    send: () => ask(call, body),
    find: isNew => find(body, isNew),
  });
}

type Publication<T> = {
  /** The name that messages to the user give the thing: "评论". */
  name: string;
  /** What `find` recognizes it by: where it stands, and its title or words. */
  title: unknown[];
  /** All that is sent. */
  content: unknown;
  send: () => Promise<Outcome<T>>;
  /** Counts the user's new things with this title. */
  find: (isNew: IsNew) => Promise<Outcome<number>>;
};

/** What has surely been published since the app was started, the latest at the end. */
let published: { kind: string; time: number }[] = [];
const REMEMBERED = 100;

/**
 * Milliseconds for which an earlier publication may look new. The clocks of phone and service may differ by five
 * minutes, either way.
 */
const LOOKS_NEW = 10 * 60_000;

/** The same for everything else that can be published, such as a comment. */
export function publishOnce<T>({ name, title, content, send, find }: Publication<T>) {
  const time = Date.now();
  // Things with other titles don't wait for each other.
  const kind = [UserStore.userId, name, ...title].map(wordsOf).join('\n');
  const own = { kind, time };
  const remember = () => {
    published = [...published.filter(other => other !== own), own].slice(-REMEMBERED);
  };
  return sendSurely({
    kind,
    name,
    content,
    async send() {
      const outcome = await send();
      if (outcome.ok) remember();
      return outcome;
    },
    evidenceBefore: [],
    async loadEvidence() {
      const found = await find(other => isSince(other, time));
      if (!found.ok) return found;
      const others = published.filter(other => other !== own && other.kind === kind && other.time > time - LOOKS_NEW);
      if ((found.data ?? 0) <= others.length) return { ok: true, data: [] };
      remember();
      return { ok: true, data: ['published'] };
    },
  });
}

async function countIn<T>(list: Promise<Outcome<PagedList<T>>>, isIt: (row: T) => boolean): Promise<Outcome<number>> {
  const found = await list;
  return found.ok ? { ok: true, data: found.data?.list?.filter(isIt).length } : found;
}

/** Services may trim texts, or write them as HTML. */
const wordsOf = (value: unknown) => (Array.isArray(value) ? value.join() : stripTags(value)).replace(/\s/g, '');
export const isSame = (shown: unknown, sent: unknown) => wordsOf(shown) === wordsOf(sent);
