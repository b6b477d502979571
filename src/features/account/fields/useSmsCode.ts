import { useState } from 'react';

import { isSamePhone, type Phone } from './rules';

/**
 * The SMS code of a form: what is typed, and the token that the service names the code by. A token counts only for the
 * phone that its code went to: after an edit another code is needed.
 */
export function useSmsCode(phone: Phone) {
  const [code, setCode] = useState('');
  const [sent, setSent] = useState<{ token: string; to: Phone }>();
  const isSent = !!sent && isSamePhone(sent.to, phone);
  return {
    code,
    setCode,
    isSent,
    token: isSent ? sent.token : '',
    keep: (token = '') => setSent({ token, to: phone }),
    forget: () => setSent(undefined),
  };
}
