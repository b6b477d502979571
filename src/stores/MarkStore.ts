import { makeObservable, observable, reaction, runInAction } from 'mobx';

import { CommonString } from '@/lib/constants';
import { addEventListener } from '@/lib/events';
import {
  type Count,
  type ForumPostRecord,
  isLost,
  type LikeTargetFlag,
  type Outcome,
  type PostCounts,
  type RelationBatchEntry,
  type UserProfile,
  type YesNoFlag,
} from '@/lib/records';
import { ask } from '@/services/client';
import { keepTrying } from '@/services/keepTrying';
import { VelToast } from '@/ui/overlays/Toast';

import { tellFailure } from './calls';
import { Known, moment } from './Known';
import { type FollowOptions, followRequest, markCalls } from './markCalls';
import { sendSurely } from './sendSurely';
import { openSignIn } from './signIn';
import { UserStore } from './UserStore';

/** What can be liked or kept: its kind, its id, and what it belongs to. */
export type MarkTarget = { flag: LikeTargetFlag; id: string; ref: string };

/** What a row says of its likes or favourites, or should show: whether the user's own is among them, and how many. */
type Mark = { isOn?: boolean; count?: Count };

/** The counts of a post, and whether the user's own like and favourite are among them. */
type PostNews = PostCounts & { isLike?: boolean; isCollect?: boolean };

const emptyMarks = () => ({
  /** The user's changes that the service hasn't confirmed yet. */
  wishes: observable.map<string, boolean>(),
  /** Whom the user follows, and what the user likes and keeps. */
  marks: new Known<boolean>(),
  posts: new Known<PostNews>(),
  issueLikes: new Known<Count>(),
  /** How many people follow somebody, from the loaded profiles. */
  fans: new Known<number>(),
});

const followKey = (userId: string) => `follow ${userId}`;
const likeKey = (flag: LikeTargetFlag, id: string) => `like ${flag} ${id}`;
const favouriteKey = (flag: LikeTargetFlag, id: string) => `keep ${flag} ${id}`;

/**
 * Whom the user follows, what they like and keep, and how many others do. Rows may be older or the same for all users,
 * so these values replace theirs: a change on one screen shows on all.
 */
class Marks {
  /** Starts empty for each user. */
  private held = emptyMarks();

  constructor() {
    makeObservable<Marks, 'held'>(this, { held: observable.ref });
    // After an expired session the marks stay: the user is the same.
    reaction(
      () => UserStore.isLogin && UserStore.userId,
      () => UserStore.isExpired || this.forget(),
    );
    addEventListener('DETAIL_NOTE_STATUS_CHANGES', change => {
      if (change?.postUserId) this.held.marks.set(followKey(change.postUserId), change.isFollow === 'y');
    });
    addEventListener('DETAIL_BOTTOM_NUM_CHANGES', change => {
      if (change?.postId) this.learnCounts(change.postId, change);
    });
    addEventListener('ISSUE_DETAIL_LIKE_CHANGES', change => {
      if (change?.targetId) this.held.issueLikes.set(change.targetId, change.likeCount);
    });
  }

  /** Whether the user follows a person, given what a row says. */
  isFollowed = (userId: string, said = false) => this.isOn(followKey(userId)) ?? said;

  /** A like and a favourite as a row should show them, given what it says. */
  likeOf = ({ flag, id }: MarkTarget, row: Mark) => this.shown(likeKey(flag, id), row);
  favouriteOf = ({ flag, id }: MarkTarget, row: Mark) => this.shown(favouriteKey(flag, id), row);

  /** How many like a newspaper, for cards that know nothing of the user's own like. */
  likesOfIssue = (issueId = '', said?: Count | null) => this.held.issueLikes.get(issueId) ?? said;

  /** How many people follow a person, given what the person's profile says. */
  fansOf = (userId = '', said?: number) => this.held.fans.get(userId) ?? said;

  /** A post as it should be shown. */
  applyTo(post: ForumPostRecord): ForumPostRecord {
    const id = post.postId || post.id || '';
    const row = withNewerCounts(post, this.held.posts.get(id));
    const like = this.shown(likeKey('p', id), { isOn: isYes(row.isLike), count: row.likeCount });
    const favourite = this.shown(favouriteKey('p', id), { isOn: isYes(row.isCollect), count: row.favoriteCount });
    return {
      ...row,
      isFollow: flagOf(this.isFollowed(post.postUserId ?? '', isYes(post.isFollow))),
      isLike: flagOf(like.isOn),
      likeCount: like.count,
      isCollect: flagOf(favourite.isOn),
      favoriteCount: favourite.count,
    };
  }

