/**
 * The one way to the services. A call resolves to the reply in its common form, whatever its `success` says, and rejects
 * only when no good answer came. A business call that fails moves on to the fastest business host, once.
 */
import type { ApiReply } from '@/lib/records';
import { userAgentHeader } from '@/platform/device';

import { processApiResponse } from './adapters';
import { ApiRouteManager, hostUrl } from './ApiRouteManager';
import { apiConfig, type ApiKey, sentOnce } from './apiTable';
import { http, RequestError } from './http';
import { getFreshRiskToken } from './identity';
import { BASE_URL_VCHAT, KV_URL, setDynamicBaseUrl } from './settings';
import { siteIdentity } from './siteIdentity';
import { load } from './storage';

export type Params = Record<string, unknown>;

/** What the client needs to know of the session, and how it ends it. The session store connects itself when it loads. */
export type Session = { isLogin(): boolean; anonymousToken(): string; end(): void };

let session: Session = { isLogin: () => false, anonymousToken: () => '', end: () => {} };

export function connectSession(connected: Session) {
  session = connected;
}

/** Codes by which a service says that the sign-in no longer holds. */
const SESSION_CODES = ['10006', '10033', '10034'];
export const endsSession = (reply?: ApiReply) => SESSION_CODES.includes(String(reply?.errCode));

/** Calls by name, with the method that the table gives: parameters go as query or as JSON body. */
export function request<T = unknown>(name: ApiKey, params?: Params | unknown[]): Promise<ApiReply<T>> {
  const { url, method } = apiConfig[name];
  return method === 'get' ? get<T>(url, params as Params) : post<T>(url, params);
}

/** Calls a GET entry with more path behind its address; a POST entry takes the body and no path. */
export function requestWoithParamStr<T = unknown>(name: ApiKey, suffix: string, body?: Params): Promise<ApiReply<T>> {
  const { url, method } = apiConfig[name];
  return method === 'get' ? get<T>(`${url}/${suffix}`) : post<T>(url, body);
}

export const get = <T = unknown>(url: string, params?: Params) => withFailover<T>(withQuery(url, params), 'GET');

export const post = <T = unknown>(url: string, body?: Params | unknown[]) => withFailover<T>(url, 'POST', body ?? {});

/** Several values of the key-value service in one request, by their keys. */
export async function getKvListByKeys<T = Record<string, unknown>>(keys: string[]): Promise<T | null> {
  try {
    const reply = await get<T>(`${KV_URL}?keys=${keys.join(',')}`);
    return (reply.success && reply.data) || null;
  } catch {
    return null;
  }
}

async function withFailover<T>(url: string, method: 'GET' | 'POST', body?: unknown): Promise<ApiReply<T>> {
  const send = (address: string) => sendOnce(address, method, body) as Promise<ApiReply<T>>;
  if (!isOnBusinessHost(url)) return send(url);

  let reply: ApiReply<T>;
  try {
    reply = await send(url);
  } catch (error) {
    if (!(error instanceof RequestError) || error.code === 'status') throw error;
    const base = await fastestBusinessBase();
    // The service may have acted although its answer was lost: a purchase is not sent twice.
    if (!base || sentOnce(url)) throw error;
    return send(onHostOf(base, url));
  }
  // An answer may be empty altogether.
  if (reply?.success) return reply;
  const base = await fastestBusinessBase();
  return base ? send(onHostOf(base, url)) : reply;
}

function isOnBusinessHost(url: string) {
  return !!ApiRouteManager.getInstance()
    .getRouteData()
    ?.biz?.some(host => url.includes(hostUrl(host)));
}

async function fastestBusinessBase() {
  const routes = ApiRouteManager.getInstance();
  const base = (await routes.retryBizRoute()) && routes.getBizUrl();
  if (base) setDynamicBaseUrl(base);
  return base || null;
}

const ORIGIN = /^https?:\/\/[^/?#]+/;
const onHostOf = (base: string, url: string) => url.replace(ORIGIN, base.match(ORIGIN)?.[0] ?? '');

async function sendOnce(url: string, method: 'GET' | 'POST', body?: unknown): Promise<ApiReply> {
  const headers = await clientHeaders(url);
  let answer: unknown;
  try {
    answer = await http(url, { method, headers, body });
  } catch (error) {
    if (error instanceof RequestError) console.warn(warningOf(error), error.message);
    throw error;
  }
  const reply = inCommonForm(url, answer);
  // A late answer to an earlier session must not end the one that has begun since.
  if (session.isLogin() && endsSession(reply) && headers.token === (await load('accessToken'))) session.end();
  return reply;
}

function inCommonForm(url: string, answer: unknown) {
  try {
    return processApiResponse(url, answer) as ApiReply;
  } catch {
    return answer as ApiReply;
  }
}

async function clientHeaders(url: string) {
  const headers: Record<string, string> = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    clientType: 'C_APP',
    businessType: 'ZRQ',
  };
  // A header that can't be had is left out; the request goes all the same.
  const [device, cid, token, riskToken] = await Promise.all([
    userAgentHeader().catch(() => ({})),
    load('cid'),
    load('accessToken'),
    getFreshRiskToken(),
  ]);
  Object.assign(headers, device, cid && { cid }, token && { token }, riskToken && { riskToken });
  if (url.includes(BASE_URL_VCHAT)) {
    if (!session.isLogin()) headers.token = session.anonymousToken();
    headers.manage_set_id = siteIdentity.manageSiteId;
  }
  return headers;
}

function warningOf({ status }: RequestError) {
  if (!status) return '網絡異常';
  if (status >= 500) return '服務器異常';
  if (status === 400) return '接口參數錯誤';
  return status === 401 ? '登錄信息過期' : '其它錯誤';
}

function withQuery(url: string, params: Params = {}) {
  const pairs = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  return pairs.length ? `${url}${url.includes('?') ? '&' : '?'}${pairs.join('&')}` : url;
}
