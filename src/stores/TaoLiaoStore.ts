import {
  type ApiReply,
  type BuyPredictionRequest,
  type CampaignEntry,
  type CampaignRecord,
  type CreatePredictionRequest,
  type ExpertRankEntry,
  type ExpertStatisticsPeriod,
  type Failure,
  type PagedList,
  type PlayTypeNode,
  type PredictionRecord,
  type RequestCallback,
} from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { attempt, type Params, request } from '@/services/client';
import type { ReplyOf } from '@/services/replies';
import { Loading } from '@/ui/overlays/Loading';

/**
 * Sends a call and reports its end once to `done`, with a value for each case: success, refusal, or no answer. Returns
 * the outcome, too.
 */
async function send<K extends ApiKey, D extends (...end: never) => void>(
  name: K,
  body: Params,
  done: D | undefined,
  given: (reply: ApiReply<ReplyOf<K>>) => Payload<D, true>,
  refused: (reply: ApiReply<ReplyOf<K>>) => Payload<D, false>,
  unanswered: (error: Failure) => Payload<D, false>,
) {
  const call = request(name, body);
  const outcome = await attempt(call);
  const tell = done as ((ok: boolean, payload: unknown) => void) | undefined;
  if (outcome.ok) tell?.(true, given(await call));
  else tell?.(false, outcome.answered ? refused(await call) : unanswered(outcome.failure));
  return outcome;
}

/** What a completion takes after a success or a failure. */
type Payload<D, Ok extends boolean> = D extends (...end: infer E) => void ? Extract<E, [Ok, unknown]>[1] : never;

const nothing = () => undefined;
const itself = <T>(end: T) => end;
const reason = ({ errMessage }: ApiReply) => errMessage;
const dataOf = <T>({ data }: ApiReply<T>) => data;
const rowsOf = <T>({ data }: ApiReply<{ list?: T[] }>) => data?.list;

type Told = RequestCallback<undefined, undefined>;
type ToldWhy = RequestCallback<undefined, string | undefined>;
type GotReply = RequestCallback<ApiReply, ApiReply | Failure>;
type GotRows<T, F = undefined> = RequestCallback<T[] | undefined, F | undefined>;
type GotCampaign = RequestCallback<CampaignRecord | undefined, string | Failure | undefined>;
type GotEntries = RequestCallback<CampaignEntry[] | undefined, string | Failure | undefined>;

/**
 * The requests of the prediction market, of its boards and campaigns. The caller shows the messages after a failure.
 */
export const TaoLiaoStore = {
  createPostAction: (body: Params, done?: Told) =>
    Loading.during(undefined, () => send('createPostRequest', body, done, nothing, nothing, nothing)),

  requestPredictList: (bizFlag: 'r' | 'p' | 't', done?: GotRows<PlayTypeNode, PlayTypeNode[]>) =>
    TaoLiaoStore.requestPredictListWithParam({ bizFlag }, done),

  requestPredictListWithParam: (
    body: { bizFlag: 'r' | 'p' | 't'; gameType?: number },
    done?: GotRows<PlayTypeNode, PlayTypeNode[]>,
  ) => send('requestPredictList', body, done, rowsOf, rowsOf, nothing),

  /** Puts a prediction on sale. */
  createPreferredChoicePredict: (body: CreatePredictionRequest, done?: GotReply) =>
    send('createPreferredChoicePredict', body, done, itself, itself, itself),

  createPredictForGallery: (body: CreatePredictionRequest, done?: GotReply) =>
    send('createPredictForGallery', body, done, itself, itself, itself),

  createPredict: (body: CreatePredictionRequest, done?: ToldWhy) =>
    send('createPredictRequest', body, done, nothing, reason, nothing),

  /** A refusal with the code "E500062" says that the user owns it already. */
  buyPurchasesRequest: (body: BuyPredictionRequest, done?: RequestCallback<undefined, ApiReply | undefined>) =>
    send('buyPurchasesRequest', body, done, nothing, itself, nothing),

  /** Whether the user may apply to become an expert. */
  canApplyExpert: (done?: RequestCallback<boolean | undefined, string | false | undefined>) =>
    send('canApplyExpertRequest', {}, done, dataOf, reason, () => false as const),

  applyExpert: (done?: ToldWhy) => send('expertApplyRequest', {}, done, nothing, reason, () => '申请失败，请稍后重试'),

  continueWinListRequest: (
    page: number,
    size: number,
    gameType: number | undefined,
    playTypeCode: string,
    isAll: boolean,
    sortName: string,
    done?: RequestCallback<PagedList<PredictionRecord> | undefined, ApiReply | undefined>,
  ) => {
    const body = { page, size, gameType, playTypeCode, sortName, sortOrder: 'DESC', isAll };
    return send('continueWinListRequest', body, done, dataOf, itself, nothing);
  },

  sixKingRequest: (
    page: number,
    size: number,
    gameType: number | undefined,
    playTypeCode: string,
    issue: string,
    current: string,
    done?: RequestCallback<PagedList<ExpertRankEntry> | undefined, Partial<ApiReply>>,
  ) => {
    const body = { page, size, gameType, playTypeCode, issue, current };
    return send('sixKingRequest', body, done, dataOf, itself, () => ({}));
  },

  historicalChampionRequest: (body: Params, done?: GotRows<ExpertRankEntry, ExpertRankEntry[]>) =>
    send('historicalChampionRequest', body, done, rowsOf, rowsOf, nothing),

  expertStatisticsRequest: (body: Params, done?: GotRows<ExpertStatisticsPeriod, ApiReply>) =>
    send('expertStatisticsRequest', body, done, rowsOf, itself, nothing),

  /** A campaign with a page of what was entered. */
  listPlayTypeForCampaignRequest: (body: Params, done?: GotCampaign) =>
    send('listPlayTypeForCampaign', body, done, dataOf, reason, itself),

  /** Only the page of what was entered. */
  campaignHistoryRequest: (body: Params, done?: GotEntries) =>
    send('listPlayTypeForCampaign', body, done, rowsOf, reason, itself),

  listPlayTypeWithUserForCampaign: (body: Params, done?: GotEntries) =>
    send('listPlayTypeWithUserForCampaign', body, done, rowsOf, reason, itself),

  /** A campaign that is over, with a page of its results. */
  getPredictResult: (body: Params, done?: GotCampaign) => send('getPredictResult', body, done, dataOf, reason, itself),
};
