/** What happens behind the start picture. Whatever fails, the tabs open and work with what was loaded. */
import type { SiteConfigRecord } from '@/lib/records';
import { pause } from '@/lib/times';
import { getUserAgent, systemName, systemVersion, uniqueId } from '@/platform/device';
import { ApiRouteManager } from '@/services/ApiRouteManager';
import { request } from '@/services/client';
import { hasSiteId } from '@/services/DomainSimpleStore';
import { setDynamicEncryptImageHost } from '@/services/encipheredPictures';
import { http } from '@/services/http';
import { GET_CID_URL, setDynamicBaseUrl, WEB_DOMAIN } from '@/services/settings';
import { load, save } from '@/services/storage';
import { DomainSimpleStore, LotteryStore, SingletonStore, UserStore } from '@/stores';

const PACKAGE_ID = 'com.veltrarnappclient.orvia';
const CLIENT_ID_TIMEOUT = 10000;
/** Milliseconds until a start without network is made up for. */
const RETRY_AFTER = 5000;

/** Finds the site and its services, then calls `startHome`, exactly once. */
export async function initializeApp(startHome: () => void) {
  let hostsKnown = await findServices();
  startHome();
  if (hostsKnown) void restoreSession();
  while (!LotteryStore.lotteryCreateData) {
    await pause(RETRY_AFTER);
    const wereKnown = hostsKnown;
    hostsKnown = (await findServices()) || wereKnown;
    if (hostsKnown && !wereKnown) void restoreSession();
  }
}

/**
 * The session comes back while the tabs already show. Nobody without a token has one; whoever has one is asked for again,
 * less and less often, until the service says who it is.
 */
async function restoreSession() {
  for (let wait = RETRY_AFTER; !UserStore.isLogin && (await load('accessToken')); wait *= 2) {
    await UserStore.requestInfo();
    await pause(wait);
  }
}

/** Gives whether the site's own hosts are known. */
async function findServices() {
  let hostsKnown = false;
  try {
    if (await findSite()) {
      hostsKnown = await fetchApiList();
      await requestAppInfo();
    }
    await registerDevice();
  } catch (error) {
    console.warn('The start is incomplete:', error);
  }
  return hostsKnown;
}

async function findSite() {
  const stored = await getDomainCache();
  if (stored) DomainSimpleStore.setData(stored);
  return !!stored || fetchBundleID();
}

/** The site that an earlier start has found. What can't be read, or names no site, counts as absent. */
async function getDomainCache(): Promise<SiteConfigRecord | undefined> {
  try {
    const reply = JSON.parse((await load('DomainSimple')) ?? 'null');
    return hasSiteId(reply) ? reply.data : undefined;
  } catch {
    return undefined;
  }
}

const fetchBundleID = () =>
  new Promise<boolean>(resolve => void DomainSimpleStore.requestDomainSimple(PACKAGE_ID, resolve));

/** Moves to the hosts that the site names. */
async function fetchApiList() {
  try {
    const { success, data } = await request('kvApiList');
    if (!success || !data) return false;
    const routes = ApiRouteManager.getInstance();
    routes.setRouteData(data);
    const selected = routes.getSelectedRoutes();
    if (selected?.biz) setDynamicBaseUrl(selected.biz);
    if (selected?.msecret) setDynamicEncryptImageHost(selected.msecret);
    return true;
  } catch {
    return false;
  }
}

/** What every screen builds on; each of the five keeps its failure to itself. */
async function requestAppInfo() {
  const { domain, websiteId, manageSiteId } = DomainSimpleStore;
  await Promise.all([
    DomainSimpleStore.requestDomainList(domain),
    DomainSimpleStore.requestDomainChange(websiteId),
    DomainSimpleStore.requestDomainDetail(WEB_DOMAIN),
    LotteryStore.requestGameTypeList(manageSiteId).then(requestFirstDraw),
    SingletonStore.requestLotteryForumId(),
  ]);
}

/** Home opens on this draw: it is there by then, and nobody waits for it here. */
function requestFirstDraw() {
  const code = LotteryStore.choseLotteryType;
  if (code) void LotteryStore.requestLotteryCurrentInfo(code);
}

/** Gets this installation its client id, once. */
async function registerDevice() {
  if (await load('cid')) return;
  const reply = await fetchCidData();
  const cid = reply.success ? reply.data?.cid : undefined;
  if (!cid) return;
  await save('cid', cid);
  await registerCid(DomainSimpleStore.manageSiteId, cid, 'a');
}

const fetchCidData = () =>
  http(`${GET_CID_URL}/cid`, { timeout: CLIENT_ID_TIMEOUT }) as Promise<{ success?: boolean; data?: { cid?: string } }>;

async function registerCid(manageSiteId: string, cid: string, clientFlag: string) {
  const os = JSON.stringify({ uniqueId: uniqueId(), sys: systemName, ver: systemVersion });
  await http(`${GET_CID_URL}/register-cid`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: { cid, manageSiteId, clientFlag, clientType: 'C_APP', os, ua: await getUserAgent() },
    timeout: CLIENT_ID_TIMEOUT,
  });
}
