import type {
  ApiReply,
  BuyPredictionRequest,
  CampaignEntry,
  CampaignRecord,
  CreatePredictionRequest,
  ExpertRankEntry,
  ExpertStatisticsPeriod,
  Failure,
  PagedList,
  PlayTypeNode,
  PredictionRecord,
  RequestCallback,
} from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { attempt, type Params, request } from '@/services/client';
import type { ReplyOf } from '@/services/replies';
import { Loading } from '@/ui/overlays/Loading';

/** Says once how a call has ended, in one of three ways, and gives the same to whoever awaits it. */
async function send<K extends ApiKey>(
  name: K,
  body: Params,
  success: (reply: ApiReply<ReplyOf<K>>) => void,
  refusal: (reply: ApiReply<ReplyOf<K>>) => void,
  noAnswer: (error: Failure) => void,
) {
  const call = request(name, body);
  const outcome = await attempt(call);
  if (outcome.ok) success(await call);
  else if (outcome.answered) refusal(await call);
  else noAnswer(outcome.failure);
  return outcome;
}

/** For calls that end a loading layer. The completion runs beneath it. */
const thenUnblock = <T>(call: Promise<T>) => call.finally(Loading.hide);

type Told = RequestCallback<undefined, undefined>;
type ToldWhy = RequestCallback<undefined, string | undefined>;
type GotReply = RequestCallback<ApiReply, ApiReply | Failure>;
type GotRows<T, F = undefined> = RequestCallback<T[] | undefined, F | undefined>;
type GotCampaign = RequestCallback<CampaignRecord | undefined, string | Failure | undefined>;
type GotEntries = RequestCallback<CampaignEntry[] | undefined, string | Failure | undefined>;

/** The requests of the prediction market, of its boards and campaigns. What a failure says to the user is the caller's. */
export const TaoLiaoStore = {
  createPostAction(body: Params, done?: Told) {
    Loading.show();
    return thenUnblock(
      send(
        'createPostRequest',
        body,
        () => done?.(true, undefined),
        () => done?.(false, undefined),
        () => done?.(false, undefined),
      ),
    );
  },

  requestPredictList: (bizFlag: 'r' | 'p' | 't', done?: GotRows<PlayTypeNode, PlayTypeNode[]>) =>
    TaoLiaoStore.requestPredictListWithParam({ bizFlag }, done),

  requestPredictListWithParam: (
    body: { bizFlag: 'r' | 'p' | 't'; gameType?: number },
    done?: GotRows<PlayTypeNode, PlayTypeNode[]>,
  ) =>
    send(
      'requestPredictList',
      body,
      ({ data }) => done?.(true, data?.list),
      ({ data }) => done?.(false, data?.list),
      () => done?.(false, undefined),
    ),

  /** Puts a prediction on sale. */
  createPreferredChoicePredict: (body: CreatePredictionRequest, done?: GotReply) =>
    thenUnblock(
      send(
        'createPreferredChoicePredict',
        body,
        reply => done?.(true, reply),
        reply => done?.(false, reply),
        error => done?.(false, error),
      ),
    ),

  createPredictForGallery: (body: CreatePredictionRequest, done?: GotReply) =>
    thenUnblock(
      send(
        'createPredictForGallery',
        body,
        reply => done?.(true, reply),
        reply => done?.(false, reply),
        error => done?.(false, error),
      ),
    ),

  createPredict: (body: CreatePredictionRequest, done?: ToldWhy) =>
    send(
      'createPredictRequest',
      body,
      () => done?.(true, undefined),
      ({ errMessage }) => done?.(false, errMessage),
      () => done?.(false, undefined),
    ),

  /** A refusal with the code "E500062" says that the user owns it already. */
  buyPurchasesRequest: (body: BuyPredictionRequest, done?: RequestCallback<undefined, ApiReply | undefined>) =>
    send(
      'buyPurchasesRequest',
      body,
      () => done?.(true, undefined),
      reply => done?.(false, reply),
      () => done?.(false, undefined),
    ),

  /** Whether the user may apply to become an expert. */
  canApplyExpert: (done?: RequestCallback<boolean | undefined, string | false | undefined>) =>
    send(
      'canApplyExpertRequest',
      {},
      ({ data }) => done?.(true, data),
      ({ errMessage }) => done?.(false, errMessage),
      () => done?.(false, false),
    ),

  applyExpert: (done?: ToldWhy) =>
    send(
      'expertApplyRequest',
      {},
      () => done?.(true, undefined),
      ({ errMessage }) => done?.(false, errMessage),
      () => done?.(false, '申请失败，请稍后重试'),
    ),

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
    return send(
      'continueWinListRequest',
      body,
      ({ data }) => done?.(true, data),
      reply => done?.(false, reply),
      () => done?.(false, undefined),
    );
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
    return send(
      'sixKingRequest',
      body,
      ({ data }) => done?.(true, data),
      reply => done?.(false, reply),
      () => done?.(false, {}),
    );
  },

  historicalChampionRequest: (body: Params, done?: GotRows<ExpertRankEntry, ExpertRankEntry[]>) =>
    thenUnblock(
      send(
        'historicalChampionRequest',
        body,
        ({ data }) => done?.(true, data?.list),
        ({ data }) => done?.(false, data?.list),
        () => done?.(false, undefined),
      ),
    ),

  expertStatisticsRequest: (body: Params, done?: GotRows<ExpertStatisticsPeriod, ApiReply>) =>
    send(
      'expertStatisticsRequest',
      body,
      ({ data }) => done?.(true, data?.list),
      reply => done?.(false, reply),
      () => done?.(false, undefined),
    ),

  /** A campaign with a page of what was entered. */
  listPlayTypeForCampaignRequest: (body: Params, done?: GotCampaign) =>
    send(
      'listPlayTypeForCampaign',
      body,
      ({ data }) => done?.(true, data),
      ({ errMessage }) => done?.(false, errMessage),
      error => done?.(false, error),
    ),

  /** Only the page of what was entered. */
  campaignHistoryRequest: (body: Params, done?: GotEntries) =>
    send(
      'listPlayTypeForCampaign',
      body,
      ({ data }) => done?.(true, data?.list),
      ({ errMessage }) => done?.(false, errMessage),
      error => done?.(false, error),
    ),

  listPlayTypeWithUserForCampaign: (body: Params, done?: GotEntries) =>
    send(
      'listPlayTypeWithUserForCampaign',
      body,
      ({ data }) => done?.(true, data?.list),
      ({ errMessage }) => done?.(false, errMessage),
      error => done?.(false, error),
    ),

  /** A campaign that is over, with a page of its results. */
  getPredictResult: (body: Params, done?: GotCampaign) =>
    send(
      'getPredictResult',
      body,
      ({ data }) => done?.(true, data),
      ({ errMessage }) => done?.(false, errMessage),
      error => done?.(false, error),
    ),
};
