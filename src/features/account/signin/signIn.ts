/** The ways to sign in, as `useSubmit` takes them, and how each of them ends. */
import { emitEvent } from '@/lib/events';
import type { Failure, LoginResult } from '@/lib/records';
import type { RouteName } from '@/lib/routes';
import { pause } from '@/lib/times';
import { sendCode } from '@/services/accountCalls';
import { fetchIpData } from '@/services/identity';
import { UserStore } from '@/stores';
import { leaveForm } from '@/ui/forms/leaveForm';
import type { Fault } from '@/ui/forms/useFaults';
import { VelToast } from '@/ui/overlays/Toast';

import type { Phone } from '../fields/phones';

type Form = { key: string };

const SIGN_IN_FAILED = '登录失败，请稍后再试';

export const byPassword = (form: Form, phone: Phone, password: string) => ({
  send: () => UserStore.mobileLoginPassword(phone.countryCode, phone.mobile, password),
  refused({ errMessage }: Failure): Fault<'password'> {
    const reason = errMessage || SIGN_IN_FAILED;
    return { toast: reason, line: reason, at: 'password' };
  },
  done: whenBegun(form, phone),
});

export const byCode = (form: Form, phone: Phone, { token, code }: { token: string; code: string }) => ({
  send: () => UserStore.mobileLoginVerify(token, code),
  refused: ({ errCode, errMessage }: Failure): Fault<'code'> => ({
    line: String(errCode) === '729' ? '验证码错误' : errMessage || SIGN_IN_FAILED,
    at: 'code',
  }),
  done: whenBegun(form, phone),
});

/** Only an answer with a token has signed somebody in. */
const whenBegun = (form: Form, phone: Phone) => async (session?: LoginResult) => {
  if (session?.accessToken) await finishSignIn(form, phone);
};

/** Tells the app that the user has signed in, and closes the form. */
export async function finishSignIn(form: Form, phone: Phone, message = '登录成功') {
  VelToast.toast(message);
  void rememberPhone(phone);
  emitEvent('loginStatusChanges');
  await pause(50);
  await leaveSignIn(form);
}

/** The forms that lead to each other until somebody is signed in. */
const SIGN_IN_FORMS: RouteName[] = [
  'Signin',
  'SigninOld',
  'PasswordLogin',
  'Register',
  'PhoneVerification',
  'ResetPassword',
];

export const leaveSignIn = (form: Form, next?: RouteName) => leaveForm(form, { next, earlier: SIGN_IN_FORMS });

export const sendSignInCode = async ({ countryCode, mobile }: Phone) =>
  sendCode(countryCode, mobile, await fetchIpData());

/** The phone that the last person here signed in with. */
export function lastUsedPhone(): Phone {
  const { phone, countryCode } = UserStore.getLastUsedPhone();
  return { countryCode: countryCode || '86', mobile: phone };
}

export const rememberPhone = ({ countryCode, mobile }: Phone) => UserStore.saveLastUsedPhone(mobile, countryCode);
