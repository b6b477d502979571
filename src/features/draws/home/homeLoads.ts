import { request } from '@/services/client';
import { AnnStore, DomainSimpleStore, LotteryStore, SingletonStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

/** The lotteries' official channels, by lottery code. */
export type Channels = Record<string, string>;

/** What the whole site shares. The start has mostly loaded the lotteries already. */
export async function loadSite(setChannels: (channels: Channels) => void) {
  const { manageSiteId } = DomainSimpleStore;
  await Promise.all([
    manageSiteId && !LotteryStore.lotteryCreateData && LotteryStore.requestGameTypeList(manageSiteId),
    AnnStore.requestKvAll(),
    SingletonStore.requestBBSSiteList(ok => ok && void loadChannels().then(setChannels)),
  ]);
}

/** The draw and the adverts of the chosen lottery. */
export async function loadLottery() {
  const code = LotteryStore.choseGameType?.gameTypeCode;
  if (!code) return;
  await Promise.all([LotteryStore.requestLotteryCurrentInfo(code), AnnStore.requestAdListApiListByGameType(code)]);
}

async function loadChannels(): Promise<Channels> {
  try {
    const { success, data } = await request('telegramUrlListRequest');
    return (success && data) || {};
  } catch (error) {
    VelToast.toast(error instanceof Error ? error.message : '请求失败');
    return {};
  }
}
