/*
 * Exchanges points for stars at a rate asked from the service. The typed amount and the rate give
 * the number of stars shown; until the rate is known there is no such number, and a submit loads
 * the rate in place of paying. Once it is there, a submit goes through pay, which gets the payment
 * and the request to make for it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';

import { colors } from '@/lib/colors';
import { type Outcome, unanswered } from '@/lib/records';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { pay, signInFirst, UserStore } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { useRetry } from '@/ui/hooks/useRetry';
import { RetryLine } from '@/ui/lists/RetryLine';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { BalanceFigure } from '../BalanceFigure';
import { useFreshBalance } from '../useFreshBalance';
import { AmountField } from './AmountField';
import { FormCard } from './FormCard';
import { PayButton } from './PayButton';
import { starsFor } from './starsFor';
import { useAmount } from './useAmount';

const TOO_LOW = '积分数量过低不能兑换星星';
/**
 * Has the shape of a refusal although nothing was sent, so that the form shows this message and
 * doesn't report an exchange.
 */
const RATE_IS_HERE = { ok: false, answered: true, failure: { errMessage: '请确认可兑换的星星数量' } } as const;

/** Turns points into stars. */
export default observer(function StarExchangeView() {
  const amount = useAmount(UserStore.points);
  const { ratio, failed, loadRatio } = useRatio();
  // Stays undefined until there is a rate, which is not the same as 0, the case of too few points
  // for a star.
  const stars = ratio && starsFor(amount.amount, ratio);
  useFreshBalance();

  /** The first tap may only load the rate: the user must see how many stars the points buy before anything is sent. */
  const exchange = async (): Promise<Outcome<unknown>> => {
    // loadRatio gives a rate other than 0, or undefined if it failed, so its result can be tested
    // as it is. The new rate shows the stars, and the next tap pays.
    if (stars === undefined) return (await loadRatio()) ? RATE_IS_HERE : unanswered();
    const payment = { unit: 'points', amount: amount.amount, name: `兑换${amount.amount}积分` } as const;
    return pay(payment, () => ask('sendUserExchangeStar', { score: amount.text }));
  };
  const form = useSubmit({
    // Signing in comes before the amount. Unknown stars pass, because exchange has to run to load
    // the rate; only a known 0 is turned away.
    check: () => signInFirst() ?? (amount.amount > 0 && stars !== 0 ? undefined : { toast: TOO_LOW }),
    send: exchange,
    refused: ({ errMessage }, answered) => ({
      toast: errMessage || (answered ? '兑换星星失败' : '兑换请求失败，请稍后重试'),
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
    // An answer without a rate, or with 0, counts as one star for a point. This also keeps the
    // rate from being 0, which the tests for a known rate would take for none.
    const found = outcome.data || 1;
    setRatio(found);
    return found;
  }, []);
  // Asks again whenever the page gets the focus. The void matters: what the callback returns would
  // be taken for a cleanup function, and load returns a promise.
  useFocusEffect(useCallback(() => void load(), [load]));
  // If a later load fails, the rate known before stays in use and no failure is shown.
  const failed = hasFailed && !ratio;
  useRetry(failed, load);
  return { ratio, failed, loadRatio: load };
}

const styles = scaled({
  content: { paddingHorizontal: 32, paddingBottom: 40 },
  result: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  stars: { fontSize: 32, fontWeight: '600', color: colors.accent },
});
