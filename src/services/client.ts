/**
 * All requests to the services go through here. A call resolves to the reply in its common form, even if `success` is
 * false, and rejects only when no good answer came. A business call that fails is sent once more, to the fastest
 * business host.
 */
import { type Reader, table, text } from '@/lib/read';
import { type ApiReply, type Failure, type Outcome, unanswered } from '@/lib/records';
import { userAgentHeader } from '@/platform/device';

import { processApiResponse } from './adapters';
import { ApiRouteManager, hostUrl } from './ApiRouteManager';
import { apiConfig, type ApiKey, entryUrl, onlyReads, sentOnce } from './apiTable';
import { http, RequestError } from './http';
import { getFreshRiskToken } from './identity';
import { readerOf, type ReplyOf } from './replies';
import { BASE_URL_VCHAT, KV_URL, setDynamicBaseUrl } from './settings';
import { siteIdentity } from './siteIdentity';
import { load } from './storage';

export type Params = Record<string, unknown>;

/** How the client reads the session and ends it. The session store connects itself when it loads. */
export type Session = { isLogin(): boolean; anonymousToken(): string; end(): void };

let session: Session = { isLogin: () => false, anonymousToken: () => '', end: () => {} };

export function connectSession(connected: Session) {
  session = connected;
}

/** The token for the chat services: members use that of their session, guests one of their own. */
export const chatToken = async () => (session.isLogin() ? load('accessToken') : session.anonymousToken());

/** Codes by which a service says that the sign-in no longer holds. */
const SESSION_CODES = ['10006', '10033', '10034'];
export const endsSession = (reply?: ApiReply) => SESSION_CODES.includes(String(reply?.errCode));

/** Calls by name, with the method that the table gives: parameters go as query or as JSON body. */
export function request<K extends ApiKey>(name: K, params?: Params | unknown[]): Promise<ApiReply<ReplyOf<K>>> {
  const { url, method } = apiConfig[name];
  const read = readerOf(name);
  return method === 'get' ? get(url, params as Params, read) : post(url, params, read);
}

/** Calls a GET entry with more path behind its address; a POST entry takes the body and no path. */
export function requestWoithParamStr<K extends ApiKey>(
  name: K,
  path: string,
  body?: Params,
): Promise<ApiReply<ReplyOf<K>>> {
  if (apiConfig[name].method !== 'get') return request(name, body);
  return get(entryUrl(name, ...path.split('/')), undefined, readerOf(name));
}

/** The same two calls, but with an outcome: they never reject. */
export const ask = <K extends ApiKey>(name: K, params?: Params | unknown[]) => attempt(request(name, params));
export const askAt = <K extends ApiKey>(name: K, ...steps: (string | number)[]) =>
  attempt(get(entryUrl(name, ...steps), undefined, readerOf(name)));

/** Waits for a call and says how it ended. */
export async function attempt<T>(call: Promise<ApiReply<T>>): Promise<Outcome<T>> {
  try {
    const reply = await call;
    return reply.success ? { ok: true, data: reply.data } : { ok: false, failure: reply, answered: true };
  } catch (error) {
    return unanswered(error as Failure);
  }
}

/** Calls by address. The reader says what the data is. */
export const get = async <T>(url: string, params: Params | undefined, read: Reader<T>) =>
  readWith(read, await withFailover(withQuery(url, params), 'GET'));

export const post = async <T>(url: string, body: Params | unknown[] | undefined, read: Reader<T>) =>
  readWith(read, await withFailover(url, 'POST', body ?? {}));

/** Reads the data of an answer, which may be missing altogether. */
const readWith = <T>(read: Reader<T>, reply?: ApiReply): ApiReply<T> => ({
  ...reply,
  success: reply?.success === true,
  // Blank messages are removed, so that callers use their own text.
  errMessage: text(reply?.errMessage)?.trim() || undefined,
  data: read(reply?.data),
});

/** Several values of the key-value service in one request, by their keys; nothing when they can't be loaded. */
export async function getKvListByKeys<T>(keys: string[], read: Reader<T>) {
  const outcome = await attempt(get(`${KV_URL}?keys=${keys.join(',')}`, undefined, table(read)));
  return (outcome.ok && outcome.data) || null;
}

/** Milliseconds without answer after which another host is asked too: a blocked host neither answers nor fails. */
const SLOW_AFTER = 4000;

