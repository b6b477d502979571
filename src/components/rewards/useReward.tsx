import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { ask } from '@/services/client';
import { pay, tellFailure, whenSignedIn } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { Loading } from '@/ui/overlays/Loading';

import { useOnSignOut } from '../people/useOnSignOut';
import type { RewardBounds } from './amounts';
import { RewardModal } from './RewardModal';
import { RewardSuccessModal } from './RewardSuccessModal';

type Props = {
  targetUserId: string;
  /** Whom the confirmation names. */
  username?: string;
  /** Opens the sheet at once, and fills in the balance and the limits when they come. */
  opensAtOnce?: boolean;
};

const FAILED = '打赏失败';

/**
 * How a member gives points to another one:
 *
 *     const reward = useReward({ targetUserId, username });
 *     <Button title="打赏" busy={reward.isOpening} onPress={reward.open} />
 *     {reward.dialogs}
 */
export function useReward({ targetUserId, username = '', opensAtOnce = false }: Props) {
  const navigation = useNavigation();
  const [bounds, setBounds] = useState<RewardBounds>();
  const [shown, setShown] = useState<'amount' | 'thanks'>();
  const [given, setGiven] = useState(0);
  const [isOpening, run] = useBusy();
  // The sheet shows the user's balance.
  useOnSignOut(() => {
    setShown(now => (now === 'amount' ? undefined : now));
    setBounds(undefined);
  });

  const load = async () => {
    const [balance, limits] = await Promise.all([ask('getUserScoreInfo'), ask('getUserScoreRewardLimitInfo')]);
    if (!balance.ok || !limits.ok) {
      // An open sheet can still be used with the limits from an earlier opening.
      if (!bounds) setShown(undefined);
      return tellFailure(balance.ok ? limits : balance, FAILED);
    }
    setBounds({
      balance: balance.data?.score ?? 0,
      minReward: limits.data?.rewardDownLimit ?? 0,
      maxReward: limits.data?.rewardUpLimit ?? 0,
    });
    // The sheet doesn't name the person, so it must not open over another page.
    if (!opensAtOnce && navigation.isFocused()) setShown('amount');
  };

  const open = () =>
    whenSignedIn(() => {
      if (opensAtOnce) setShown('amount');
      void run(load);
    });

  const give = async (amount: number) => {
    const payment = { unit: 'points', amount, name: `打赏${amount}积分`, to: targetUserId } as const;
    const outcome = await Loading.during('打赏中', () =>
      pay(payment, () => ask('requestRewardDo', { targetUserId, rewardScore: String(amount) })),
    );
    // The balance has changed, or may have.
    setBounds(undefined);
    if (!outcome.ok) return tellFailure(outcome, FAILED);
    setGiven(amount);
    setShown('thanks');
  };

  const close = () => setShown(undefined);
  const dialogs = (
    <>
      <RewardModal
        visible={shown === 'amount'}
        bounds={bounds}
        onClose={close}
        onReward={amount => void give(amount)}
      />
      <RewardSuccessModal visible={shown === 'thanks'} username={username} score={given} onConfirm={close} />
    </>
  );
  return { open, isOpening, dialogs };
}
