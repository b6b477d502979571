import {
  type ApiReply,
  complete,
  type CurrentDrawInfo,
  type IssueDrawResult,
  type IssueYearGroup,
  type LotteryTypeCode,
  type Outcome,
  type PagedList,
  type RequestCallback,
} from '@/lib/records';
import { currentDrawInfo, issueDraw, unanswered, userProfile } from '@/lib/records';
import { type ApiKey, entryUrl } from '@/services/apiTable';
import { ask, askAt, attempt, get, type Params } from '@/services/client';
import { http } from '@/services/http';
import { fetchIpData } from '@/services/identity';
import type { ReplyOf } from '@/services/replies';
import { KV_URL } from '@/services/settings';

import { tellRefusal } from './calls';
import { MarkStore } from './MarkStore';

/** Every call reports to this callback, and also returns its outcome. */
type Done<T> = RequestCallback<T> | undefined;

/** Hands over the data, or an empty record. */
function giveRecord<T>(outcome: Outcome<T>, done: Done<T>) {
  complete(done, outcome.ok, (outcome.ok && outcome.data) || ({} as T));
  return outcome;
}

type Row<L> = L extends PagedList<infer T> ? T : unknown;

function giveRows<T>(outcome: Outcome<PagedList<T>>, done: Done<T[]>) {
  complete(done, outcome.ok, (outcome.ok && outcome.data?.list) || []);
  return outcome;
}

const recordCall =
  <K extends ApiKey>(name: K) =>
  async (params: Params, done?: RequestCallback<ReplyOf<K>>) =>
    giveRecord(await ask(name, params), done);

/** Passes the reply's own flag and data on, also when the service refuses. */
const replyCall =
  <K extends ApiKey>(name: K) =>
  async (params: Params, done?: RequestCallback<ReplyOf<K>>) => {
    const outcome = await ask(name, params);
    const reply = outcome.ok ? outcome : (outcome.failure as ApiReply);
    complete(done, outcome.ok, (reply.data ?? {}) as ReplyOf<K>);
    return outcome;
  };

const rowsCall =
  <K extends ApiKey>(name: K) =>
  async (params: Params, done?: RequestCallback<Row<ReplyOf<K>>[]>) =>
    giveRows((await ask(name, params)) as Outcome<PagedList<Row<ReplyOf<K>>>>, done);

const humorGuesses = rowsCall('bbsForumPostList');
const replyToIssuePost = recordCall('replyTKPostRequest');

/** The requests of the detail screens. It keeps nothing. */
export const DetailStore = {
  /** A post. If the business service fails, the copy of the key-value service is used. */
  async bbsForumPostDetailRequest(postId: string, done?: RequestCallback<ReplyOf<'kvPostDetail'>>) {
    const outcome = await ask('bbsForumPostDetailRequest', { postId });
    if (outcome.ok) return giveRecord(outcome, done);
    const kept = await askAt('kvPostDetail', postId);
    // Only the refusal tells that a post was deleted.
    return giveRecord(kept.ok || !outcome.answered ? kept : outcome, done);
  },

  async kvPostDetailRequest(postId: string, done?: RequestCallback<ReplyOf<'kvPostDetail'>>) {
    return giveRecord(await askAt('kvPostDetail', postId), done);
  },

  getDetailByIndexRequest: recordCall('getDetailByIndexRequest'),

  async requestCurrentLottery(code: LotteryTypeCode, done?: RequestCallback<CurrentDrawInfo>) {
    const url = entryUrl('kvTkBaseRequestApi', 'gr', code, 'current');
    return giveRecord(await attempt(get(url, undefined, currentDrawInfo)), done);
  },

  /** One issue's draw as it is kept: the numbers stay one text. */
  async requestLotteryWithDate(
    code: LotteryTypeCode,
    year: number | string,
    issue: number | string,
    done?: RequestCallback<IssueDrawResult>,
  ): Promise<Outcome<IssueDrawResult>> {
    const path = ['gr', code, 'issue', year, issue].map(encodeURIComponent).join('/');
    const body = await http(`${KV_URL}/${path}`).catch(() => undefined);
    const data = issueDraw(body);
    return giveRecord(data ? { ok: true, data } : unanswered(), done);
  },

  async requestCurrentIssueList(code: LotteryTypeCode, done?: RequestCallback<IssueYearGroup[]>) {
    const outcome = await askAt('kvTkIssueListRequest', code, 'issueList');
    const years = outcome.ok && outcome.data;
    complete(done, !!years, years || []);
    return outcome;
  },

  graphicSolutionGroupListRequest: (page: number, issueId: string, done?: RequestCallback<unknown[]>) =>
    rowsCall('graphicSolutionGroupListRequest')({ page, size: 20, issueId }, done),

  listPlayTypeForGalleryRequest: (page: number, bizId: string, done?: RequestCallback<unknown[]>) =>
    rowsCall('listPlayTypeForGalleryRequest')({ page, size: 20, bizId }, done),

  postListTreeRequest: rowsCall('postListTreeRequest'),
  replyPostListTreeRequest: rowsCall('replyPostListTreeRequest'),
  newspaperIssuePost: recordCall('newspaperIssueListTreeRequest'),

  async replyTKPostRequest(params: Params, done?: RequestCallback) {
    const outcome = await replyToIssuePost(params, done);
    tellRefusal(outcome);
    return outcome;
  },

  replyPostRequest: replyCall('replyPostRequest'),

  async requestOtherUserInfoData(userId: string, done?: RequestCallback<ReplyOf<'getOtherUserinfo'>>) {
    const profile = attempt(get(entryUrl('getOtherUserinfo', userId), undefined, userProfile));
    const outcome = await MarkStore.learnFans(userId, profile);
    tellRefusal(outcome);
    return giveRecord(outcome, done);
  },

  requestRelationship: (targetUserId: string, done?: RequestCallback<ReplyOf<'requestRelationship'>>) =>
    recordCall('requestRelationship')({ targetUserId, direct: '1' }, done),

  async requestHumorGuessFormList(params: Params, done?: Parameters<typeof humorGuesses>[1]) {
    const outcome = await humorGuesses(params, done);
    tellRefusal(outcome);
    return outcome;
  },

  rankingInfoRequest: (keys: string[], userId: string, done?: RequestCallback) =>
    replyCall('rankingInfoRequest')({ keys, userId }, done),

  voteRequest: replyCall('voteRequest'),

  async addVoteRequest(
    gameType: number,
    year: number,
    issue: number | string,
    vote: string,
    voteType: string,
    done?: RequestCallback,
  ) {
    const ipInfo = await fetchIpData();
    return replyCall('addVoteRequest')({ gameType, year, issue, vote, voteType, ipInfo }, done);
  },
};