  /**
   * Likes what isn't liked yet, or takes the like back. These three say whether the service has taken the change, and
   * tell the user.
   */
  toggleLike(target: MarkTarget, shown: Mark) {
    const { flag, id, ref } = target;
    const key = likeKey(flag, id);
    return this.change(key, !shown.isOn, async isOn => {
      const send = () => markCalls.likeToggleRequest(ref, id, flag);
      const outcome = await toggleSurely({ key, name: '喜欢', shown, isOn, send, ask: () => isLiked(target) });
      if (outcome.ok) VelToast.toast(isOn ? CommonString.LikeOk : CommonString.LikeCancel);
      else if (!outcome.answered) tellFailure(outcome);
      return outcome.ok;
    });
  }

  toggleFavourite(target: MarkTarget, shown: Mark) {
    const { flag, id, ref } = target;
    const key = favouriteKey(flag, id);
    return this.change(key, !shown.isOn, async isOn => {
      const send = () => markCalls.favoriteToggleRequest(ref, id, flag);
      const outcome = await toggleSurely({ key, name: '收藏', shown, isOn, send, ask: () => isKept(target) });
      if (outcome.ok) VelToast.toast(isOn ? CommonString.CollectOk : CommonString.CollectCancel);
      else tellFailure(outcome);
      return outcome.ok;
    });
  }

  follow(userId: string, wanted: boolean, options?: FollowOptions) {
    const { fans } = this.held;
    return this.change(followKey(userId), wanted, async isOn => {
      const { ok } = await followRequest(userId, isOn, { tellsSilence: true, ...options });
      if (!ok) return false;
      VelToast.toast(isOn ? CommonString.FocusOk : CommonString.FocusCancel);
      const known = fans.get(userId);
      if (known !== undefined) fans.set(userId, known + (isOn ? 1 : -1));
      return true;
    });
  }

  /**
   * For posts that are loaded without the user's own marks: loads whether the user follows their authors, and the
   * latest counts. Repeats it when another user signs in, until the returned function is called.
   */
  lookUp(posts: ForumPostRecord[]) {
    const askAll = () => {
      if (!posts.length) return;
      void this.lookUpFollows(posts.flatMap(({ postUserId }) => postUserId || []));
      void this.lookUpCounts(posts);
    };
    return reaction(() => this.held, askAll, { fireImmediately: true });
  }

  /** Loads which of these people the user follows, and returns the outcome. */
  lookUpFollows(userIds: string[]) {
    return this.untilAnswered(async () => {
      const answer = ask('relationshipBatchGetList', { targetUserIdList: [...new Set(userIds)], direct: '1' });
      await this.learnFollows(answer.then(outcome => (outcome.ok && outcome.data) || []));
      return answer;
    });
  }

  /** Stores whom the user follows, from an answer that is requested right now. */
  async learnFollows(answer: Promise<RelationBatchEntry[]>) {
    const { marks } = this.held;
    const asked = moment();
    const relations = await answer;
    // After an expired session the services answer as they do for guests.
    if (UserStore.isExpired) return;
    for (const { targetUserId, relationFlag } of relations) {
      marks.set(followKey(targetUserId), relationFlag === '1' || relationFlag === '2', asked);
    }
  }

  /** Stores the number of somebody's followers, from a profile that is requested right now. Returns the profile. */
  async learnFans(userId: string, profile: Promise<Outcome<UserProfile>>) {
    const { fans } = this.held;
    const asked = moment();
    const outcome = await profile;
    if (outcome.ok && outcome.data) fans.set(userId, outcome.data.fansCount ?? 0, asked);
    return outcome;
  }

  /** The latest counts alone, for posts whose authors don't show. */
  lookUpCounts(posts: ForumPostRecord[]) {
    const ids = posts.map(({ id, postType }) => ({ id, type: postType || 'p' }));
    return this.untilAnswered(async () => {
      const asked = moment();
      const outcome = await ask('bbsForumPostTopicCountInfo', ids);
      for (const { id, ...counts } of (outcome.ok && outcome.data) || []) this.learnCounts(id, counts, asked);
      return outcome;
    });
  }

  /**
   * Gives the first answer. One that got lost is asked for until it comes, or another person signs in: for five minutes,
   * then only on a retry signal, since nobody tells when the rows are gone.
   */
  private async untilAnswered<T>(look: () => Promise<Outcome<T>>) {
    const { held } = this;
    const first = await look();
    if (isLost(first)) keepTrying(async () => held !== this.held || look(), { hasFailed: true, pauses: 6 });
    return first;
  }

