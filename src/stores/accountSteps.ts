import { type ApiReply, type CodeToken, complete, type Failure, type RequestCallback } from '@/lib/records';
import * as account from '@/services/accountCalls';
import { attempt } from '@/services/client';
import { fetchIpData } from '@/services/identity';
import { Loading } from '@/ui/overlays/Loading';

export type AccountCallback<T = unknown> = RequestCallback<T, Failure>;

/** What leads to a session or a new password, and leaves the present session as it is. Found in `UserStore`. */
export const accountSteps = {
  resetPasswordSendCode: (countryCode: string, mobile: string, done?: AccountCallback<CodeToken>) =>
    accountStep(
      withIp(ipInfo => account.resetPwdSendCode(countryCode, mobile, ipInfo)),
      done,
    ),

  verifyResetCode: (token: string, authCode: string, done?: AccountCallback<CodeToken>) =>
    accountStep(
      withIp(ipInfo => account.resetPwdVerify(token, authCode, ipInfo)),
      done,
    ),

  resetPassword: (token: string, password: string, done?: AccountCallback) =>
    accountStep(
      withIp(ipInfo => account.resetPwd(token, password, ipInfo)),
      done,
    ),

  registerSendCode: (countryCode: string, mobile: string, done?: AccountCallback<CodeToken>) =>
    accountStep(
      withIp(ipInfo => account.registerSendCode(countryCode, mobile, ipInfo)),
      done,
    ),
};

/** Sends one step while the loading layer covers the app. */
export async function accountStep<T>(
  send: () => Promise<ApiReply<T>>,
  done?: AccountCallback<T>,
  onSuccess?: (data?: T) => Promise<unknown>,
) {
  const outcome = await Loading.during(undefined, async () => {
    const answer = await attempt(send());
    if (answer.ok) await onSuccess?.(answer.data);
    return answer;
  });
  // The screen may go on with a layer of its own.
  complete<T, Failure>(done, outcome.ok, outcome.ok ? (outcome.data ?? ({} as T)) : outcome.failure);
  return outcome;
}

export const withIp =
  <T>(send: (ipInfo: string) => Promise<T>) =>
  async () =>
    send(await fetchIpData());
