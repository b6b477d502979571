import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { newest } from '@/lib/newest';
import type { ApiReply, Count, YesNoFlag } from '@/lib/records';
import { ask } from '@/services/client';
import { TaoLiaoStore, UserStore } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { VelToast } from '@/ui/overlays/Toast';
import { navigationRef } from '@/ui/screens/navigation';

import { BuySalesAlert } from './BuySalesAlert';

/** A prediction that is for sale, and who sells it. */
type Offer = { predictId: string; sellerId: string; point?: Count };

type Ends = {
  /** Runs before the prediction opens. */
  bought?: () => void;
  /** There is no reply when nobody has answered. */
  failed?: (reply: ApiReply | undefined, open: () => void) => void;
};

/** Whether the service refuses a purchase because the user has made it already. */
export const isOwned = (reply?: ApiReply) => reply?.errCode === 'E500062';

/**
 * How a screen sells predictions: it places `alert`, and `offer` asks the user to confirm the price. What was bought
 * opens.
 *
 *     const { offer, alert } = usePurchase({ failed: reply => VelToast.toast(reply?.errMessage || '购买失败') });
 *     whenSignedIn(() => offer({ predictId, sellerId, point }));
 */
export function usePurchase({ bought, failed }: Ends = {}) {
  const [multiple, askMultiple] = useGuaranteedMultiple();
  // Kept after hiding, so that the price doesn't change while the alert fades out.
  const [offered, setOffered] = useState<Offer>();
  const [asks, setAsks] = useState(false);
  const [busy, run] = useBusy();

  const buy = async ({ predictId, sellerId }: Offer, guaranteed: YesNoFlag) => {
    // Nobody pays a price that was not shown: the alert stays, with the right one.
    if (guaranteed === 'y' && !(multiple > 0)) {
      if (!((await askMultiple()) > 0)) VelToast.toast('请求失败');
      return;
    }
    const open = () =>
      navigationRef.navigate('PurchasesSalesDetail', { userId: UserStore.userId, targetUserId: sellerId, predictId });
    await TaoLiaoStore.buyPurchasesRequest({ predictionId: predictId, guaranteed }, (ok, reply) => {
      if (!ok) return failed?.(reply, open);
      bought?.();
      open();
    });
    setAsks(false);
  };

  const alert = (
    <BuySalesAlert
      visible={asks}
      point={offered?.point}
      guaranteedMultiple={multiple}
      busy={busy}
      onClose={() => setAsks(false)}
      onConfirm={guaranteed => offered && void run(() => buy(offered, guaranteed))}
    />
  );
  const offer = (next: Offer) => {
    setOffered(next);
    setAsks(true);
  };
  return { offer, alert };
}

/** How many prices a guaranteed purchase costs, asked for whenever the screen shows; 0 when that can't be had. */
function useGuaranteedMultiple() {
  const [multiple, setMultiple] = useState(0);
  const [latest] = useState(newest);
  const load = useCallback(async () => {
    const isNewest = latest();
    const outcome = await ask('guaranteedMultipleRequest');
    const answered = (outcome.ok && outcome.data) || 0;
    if (isNewest()) setMultiple(answered);
    return answered;
  }, [latest]);
  useFocusEffect(useCallback(() => void load(), [load]));
  return [multiple, load] as const;
}
