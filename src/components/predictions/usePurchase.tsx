import { useState } from 'react';

import { type Count, type Failure, type Outcome, unanswered, type YesNoFlag } from '@/lib/records';
import { ask } from '@/services/client';
import { pay, TaoLiaoStore, UserStore } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { navigationRef } from '@/ui/screens/navigation';

import { useOnSignOut } from '../people/useOnSignOut';
import { BuySalesAlert, priceOf } from './BuySalesAlert';

/** A prediction that is for sale, and who sells it. */
type Offer = { predictId: string; sellerId: string; point?: Count };

type Ends = {
  /** Runs before the prediction opens. */
  bought?: () => void;
  failed?: (failure: Failure, open: () => void) => void;
};

/** Whether the service refuses a purchase because the user has made it already. */
export const isOwned = ({ errCode }: Failure) => errCode === 'E500062';

/** The purchases since the app started, each with its buyer. Lists that were loaded earlier don't know them. */
const bought = new Set<string>();
const purchaseOf = (predictId: string) => `${UserStore.userId} ${predictId}`;

/**
 * Lets a screen sell predictions. Place `alert` on the screen; `offer` shows the price to confirm and, once bought,
 * opens the prediction.
 *
 *     const { offer, alert } = usePurchase({ failed: ({ errMessage }) => VelToast.toast(errMessage || '购买失败') });
 *     whenSignedIn(() => offer({ predictId, sellerId, point }));
 */
export function usePurchase(ends: Ends = {}) {
  const [multiple, loadAgain] = useGuaranteedMultiple();
  // Kept after hiding, so that the price doesn't change while the alert fades out.
  const [offered, setOffered] = useState<Offer>();
  const [isConfirming, setConfirming] = useState(false);
  const [busy, run] = useBusy();
  useOnSignOut(() => setConfirming(false));

  const open = ({ predictId, sellerId }: Offer) =>
    navigationRef.navigate('PurchasesSalesDetail', { userId: UserStore.userId, targetUserId: sellerId, predictId });

  const buy = async (chosen: Offer, guaranteed: YesNoFlag) => {
    // The user must see the price before paying: the alert stays open and shows the loaded one.
    if (guaranteed === 'y' && !(multiple > 0)) {
      if (!(await loadAgain())) VelToast.toast('请求失败');
      return;
    }
    const { predictId, point = 0 } = chosen;
    const amount = priceOf(point, guaranteed === 'y' ? multiple : 1);
    const outcome = await pay({ unit: 'points', amount, name: '购买资料', to: predictId }, () =>
      TaoLiaoStore.buyPurchasesRequest({ predictionId: predictId, guaranteed }),
    );
    if (outcome.ok || isOwned(outcome.failure)) bought.add(purchaseOf(predictId));
    if (outcome.ok) {
      ends.bought?.();
      open(chosen);
    } else ends.failed?.(outcome.failure, () => open(chosen));
    setConfirming(false);
  };

  const alert = (
    <BuySalesAlert
      visible={isConfirming}
      point={offered?.point}
      guaranteedMultiple={multiple}
      busy={busy}
      onClose={() => setConfirming(false)}
      onConfirm={guaranteed => offered && void run(() => buy(offered, guaranteed))}
    />
  );
  const offer = (next: Offer) => {
    if (bought.has(purchaseOf(next.predictId))) return open(next);
    if (!next.point && next.point !== 0) return VelToast.toast('暂时无法获取价格，请刷新后重试');
    setOffered(next);
    setConfirming(true);
  };
  return { offer, alert };
}

/** How many times the price a guaranteed purchase costs. Reloaded whenever the screen shows; 0 until it is known. */
function useGuaranteedMultiple() {
  const { data = 0, failed, reload } = useLoad(loadMultiple);
  useOnReturn(reload);
  return [failed ? 0 : data, reload] as const;
}

async function loadMultiple(): Promise<Outcome<number>> {
  const outcome = await ask('guaranteedMultipleRequest');
  return outcome.ok && !outcome.data ? unanswered() : outcome;
}
