import { getBallNumberData } from '@/lib/numbers';
import type { DrawBall, ForumPostRecord, GameTypeRecord, ReplayVideoRecord } from '@/lib/records';
import { request, requestWoithParamStr } from '@/services/client';
import { DetailStore } from '@/stores';

export type DrawnReplay = Omit<ReplayVideoRecord, 'openCode'> & { openCode: DrawBall[] };
type LoadedReplay = { replay?: DrawnReplay; topics: ForumPostRecord[] };

/** The recording of one draw, together with the latest that is written about the lottery. */
export async function loadReplay({ gameType, gameTypeCode }: GameTypeRecord, issue: string): Promise<LoadedReplay> {
  const body = { page: 1, size: 10, gameType, issue };
  const [replays, topics, openTime] = await Promise.all([
    request('a6LotteryHistoryVideoListNew', body),
    requestWoithParamStr('kvAllTopic', String(gameType)),
    askDrawTime(gameTypeCode, issue),
  ]);
  if (!replays.success || !topics.success) return { topics: [] };
  const replay = replays.data?.list?.[0];
  if (!replay) throw new Error('暂无该期回放');
  // Zodiac and element of a number depend on the lunar year in which it was drawn.
  const { openCode } = getBallNumberData((replay.openCode ?? '').split(','), openTime);
  return { replay: { ...replay, openCode }, topics: topics.data ?? [] };
}

/** When an issue was drawn; nothing when that can't be loaded. */
const askDrawTime = (code: string, issue: string) =>
  new Promise<number | undefined>(resolve => {
    const year = String(issue).slice(0, 4);
    void DetailStore.requestLotteryWithDate(code, year, issue, (_, draw) => resolve(draw.openTimeStamp || undefined));
  });
