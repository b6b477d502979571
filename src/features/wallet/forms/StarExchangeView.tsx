import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';

import { colors } from '@/lib/colors';
import { type Outcome, unanswered } from '@/lib/records';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { signInFirst, UserStore } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { useSecondChance } from '@/ui/hooks/useSecondChance';
import { RetryLine } from '@/ui/lists/RetryLine';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { spending } from '../balance';
import { BalanceFigure } from '../BalanceFigure';
import { useFreshBalance } from '../useFreshBalance';
import { AmountField } from './AmountField';
import { FormCard } from './FormCard';
import { PayButton } from './PayButton';
import { starsFor } from './starsFor';
import { useAmount } from './useAmount';

const TOO_LOW = '积分数量过低不能兑换星星';

/** Turns points into stars. */
export default observer(function StarExchangeView() {
  const amount = useAmount(UserStore.points);
  const [spend] = useState(() => spending('points'));
  const { ratio, failed, loadRatio } = useRatio();
  const stars = ratio && starsFor(amount.amount, ratio);
  useFreshBalance();

  /** Nothing is sent before it is known what it buys. */
  const exchange = async (): Promise<Outcome<unknown>> => {
    const known = ratio ?? (await loadRatio());
    if (!known) return unanswered();
    if (starsFor(amount.amount, known) < 1) return { ok: false, answered: true, failure: { errMessage: TOO_LOW } };
    return spend(amount.amount, () => ask('sendUserExchangeStar', { score: amount.text }));
  };
  const form = useSubmit({
    check: () => signInFirst() ?? (amount.amount > 0 && stars !== 0 ? undefined : { toast: TOO_LOW }),
    send: exchange,
    refused: ({ errMessage }, answered) => ({
      toast: answered ? errMessage || '兑换星星失败' : '兑换请求失败，请稍后重试',
    }),
    done: () => VelToast.toast('已成功兑换'),
    closeAfter: 0,
  });

  return (
    <CommonPageLayout title="兑换星星" scrollEnabled={false}>
      <KeyboardScroll contentContainerStyle={styles.content}>
        <BalanceFigure unit="points" caption="当前积分余额" />
        <FormCard title="兑换的积分" warning={amount.isOver ? '当前积分余额不足' : ''}>
          <AmountField amount={amount} placeholder="请输入要兑换的积分" />
          {failed ? (
            <RetryLine onRetry={loadRatio} />
          ) : (
            <Text style={styles.result}>
              可兑换星星 <Text style={styles.stars}>{stars ?? '--'}</Text>星星
            </Text>
          )}
        </FormCard>
        <PayButton amount={amount} form={form} />
      </KeyboardScroll>
    </CommonPageLayout>
  );
});

/** How many stars a point buys, once that is known, and how to ask for it. */
function useRatio() {
  const [ratio, setRatio] = useState<number>();
  const [hasFailed, setFailed] = useState(false);
  const load = useCallback(async () => {
    setFailed(false);
    const outcome = await ask('getUserExchangeRatio');
    setFailed(!outcome.ok);
    if (!outcome.ok) return undefined;
    const found = outcome.data || 1;
    setRatio(found);
    return found;
  }, []);
  useFocusEffect(useCallback(() => void load(), [load]));
  const failed = hasFailed && !ratio;
  useSecondChance(failed, load);
  return { ratio, failed, loadRatio: load };
}

const styles = scaled({
  content: { paddingHorizontal: 32, paddingBottom: 40 },
  result: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  stars: { fontSize: 32, fontWeight: '600', color: colors.accent },
});
