import type { Outcome } from '@/lib/records';
import { ask } from '@/services/client';
import { AnnStore, DomainSimpleStore, LotteryStore, SingletonStore, tellFailure } from '@/stores';

/** The lotteries' official channels, by lottery code. */
type Channels = Record<string, string>;

/** What the whole site shares. The start has mostly loaded the lotteries already. */
export async function loadSite(): Promise<Outcome<Channels>> {
  const { manageSiteId } = DomainSimpleStore;
  const [forums] = await Promise.all([
    SingletonStore.requestBBSSiteList(),
    AnnStore.requestKvAll(),
    manageSiteId && !LotteryStore.lotteryCreateData && LotteryStore.requestGameTypeList(manageSiteId),
  ]);
  if (!forums.ok) return forums;
  return { ok: true, data: forums.data?.length ? await loadChannels() : {} };
}

/** The draw and the adverts of the chosen lottery. */
export async function loadLottery() {
  const code = LotteryStore.choseGameType?.gameTypeCode;
  if (!code) return;
  await Promise.all([LotteryStore.requestLotteryCurrentInfo(code), AnnStore.requestAdListApiListByGameType(code)]);
}

async function loadChannels(): Promise<Channels> {
  const outcome = await ask('telegramUrlListRequest');
  if (outcome.ok) return outcome.data ?? {};
  if (!outcome.answered) tellFailure(outcome);
  return {};
}
