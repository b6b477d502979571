/**
 * The words in which the files of `services/` say what a call answers:
 *
 *     value('/tk/:site/:code/serialList', ({ code }) => seriesOf(code));
 *     business('/biz/search/user/query', ({ nickname }: { nickname: string }) => ok(found(nickname)));
 *     forMembers('/biz/user/updateMemo', ({ memo }: { memo: string }, user) => …);
 *     forMembers('/biz/payment/payOrderList', (wanted: { page?: number }, user) => pageOf(ordersOf(user), wanted));
 */
import type { Context, Hono } from 'hono';

import type { ApiReply } from '@/lib/records';

import { type Person, personOfToken } from './people';
import { origin } from './server';

/** A record as the services write it: some texts arrive as numbers. */
export type Sent<T> = T extends string ? T | number : T extends object ? { [K in keyof T]: Sent<T[K]> } : T;

export const ok = (data: unknown = null): ApiReply => ({ success: true, errCode: '', errMessage: '', data });
export const refuse = (errCode: string, errMessage: string): ApiReply => ({ success: false, errCode, errMessage });

/** The page of a list that `page` and `size` ask for. `show` makes each row's record. */
export function pageOf<Row>(
  rows: Row[],
  { page = 1, size = 10 }: { page?: number; size?: number },
  show: (row: Row) => unknown = row => row,
) {
  return ok({ list: rows.slice((page - 1) * size, page * size).map(show), total: rows.length });
}

/** The named parts of a path: "/tk/:site/:code" gives a `site` and a `code`. */
type Parts<Path extends string> = Record<PartNames<Path>, string>;
type PartNames<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | PartNames<Rest>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

const KEY_VALUES = '/veltraprd';
const keyValues = origin('kv');

/**
 * Declares a value of the key-value service. It is sent as it is, without the envelope of the other services, and the
 * app asks for some values by POST. When `give` returns nothing, the answer is a 404.
 */
export function value<Path extends string>(path: Path, give: (parts: Parts<Path>) => unknown) {
  keyValues.on(['GET', 'POST'], KEY_VALUES + (path as string), context => {
    const found = give(context.req.param() as Parts<Path>);
    return found === undefined ? context.notFound() : context.json(found as object);
  });
}

/** Several values in one call: "?keys=a,b" answers an object of those that exist. */
keyValues.get(KEY_VALUES, async context => {
  const keys = (context.req.query('keys') ?? '').split(',').filter(Boolean);
  const found: Record<string, unknown> = {};
  for (const key of keys) {
    const answer = await keyValues.request(`${KEY_VALUES}/${key}`);
    if (answer.ok) found[key] = await answer.json();
  }
  return context.json(found);
});

type Handle<Body, Caller> = (body: Body, caller: Caller, context: Context) => ApiReply | Promise<ApiReply>;

/**
 * Gives the functions that declare the calls of one service. GET and POST are answered alike; for GET the query counts
 * as the body.
 */
function callsOf(host: Hono) {
  function forEverybody<Body>(path: string, handle: Handle<Body, Person | undefined>) {
    host.on(['GET', 'POST'], path, async context => {
      const caller = personOfToken(context.req.header('token'));
      return context.json(await handle(await bodyOf<Body>(context), caller, context));
    });
  }
  function forMembers<Body>(path: string, handle: Handle<Body, Person>) {
    forEverybody<Body>(path, (body, caller, context) => {
      if (caller) return handle(body, caller, context);
      return context.req.header('token') ? refuse('10033', '登录已过期，请重新登录') : refuse('10035', '请先登录');
    });
  }
  return { forEverybody, forMembers };
}

const bodyOf = async <Body>({ req }: Context): Promise<Body> =>
  req.method === 'GET' ? (req.query() as Body) : req.json().catch(() => ({}));

const businessHosts = origin('biz1', 'biz2').basePath('/biz-client');
businessHosts.get('/tk-check', context => context.text('ok'));

/** A call of the business service that guests may make too, and one for people who are signed in. */
export const { forEverybody: business, forMembers } = callsOf(businessHosts);
/** The same for the service of the rooms. */
export const { forEverybody: chat, forMembers: chatForMembers } = callsOf(origin('chat'));