async function withFailover(url: string, method: 'GET' | 'POST', body?: unknown): Promise<ApiReply> {
  const send = (address: string) => sendOnce(address, method, body);
  if (!isOnBusinessHost(url)) return send(url);
  const sentAt = performance.now();
  const first = send(url);
  if (onlyReads(url) && (await isUnansweredAfter(first, SLOW_AFTER)))
    return firstGoodAnswer(first, askFastestHostToo(first, url, send, sentAt));

  let reply: ApiReply;
  try {
    reply = await first;
  } catch (error) {
    if (!(error instanceof RequestError) || error.code === 'status') throw error;
    const base = await fastestBusinessBase(sentAt);
    // The service may have acted although its answer was lost: a purchase must not be sent twice.
    if (!base || sentOnce(url)) throw error;
    return send(onHostOf(base, url));
  }
  if (reply.success) return reply;
  const base = await fastestBusinessBase(sentAt);
  return base && !sentOnce(url) ? send(onHostOf(base, url)) : reply;
}

/** Whether a call is still unanswered after so many milliseconds. */
const isUnansweredAfter = (call: Promise<unknown>, time: number) =>
  new Promise<boolean>(resolve => {
    const timer = setTimeout(() => resolve(true), time);
    const end = () => {
      clearTimeout(timer);
      resolve(false);
    };
    call.then(end, end);
  });

/**
 * Sends the request to the fastest host as well. If that is the same host, it may just be slow, so its first answer is
 * awaited.
 */
async function askFastestHostToo(
  first: Promise<ApiReply>,
  url: string,
  send: (address: string) => Promise<ApiReply>,
  sentAt: number,
) {
  const base = await fastestBusinessBase(sentAt);
  if (!base) return first;
  const hasSameHostAnswered = url.startsWith(base) && (await first.catch(() => null))?.success;
  return hasSameHostAnswered ? first : send(onHostOf(base, url));
}

/** The first good answer. Without a good one to the first call, the second call decides. */
function firstGoodAnswer(first: Promise<ApiReply>, second: Promise<ApiReply>) {
  const good = first.then(
    reply => (reply.success ? reply : second),
    () => second,
  );
  return Promise.race([good, second.catch(() => first)]);
}

function isOnBusinessHost(url: string) {
  return !!ApiRouteManager.getInstance()
    .getRouteData()
    ?.biz?.some(host => url.includes(hostUrl(host)));
}

async function fastestBusinessBase(sentAt: number) {
  const routes = ApiRouteManager.getInstance();
  const base = (await routes.retryBizRoute(sentAt)) && routes.getBizUrl();
  if (base) setDynamicBaseUrl(base);
  return base || null;
}

const ORIGIN = /^https?:\/\/[^/?#]+/;
const onHostOf = (base: string, url: string) => url.replace(ORIGIN, base.match(ORIGIN)?.[0] ?? '');

async function sendOnce(url: string, method: 'GET' | 'POST', body?: unknown): Promise<ApiReply> {
  const headers = await clientHeaders(url);
  let reply: ApiReply;
  try {
    reply = replyIn(await http(url, { method, headers, body }), url);
  } catch (error) {
    if (error instanceof RequestError) console.warn(warningOf(error), error.message);
    throw error;
  }
  // A late answer to an earlier session must not end the current one.
  if (session.isLogin() && endsSession(reply) && headers.token === (await load('accessToken'))) session.end();
  return reply;
}

/**
 * An answer in the common form. An unreadable one, such as the log-in page of a hotel's network, counts as lost: the
 * service may or may not have acted.
 */
function replyIn(answer: unknown, url: string): ApiReply {
  // The key-value service may answer nothing, but no service answers a bare text.
  const isPage = typeof answer === 'string' && answer.trim() !== '';
  const reply = isPage ? undefined : inCommonForm(url, answer);
  if (typeof reply?.success !== 'boolean') throw new RequestError('网络请求失败，请稍后重试', 'network');
  return reply;
}

function inCommonForm(url: string, answer: unknown) {
  try {
    return processApiResponse(url, answer) as ApiReply | undefined;
  } catch {
    return answer as ApiReply | undefined;
  }
}

async function clientHeaders(url: string) {
  const headers: Record<string, string> = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    clientType: 'C_APP',
    businessType: 'ZRQ',
  };
  // A request is also sent if one of these headers is missing.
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
