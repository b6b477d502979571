import { useState } from 'react';

import type { PromoterRecord } from '@/lib/records';
import { bindPromoter, getMyPromoter, searchUserByPromotionCode } from '@/services/accountCalls';
import { signInFirst } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { useLoad } from '@/ui/lists/useLoad';

import type { Result } from './ResultDialog';

const OWN_CODE = '邀请人不能与自己绑定';

/** The user's inviter, and the search for one. */
export function usePromoter() {
  const own = useLoad(getMyPromoter);
  const [code, setCode] = useState('');
  const [found, setFound] = useState<{ code: string; owner: PromoterRecord }>();
  const [bound, setBound] = useState<PromoterRecord>();
  const [result, setResult] = useState<Result>();

  /** Shows the reason in a dialog, not in a toast. */
  const fail = (title: string, message: string) => {
    setResult({ type: 'error', title, message });
    return {};
  };
  const keep = (owner?: PromoterRecord) => {
    setFound(owner && { code, owner });
    return owner ? {} : fail('邀请码错误', '你输入的邀请码错误');
  };

  const search = useSubmit({
    check: () => signInFirst() ?? (code ? undefined : { toast: '请输入邀请码' }),
    send: () => searchUserByPromotionCode(code),
    refused: (_, answered) => (answered ? keep() : fail('请求失败', '搜索邀请码失败，请稍后再试')),
    done: keep,
  });

  const binding = useSubmit({
    check: signInFirst,
    async send() {
      const outcome = await bindPromoter(code);
      if (outcome.ok || outcome.answered) return outcome;
      // The answer was lost. If the user has an inviter now, the binding has worked.
      const now = await getMyPromoter();
      return now.ok && now.data ? { ok: true, data: undefined } : outcome;
    },
    refused: ({ errMessage = '' }) =>
      errMessage.includes(OWN_CODE)
        ? fail('邀请码错误', OWN_CODE)
        : { toast: errMessage || '绑定邀请人失败，请稍后再试' },
    done() {
      const owner = found?.owner;
      setBound(owner);
      setResult({ type: 'success', title: '绑定成功', message: `你已成功绑定邀请人 ${owner?.nickname ?? ''}` });
      // The service knows the day of the binding.
      void own.reload();
    },
  });

  return {
    own,
    inviter: own.data ?? bound,
    candidate: found?.owner,
    code,
    setCode,
    search,
    binding,
    /** A binding can't be undone, so only the person on the card is bound. An edited code is looked up first. */
    confirm: found?.code === code ? binding.submit : search.submit,
    result,
    closeResult: () => setResult(undefined),
  };
}
