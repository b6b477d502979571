import { useState } from 'react';

import { unanswered } from '@/lib/records';
import { ask } from '@/services/client';
import { sendSurely, UserStore } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';

import { BEGINNING, withConfig } from './checkin';

/** The streak and the tasks as they are at each visit, and how to check in. */
export function useCheckin() {
  const { data, loading, failed, failure, reload } = useLoad(getCheckinpageConfig);
  // An app left open here overnight would say that the new day is checked in.
  useOnReturn(reload, { alsoToApp: true });
  const [shown, setShown] = useState({ config: data, checkin: BEGINNING });
  if (data && data !== shown.config) setShown({ config: data, checkin: withConfig(shown.checkin, data) });

  const [busy, run] = useBusy();
  const handleSignin = () =>
    run(async () => {
      const outcome = await sendSurely({
        kind: 'checkin',
        name: '签到',
        content: '',
        send: () => ask('checkinpageCheckin', {}),
        async loadEvidence() {
          const config = await ask('checkinpageConfig');
          return config.ok ? { ok: true, data: config.data?.isCheckedIn ? ['today'] : [] } : config;
        },
      });
      // Customer service can't help with an expired session or a lost answer, so the real reason shows.
      const reason = !outcome.ok && (UserStore.isExpired || !outcome.answered) && outcome.failure.errMessage;
      VelToast.toast(outcome.ok ? '领取成功' : reason || '签到失败，请联络客服人员');
      // Until the new state has come, a second tap would be refused and look like a failure.
      await reload();
    });

  return { ...shown.checkin, loading, failed, failure, reload, busy, handleSignin };
}

async function getCheckinpageConfig() {
  const outcome = await ask('checkinpageConfig');
  if (outcome.ok && outcome.data) return outcome;
  VelToast.toast('数据异常');
  return outcome.ok ? unanswered({ errMessage: '数据异常' }) : outcome;
}
