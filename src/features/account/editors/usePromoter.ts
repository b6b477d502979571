import { useEffect, useState } from 'react';

import type { Failure, PromoterRecord } from '@/lib/records';
import { bindPromoter, getMyPromoter, searchUserByPromotionCode } from '@/services/accountCalls';
import { useBusy } from '@/ui/hooks/useBusy';
import { VelToast } from '@/ui/overlays/Toast';

import type { Result } from './ResultDialog';

type Step = 'loading' | 'searching' | 'binding';

const OWN_CODE = '邀请人不能与自己绑定';

/** The user's inviter, and the search for one. */
export function usePromoter() {
  const [inviter, setInviter] = useState<PromoterRecord>();
  const [found, setFound] = useState<{ code: string; owner: PromoterRecord }>();
  const [step, setStep] = useState<Step | undefined>('loading');
  const [result, setResult] = useState<Result>();
  const [, run] = useBusy();

  const during = (name: Step, action: () => Promise<unknown>) =>
    run(async () => {
      setStep(name);
      await action();
      setStep(undefined);
    });
  const fail = (title: string, message: string) => setResult({ type: 'error', title, message });

  /** An answer without an inviter changes nothing: the request may have failed. */
  const loadInviter = async () => {
    const record = await getMyPromoter();
    if (record?.userId) setInviter(record);
  };

  useEffect(() => {
    void loadInviter().then(() => setStep(undefined));
  }, []);

  const find = async (code: string) => {
    try {
      const owner = await searchUserByPromotionCode(code);
      setFound(owner?.userId ? { code, owner } : undefined);
      if (!owner?.userId) fail('邀请码错误', '你输入的邀请码错误');
    } catch {
      fail('请求失败', '搜索邀请码失败，请稍后再试');
    }
  };

  const bind = (code: string, owner: PromoterRecord) =>
    bindPromoter(code, (ok, failure) => {
      if (!ok) return explain(failure);
      setInviter(owner);
      setResult({ type: 'success', title: '绑定成功', message: `你已成功绑定邀请人 ${owner.nickname ?? ''}` });
      // The service knows the day of the binding.
      void loadInviter();
    });

  const explain = ({ errMessage = '' }: Failure) => {
    if (errMessage.includes(OWN_CODE)) fail('邀请码错误', OWN_CODE);
    else VelToast.toast(errMessage || '绑定邀请人失败，请稍后再试');
  };

  const withCode = (action: (code: string) => void) => (code: string) =>
    code ? action(code) : VelToast.toast('请输入邀请码');
  const search = withCode(code => during('searching', () => find(code)));

  return {
    inviter,
    candidate: found?.owner,
    step,
    result,
    closeResult: () => setResult(undefined),
    search,
    /** A binding can't be undone: it is made with the person on the card only. An edited code shows its owner first. */
    confirm: withCode(code => (found?.code === code ? during('binding', () => bind(code, found.owner)) : search(code))),
  };
}
