/**
 * Calls by name for screens that take the reply as it came, or want a toast when there is none; others `ask`. A text as
 * parameters is more path behind a GET address.
 */
import { type ApiReply, complete, type Outcome, reasonOf, type RequestCallback } from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { type Params, request, requestWoithParamStr } from '@/services/client';
import type { ReplyOf } from '@/services/replies';
import type { Page } from '@/ui/lists/Pager';
import { VelToast } from '@/ui/overlays/Toast';

type CallParams = Params | unknown[] | string;

const call = <K extends ApiKey>(name: K, params?: CallParams) =>
  typeof params === 'string' ? requestWoithParamStr(name, params) : request(name, params);

/** Shows why a call has failed, or `otherwise` if no reason is known. */
export function tellFailure(outcome: Outcome<unknown>, otherwise?: string) {
  if (!outcome.ok) VelToast.toast(reasonOf(outcome.failure, otherwise));
}

/** Shows why the service has refused. After a lost answer it shows nothing. */
export function tellRefusal(outcome: Outcome<unknown>) {
  if (!outcome.ok && outcome.answered && outcome.failure.errMessage) VelToast.toast(outcome.failure.errMessage);
}

/** Gives the rows of a page to a completion, and returns the outcome. The list itself shows why a page has failed. */
export async function givePage<T>(answer: Promise<Outcome<Page<T>>>, done?: RequestCallback<T[]>) {
  const outcome = await answer;
  complete(done, outcome.ok, (outcome.ok && outcome.data?.rows) || []);
  return outcome;
}

// Kept for later: nothing in the app uses what follows yet.

/** Rejects when no answer came. */
export async function handleApiRequestWtihGenericsParameters<K extends ApiKey>(name: K, params?: CallParams) {
  const { success, data, errMessage } = await call(name, params);
  return { success, data, errMessage: errMessage ?? '' };
}

/** Never rejects. Without an answer it shows a toast; a refusal is left to the screen. */
export async function handleGeneralApiRequest<K extends ApiKey>(
  name: K,
  params?: CallParams,
): Promise<ApiReply<ReplyOf<K>>> {
  try {
    return await call(name, params);
  } catch (error) {
    const errMessage = (error instanceof Error && error.message) || '未知錯誤';
    VelToast.toast(`请求失败: ${errMessage}`);
    return { success: false, errMessage };
  }
}