  private learnCounts(id: string, { likeCount, threadCount, favoriteCount, readCount }: PostCounts, since?: number) {
    const { marks, posts } = this.held;
    const isLike = marks.get(likeKey('p', id));
    const isCollect = marks.get(favouriteKey('p', id));
    posts.set(id, { likeCount, threadCount, favoriteCount, readCount, isLike, isCollect }, since);
  }

  private isOn = (key: string) => this.held.wishes.get(key) ?? this.held.marks.get(key);

  /** Corrects the count of a row if the user has changed the mark since the row was loaded. */
  private shown(key: string, row: Mark): Mark {
    const isOn = this.isOn(key) ?? row.isOn;
    if (row.isOn === undefined || row.isOn === isOn) return { isOn, count: row.count };
    return { isOn, count: Math.max(0, (Number(row.count) || 0) + (isOn ? 1 : -1)) };
  }

  /**
   * Shows a change at once, and sends it. Each mark has one request at a time; if the user changes it again meanwhile,
   * the last change is sent next. A refused change is taken back.
   */
  private async change(key: string, wanted: boolean, send: (isOn: boolean) => Promise<boolean>) {
    if (UserStore.isExpired) {
      void openSignIn();
      return false;
    }
    // For a guest the service only answers that they must sign in.
    if (!UserStore.isLogin) return send(wanted);
    const { wishes, marks } = this.held;
    const isUnderWay = wishes.has(key);
    runInAction(() => wishes.set(key, wanted));
    if (isUnderWay) return false;

    let isOn = !wanted;
    while (wishes.get(key) === !isOn && (await send(!isOn))) {
      isOn = !isOn;
      marks.set(key, isOn);
    }
    runInAction(() => wishes.delete(key));
    return isOn === wanted;
  }

  private forget = () => {
    runInAction(() => {
      // Running changes end after their current request.
      this.held.wishes.clear();
      this.held = emptyMarks();
    });
  };
}

type Toggle<T> = {
  key: string;
  name: string;
  /** The mark as the row showed it. */
  shown: Mark;
  isOn: boolean;
  send: () => Promise<Outcome<T>>;
  /** Loads the mark from the services. */
  ask: () => Promise<Outcome<boolean>>;
};

/**
 * Sends a toggle only if it is needed, since a second one would undo the first. When an answer was lost or the mark
 * isn't known yet, the services are asked for the mark.
 */
async function toggleSurely<T>({ key, name, shown, isOn, send, ask: isMarked }: Toggle<T>): Promise<Outcome<T>> {
  const loadEvidence = async (): Promise<Outcome<string[]>> => {
    const found = await isMarked();
    return found.ok ? { ok: true, data: [String(found.data)] } : found;
  };
  if (shown.isOn === undefined) {
    const now = await isMarked();
    if (now.ok && now.data === isOn) return { ok: true, data: undefined };
  }
  return sendSurely({ kind: key, name, content: isOn, send, evidenceBefore: [String(!isOn)], loadEvidence });
}

async function isLiked({ flag, id, ref }: MarkTarget): Promise<Outcome<boolean>> {
  const found = await ask('batchResourceFlagRequest', [{ resourceFlag: flag, targetId: id, targetRef: ref }]);
  return found.ok ? { ok: true, data: !!found.data?.[0]?.isLike } : found;
}

/** Whether the user keeps something. Only the request for its details tells that. */
async function isKept({ flag, id }: MarkTarget): Promise<Outcome<boolean>> {
  if (flag === 'p') {
    const post = await ask('bbsForumPostDetailRequest', { postId: id });
    return post.ok ? { ok: true, data: post.data?.isCollect === 'y' } : post;
  }
  const found = await (flag === 't'
    ? ask('gameTypeNewspaperIssueGetDetailStatsRequest', { issueId: id })
    : ask('requestGraphicSolutionDetail', { postId: id }));
  return found.ok ? { ok: true, data: found.data?.favoriteStatus === 'y' } : found;
}

/** Adds newer counts to a post. The number of readers only grows, so a higher one is newer. */
function withNewerCounts(post: ForumPostRecord, news?: PostNews): ForumPostRecord {
  if (!news || Number(post.readCount) > Number(news.readCount)) return post;
  const { isLike, isCollect, ...counts } = news;
  return {
    ...post,
    ...counts,
    // Cards show the comments by this name.
    replyCount: counts.threadCount,
    isLike: flagOf(isLike) ?? post.isLike,
    isCollect: flagOf(isCollect) ?? post.isCollect,
  };
}

/** Undefined while it isn't known. */
export const isYes = (flag?: YesNoFlag) => (flag === undefined ? undefined : flag === 'y');
const flagOf = (isOn?: boolean): YesNoFlag | undefined => (isOn === undefined ? undefined : isOn ? 'y' : 'n');

export const MarkStore = new Marks();
