import type {
  ApiReply,
  CurrentDrawInfo,
  IssueDrawResult,
  IssueYearGroup,
  LotteryTypeCode,
  PagedList,
  RequestCallback,
  UserInfo,
} from '@/lib/records';
import { entryUrl, type ApiKey } from '@/services/apiTable';
import { get, type Params, request } from '@/services/client';
import { http } from '@/services/http';
import { fetchIpData } from '@/services/identity';
import { KV_URL } from '@/services/settings';
import { VelToast } from '@/ui/overlays/Toast';

import { attempt, type Outcome } from './attempt';
import { issueYears } from './SingletonStore';

type Rows = object[];

/** Hands over the data, or an empty record. */
function giveRecord<T extends object>(outcome: Outcome<T>, done?: RequestCallback<T>) {
  if (outcome.ok) done?.(true, outcome.data ?? ({} as T));
  else done?.(false, {} as T);
}

function giveRows<T>(outcome: Outcome<PagedList<T>>, done: RequestCallback<T[]>) {
  if (outcome.ok) done(true, outcome.data?.list ?? []);
  else done(false, []);
}

function showRefusal(outcome: Outcome<unknown>) {
  if (!outcome.ok && outcome.answered && outcome.failure.errMessage) VelToast.toast(outcome.failure.errMessage);
}

const recordCall =
  <T extends object = object>(name: ApiKey) =>
  async (params: Params, done: RequestCallback<T>) =>
    giveRecord(await attempt(() => request<T>(name, params)), done);

/** Passes the reply's own flag and data on, also when the service refuses. */
const replyCall = (name: ApiKey) => async (params: Params, done: RequestCallback<object>) => {
  const outcome = await attempt(() => request<object>(name, params));
  if (outcome.ok) done(true, outcome.data ?? {});
  else done(false, (outcome.failure as ApiReply<object>).data ?? {});
};

const rowsCall =
  <T = Rows[number]>(name: ApiKey) =>
  async (params: Params, done: RequestCallback<T[]>) =>
    giveRows(await attempt(() => request<PagedList<T>>(name, params)), done);

/** The requests of the detail screens. It keeps nothing; every operation ends in its completion. */
export const DetailStore = {
  /** A post; the key-value copy serves when the business service doesn't. */
  async bbsForumPostDetailRequest(postId: string, done: RequestCallback<object>) {
    const outcome = await attempt(() => request<object>('bbsForumPostDetailRequest', { postId }));
    if (outcome.ok) done(true, outcome.data ?? {});
    else await DetailStore.kvPostDetailRequest(postId, done);
  },

  async kvPostDetailRequest(postId: string, done: RequestCallback<object>) {
    giveRecord(await attempt(() => get<object>(entryUrl('kvPostDetail', postId))), done);
  },

  getDetailByIndexRequest: recordCall('getDetailByIndexRequest'),

  async requestCurrentLottery(code: LotteryTypeCode, done?: RequestCallback<CurrentDrawInfo>) {
    const url = entryUrl('kvTkBaseRequestApi', 'gr', code, 'current');
    giveRecord(await attempt(() => get<CurrentDrawInfo>(url)), done);
  },

  /** One issue's draw as it is kept: the numbers stay one text. */
  async requestLotteryWithDate(
    code: LotteryTypeCode,
    year: number | string,
    issue: number | string,
    done?: RequestCallback<IssueDrawResult>,
  ) {
    const body = await http(`${KV_URL}/gr/${code}/issue/${year}/${issue}`).catch(() => undefined);
    if (body && typeof body === 'object') done?.(true, body);
    else done?.(false, {});
  },

  async requestCurrentIssueList(code: LotteryTypeCode, done?: RequestCallback<IssueYearGroup[]>) {
    const url = entryUrl('kvTkIssueListRequest', code, 'issueList');
    const outcome = await attempt(() => get<Record<string, IssueYearGroup>>(url));
    if (outcome.ok && outcome.data) done?.(true, issueYears(outcome.data));
    else done?.(false, []);
  },

  graphicSolutionGroupListRequest: (page: number, issueId: string, done: RequestCallback<Rows>) =>
    rowsCall('graphicSolutionGroupListRequest')({ page, size: 20, issueId }, done),

  listPlayTypeForGalleryRequest: (page: number, bizId: string, done: RequestCallback<Rows>) =>
    rowsCall('listPlayTypeForGalleryRequest')({ page, size: 20, bizId }, done),

  postListTreeRequest: rowsCall('postListTreeRequest'),
  replyPostListTreeRequest: rowsCall('replyPostListTreeRequest'),
  newspaperIssuePost: recordCall('newspaperIssueListTreeRequest'),

  async replyTKPostRequest(params: Params, done: RequestCallback<object>) {
    const outcome = await attempt(() => request<object>('replyTKPostRequest', params));
    giveRecord(outcome, done);
    showRefusal(outcome);
  },

  replyPostRequest: replyCall('replyPostRequest'),

  async requestOtherUserInfoData(userId: string, done: RequestCallback<UserInfo>) {
    const outcome = await attempt(() => get<UserInfo>(entryUrl('getOtherUserinfo', userId)));
    showRefusal(outcome);
    giveRecord(outcome, done);
  },

  requestRelationship: (targetUserId: string, done: RequestCallback<object>) =>
    recordCall('requestRelationship')({ targetUserId, direct: '1' }, done),

  async requestHumorGuessFormList(params: Params, done: RequestCallback<Rows>) {
    const outcome = await attempt(() => request<PagedList<object>>('bbsForumPostList', params));
    showRefusal(outcome);
    giveRows(outcome, done);
  },

  rankingInfoRequest: (keys: string[], userId: string, done: RequestCallback<object>) =>
    replyCall('rankingInfoRequest')({ keys, userId }, done),

  voteRequest: replyCall('voteRequest'),

  async addVoteRequest(
    gameType: number,
    year: number,
    issue: number | string,
    vote: string,
    voteType: string,
    done: RequestCallback<object>,
  ) {
    const ipInfo = await fetchIpData();
    await replyCall('addVoteRequest')({ gameType, year, issue, vote, voteType, ipInfo }, done);
  },
};
