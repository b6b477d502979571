import {
  LastLotteryResultAdapterA6,
  LastLotteryResultAdapterHK6,
  LastLotteryResultAdapterSG6,
  LastLotteryResultAdapterTW6,
  LastLotteryResultAdapterXA6,
  LotteryHistoryAdapter,
  LotteryOpenAdapter,
  LotteryResultAdapter,
  succeeded,
} from './draws';

type Adapter = (body: never) => unknown;

/** A bare body as the data of a reply. Whatever the key-value service answers counts as a success. */
export function CommonAdapter(body: unknown) {
  if (!body || typeof body !== 'object') return { ...succeeded(body || undefined), taskId: 0 };
  if (Array.isArray(body)) return { ...succeeded(body), taskId: 0 };
  const { taskId = 0, ...rest } = body as { taskId?: number; data?: unknown };
  return { ...succeeded('data' in rest ? rest.data : rest), taskId };
}

/** Which adapter reads which address; "*" stands for anything, and the first that fits counts. */
const adapters = (
  [
    ['*/a6/issue/currentInfo', LastLotteryResultAdapterA6],
    ['*/(hk6|kl8)/issue/currentInfo', LastLotteryResultAdapterHK6],
    ['*/tw6/issue/currentInfo', LastLotteryResultAdapterTW6],
    ['*/sg6/issue/currentInfo', LastLotteryResultAdapterSG6],
    ['*/xa6/issue/currentInfo', LastLotteryResultAdapterXA6],
    ['*/gr/*/history/*', LotteryHistoryAdapter],
    ['*/gr/*/issue/info', CommonAdapter],
    ['*/gr/*/issue/open', LotteryOpenAdapter],
    ['*/gr/*/current', succeeded],
    ['*/gr/*/issue/*', LotteryResultAdapter],
    ['*/veltra/?*', CommonAdapter],
  ] as [string, Adapter][]
).map(([pattern, adapter]) => ({ expression: new RegExp(`^${pattern.replaceAll('*', '.*')}$`), adapter }));

/** An answer in the common form; the business services speak it already. */
export function processApiResponse(url: string, body: unknown) {
  const address = url.split('?')[0] ?? '';
  const found = adapters.find(({ expression }) => expression.test(address));
  return found ? found.adapter(body as never) : body;
}
