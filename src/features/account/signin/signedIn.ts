import { emitEvent } from '@/lib/events';
import type { Failure } from '@/lib/records';
import { UserStore } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';

import { leaveForm } from '../fields/leaveForm';
import type { Phone } from '../fields/rules';

/** The phone that the last person here signed in with. */
export function lastUsedPhone(): Phone {
  const { phone, countryCode } = UserStore.getLastUsedPhone();
  return { countryCode: countryCode || '86', mobile: phone };
}

export const rememberPhone = ({ countryCode, mobile }: Phone) => UserStore.saveLastUsedPhone(mobile, countryCode);

/** How every way of signing in ends: the app hears of it, and the form closes. */
export function finishSignIn(form: { key: string }, phone: Phone, message = '登录成功') {
  VelToast.toast(message);
  void rememberPhone(phone);
  emitEvent('loginStatusChanges');
  setTimeout(() => leaveForm(form), 50);
}

export const SIGN_IN_FAILED = '登录失败，请稍后再试';

/** Why a code was not taken. */
export const codeFault = ({ errCode, errMessage }: Failure) =>
  String(errCode) === '729' ? '验证码错误' : errMessage || SIGN_IN_FAILED;
