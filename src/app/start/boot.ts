/** What happens behind the start picture. Whatever fails, the tabs open and work with what was loaded. */
import { record, text } from '@/lib/read';
import { siteConfig, type SiteConfigRecord } from '@/lib/records';
import { shared } from '@/lib/shared';
import { getUserAgent, systemName, systemVersion, uniqueId } from '@/platform/device';
import { ApiRouteManager } from '@/services/ApiRouteManager';
import { ask } from '@/services/client';
import { hasSiteId } from '@/services/DomainSimpleStore';
import { setDynamicEncryptImageHost } from '@/services/encipheredPictures';
import { http } from '@/services/http';
import { keepTrying } from '@/services/keepTrying';
import { GET_CID_URL, setDynamicBaseUrl, WEB_DOMAIN } from '@/services/settings';
import { load, save } from '@/services/storage';
import { DomainSimpleStore, LotteryStore, SingletonStore, UserStore } from '@/stores';

const PACKAGE_ID = 'com.veltrarnappclient.orvia';
const CLIENT_ID_TIMEOUT = 10000;
/**
 * Milliseconds until the tabs are opened in any case: a service that is blocked never answers. With the half seconds
 * before and after it the user waits for eight seconds at most.
 */
const LONGEST_START = 7000;

/**
 * Finds the site and its services, then calls `startHome`, exactly once. What could not be loaded is looked for again
 * while the tabs already show; so is the session.
 */
export function initializeApp(startHome: () => void) {
  const open = once(() => {
    startHome();
    keepTrying(restoreSession);
  });
  setTimeout(open, LONGEST_START);
  keepTrying(async () => {
    const isComplete = await (firstLook ?? findServices());
    firstLook = undefined;
    open();
    return isComplete;
  });
}

function once(action: () => void) {
  let isDone = false;
  return () => {
    if (!isDone) action();
    isDone = true;
  };
}

let firstLook: Promise<boolean> | undefined;

/** Starts the search before there is a screen, so that the start picture shows for a shorter time. */
export const lookAhead = () => void (firstLook ??= findServices());

/** Returns whether everything was found. */
async function findServices() {
  void DomainSimpleStore.recallDomainList();
  try {
    const hasSite = await findSite();
    const hasHosts = hasSite && (await findHosts());
    const hasInfo = hasSite && (await requestAppInfo());
    const hasClientId = await registerDevice();
    return hasHosts && hasInfo && hasClientId;
  } catch (error) {
    console.warn('The start is incomplete:', error);
    return false;
  }
}

/**
 * Restores the session once the hosts are known, and tells whether that is done. Without a token there is nothing to
 * restore.
 */
async function restoreSession() {
  if ((await findSite()) && (await findHosts())) await UserStore.restore();
  return UserStore.isLogin || !(await load('accessToken'));
}

/** Wraps a search: each call searches again until one has succeeded. Calls at the same time share one search. */
function untilFound(look: () => Promise<boolean>) {
  let isFound = false;
  return shared(async () => {
    isFound ||= await look();
    return isFound;
  });
}

const findSite = untilFound(async () => {
  const stored = await getDomainCache();
  if (stored) DomainSimpleStore.setData(stored);
  return !!stored || fetchBundleID();
});

/** The site that an earlier start has found. What can't be read, or names no site, counts as absent. */
async function getDomainCache(): Promise<SiteConfigRecord | undefined> {
  try {
    const reply = JSON.parse((await load('DomainSimple')) ?? 'null');
    return hasSiteId(reply) ? siteConfig(reply.data) : undefined;
  } catch {
    return undefined;
  }
}

const fetchBundleID = () =>
  new Promise<boolean>(resolve => void DomainSimpleStore.requestDomainSimple(PACKAGE_ID, resolve));

/** Switches to the hosts that the site names, but only once: after that the app itself finds out which of them work. */
const findHosts = untilFound(async () => {
  const outcome = await ask('kvApiList');
  if (!outcome.ok || !outcome.data) return false;
  const routes = ApiRouteManager.getInstance();
  routes.setRouteData(outcome.data);
  const selected = routes.getSelectedRoutes();
  if (selected?.biz) setDynamicBaseUrl(selected.biz);
  if (selected?.msecret) setDynamicEncryptImageHost(selected.msecret);
  return true;
});

/** The data that every screen needs. */
const appInfo = [
  async () => (await DomainSimpleStore.requestDomainList(DomainSimpleStore.domain)).ok,
  async () => (await DomainSimpleStore.requestDomainChange(DomainSimpleStore.websiteId)).ok,
  async () => (await DomainSimpleStore.requestDomainDetail(WEB_DOMAIN)).ok,
  async () => !!LotteryStore.lotteryCreateData || requestLotteries(),
  () => SingletonStore.requestLotteryForumId(),
].map(untilFound);

async function requestAppInfo() {
  const found = await Promise.all(appInfo.map(find => find()));
  return found.every(Boolean);
}

async function requestLotteries() {
  await LotteryStore.requestGameTypeList(DomainSimpleStore.manageSiteId);
  return !!LotteryStore.lotteryCreateData;
}

/** Gets this installation its client id, once. */
async function registerDevice() {
  if (await load('cid')) return true;
  const reply = clientIdReply(await http(`${GET_CID_URL}/cid`, { timeout: CLIENT_ID_TIMEOUT }));
  const cid = reply?.success && reply.data?.cid;
  if (!cid) return false;
  await save('cid', cid);
  await registerCid(DomainSimpleStore.manageSiteId, cid, 'a');
  return true;
}

const clientIdReply = record<{ success?: boolean; data?: { cid?: string } }>({ data: record({ cid: text }) });

async function registerCid(manageSiteId: string, cid: string, clientFlag: string) {
  const os = JSON.stringify({ uniqueId: uniqueId(), sys: systemName, ver: systemVersion });
  await http(`${GET_CID_URL}/register-cid`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: { cid, manageSiteId, clientFlag, clientType: 'C_APP', os, ua: await getUserAgent() },
    timeout: CLIENT_ID_TIMEOUT,
  });
}
