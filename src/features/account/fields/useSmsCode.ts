import { useRef, useState } from 'react';

import type { Failure, Outcome } from '@/lib/records';
import type { Fault, Faults } from '@/ui/forms/useFaults';
import { useSubmit } from '@/ui/forms/useSubmit';
import { VelToast } from '@/ui/overlays/Toast';

import type { CodeFieldHandle } from './CodeField';
import { isSamePhone, isWholePhone, type Phone } from './phones';

type Options = {
  faults: Faults<'phone'>;
  send: (phone: Phone) => Promise<Outcome<{ token?: string }>>;
  refused: (failure: Failure, answered: boolean) => Fault<'phone'>;
  done?: (phone: Phone) => unknown;
  /** The countdown starts with the tap, even if the request fails. */
  countsAtOnce?: boolean;
  /** Asking for a code empties the field. */
  startsOver?: boolean;
};

/**
 * The SMS code of a form: what is typed, and the token that the service names the code by. A token counts only for the
 * phone that its code went to: after an edit another code is needed. `<CodeField {...sms.field} />` shows it.
 */
export function useSmsCode(phone: Phone, { faults, send, refused, done, countsAtOnce, startsOver }: Options) {
  const [code, setCode] = useState('');
  const [sent, setSent] = useState<{ token: string; to: Phone }>();
  const isSent = !!sent && isSamePhone(sent.to, phone);
  const field = useRef<CodeFieldHandle>(null);

  const request = useSubmit({
    faults,
    keepsKeyboard: true,
    check: () => (isWholePhone(phone) ? undefined : { line: '手机格式错误', at: 'phone' }),
    send() {
      if (countsAtOnce) field.current?.startCountdown();
      return send(phone);
    },
    refused,
    done(answer) {
      setSent({ token: answer?.token ?? '', to: phone });
      field.current?.startCountdown();
      VelToast.toast('发送验证码成功');
      return done?.(phone);
    },
  });

  const ask = () => {
    field.current?.focus();
    if (startsOver) setCode('');
    request.submit();
  };

  return {
    code,
    isSent,
    /** Looks for what is missing, for a form that holds nothing but the phone and the code. */
    check(): Fault<'phone' | 'code'> | undefined {
      if (!isWholePhone(phone)) return { toast: '手机格式错误', at: 'phone' };
      if (!isSent) return { toast: '请点击获取验证码' };
      if (!code) return { toast: '请输入验证码', at: 'code' };
    },
    token: isSent ? sent.token : '',
    forget: () => setSent(undefined),
    focus: () => field.current?.focus(),
    field: { ref: field, code, onChange: faults.typing(setCode), onAsk: ask, asking: request.sending },
  };
}
