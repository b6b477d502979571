/** Calls by name for screens without a store of their own. A text as parameters is more path behind a GET address. */
import type { ApiReply } from '@/lib/records';
import type { ApiKey } from '@/services/apiTable';
import { type Params, request, requestWoithParamStr } from '@/services/client';
import { VelToast } from '@/ui/overlays/Toast';

type CallParams = Params | unknown[] | string;

async function call<T>(name: ApiKey, params?: CallParams): Promise<ApiReply<T>> {
  const reply = await (typeof params === 'string' ? requestWoithParamStr<T>(name, params) : request<T>(name, params));
  if (!reply) throw new Error(`Invalid response from ${name}`);
  return reply;
}

/** Rejects when no answer came. */
export async function handleApiRequestWtihGenericsParameters<T>(name: ApiKey, params?: CallParams) {
  const { success, data, errMessage } = await call<T>(name, params);
  return { success: success === true, data, errMessage: errMessage ?? '' };
}

/** Never rejects: when no answer came, it says so itself. A refusal is left to the screen. */
export async function handleGeneralApiRequest<T>(name: ApiKey, params?: CallParams): Promise<ApiReply<T>> {
  try {
    return await call<T>(name, params);
  } catch (error) {
    const errMessage = (error instanceof Error && error.message) || '未知錯誤';
    VelToast.toast(`请求失败: ${errMessage}`);
    return { success: false, errMessage };
  }
}
