import { AnnStore, DomainSimpleStore, LotteryStore, SingletonStore } from '@/stores';

/** The forum sites. The start has mostly loaded the lotteries already. */
export async function loadSite() {
  const { manageSiteId } = DomainSimpleStore;
  const [forums] = await Promise.all([
    SingletonStore.requestBBSSiteList(),
    manageSiteId && !LotteryStore.lotteryCreateData && LotteryStore.requestGameTypeList(manageSiteId),
  ]);
  return forums;
}

/** The draw and the adverts of the chosen lottery. Adverts that are missing are asked for by their carousel. */
export async function loadLottery() {
  const code = LotteryStore.choseGameType?.gameTypeCode;
  if (!code) return;
  await Promise.all([
    LotteryStore.requestLotteryCurrentInfo(code),
    AnnStore.hasAdvertsOf(code) && AnnStore.requestAdListApiListByGameType(code),
  ]);
}
