/*
 * Pays stars out to an account that the user has bound with a partner. The accounts come from
 * usePlatforms and are offered in a sheet, and the chosen one fills both rows of the form. A
 * submit checks the login, the account and the amount in this order, then hands the payment and
 * its request to pay. A further row of the sheet, if one can be added, leads to the page where
 * accounts are bound.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import type { BoundPlatformAccount } from '@/lib/records';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { ask } from '@/services/client';
import { pay, signInFirst, UserStore } from '@/stores';
import { useSubmit } from '@/ui/forms/useSubmit';
import { RetryLine } from '@/ui/lists/RetryLine';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { BalanceFigure } from '../BalanceFigure';
import { useFreshBalance } from '../useFreshBalance';
import { AmountField } from './AmountField';
import { ChoiceRow } from './ChoiceRow';
import { FormCard } from './FormCard';
import { FormSpinner } from './FormSpinner';
import { PayButton } from './PayButton';
import { payoutChoices, payoutTo } from './platforms';
import { PlatformSheet } from './PlatformSheet';
import { useAmount } from './useAmount';
import { usePlatforms } from './usePlatforms';

/** Pays stars out to one of the user's accounts with a partner. */
export default observer(function WithdrawView() {
  const navigation = useNavigation();
  const source = usePlatforms();
  const { accounts, canAdd } = payoutChoices(source.platforms, source.accounts);
  // Holds the account itself and not its place in the list, so a reload that changes the order
  // doesn't change the choice.
  const [chosen, setChosen] = useState<BoundPlatformAccount>();
  const [isChoosing, setChoosing] = useState(false);
  const amount = useAmount(UserStore.stars);
  useFreshBalance();

  const form = useSubmit({
    check() {
      const guest = signInFirst();
      if (guest) return guest;
      if (!chosen) return { toast: '请选择兑换平台' };
      // Written as a negation so that NaN is turned away too: NaN < 1 is false, but so is NaN >=
      // 1. With a balance of 100, amounts of 0 and 101 are both stopped here.
      if (amount.isOver || !(amount.amount >= 1)) return { toast: '数量过低不能兑换' };
    },
    send() {
      const { amount: value } = amount;
      // The account is part of the payment as text, so 20 stars to one account and 20 to another
      // make two different payments, though their unit, amount and name are the same.
      const payment = { unit: 'stars', amount: value, name: `提现${value}星星`, to: JSON.stringify(chosen) } as const;
      // The assertion on chosen relies on check, which lets nothing through without an account.
      return pay(payment, () => ask('withdrawalPlatDo', payoutTo(chosen!, value, source.accounts)));
    },
    refused: ({ errMessage }, answered) => ({
      toast: errMessage || (answered ? '兑换失败' : '兑换请求失败，请稍后重试'),
    }),
    done: () => VelToast.toast('已成功兑换'),
    closeAfter: 0,
  });

  const choose = (account: BoundPlatformAccount) => {
    setChosen(account);
    setChoosing(false);
  };
  // The sheet is closed first, since this page can stay mounted under the next one and would
  // otherwise still have it open on return.
  const add = () => {
    setChoosing(false);
    navigation.navigate('BindPlatform');
  };
  // The row for adding an account is put after these when the sheet is rendered, and has no
  // account text, so only its name is shown.
  const rows = accounts.map(account => ({
    name: account.platName,
    account: account.platAccount,
    onPress: () => choose(account),
  }));

  return (
    <CommonPageLayout title="提现" scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      {source.loading ? (
        <FormSpinner />
      ) : (
        <KeyboardScroll contentContainerStyle={styles.content}>
          <BalanceFigure unit="stars" caption="当前星星" />
          {source.failed && <RetryLine onRetry={source.reload} />}
          <ChoiceRow
            label="兑换平台："
            value={chosen?.platName ?? '请选择兑换平台'}
            onPress={() => setChoosing(true)}
          />
          <ChoiceRow label="平台账号：" value={chosen?.platAccount ?? '选择兑换平台账号'} />
          <FormCard title="兑换的星星" warning={amount.isOver ? '当前星星余额不足' : ''}>
            <AmountField amount={amount} placeholder="请输入要兑换的星星" />
          </FormCard>
          <PayButton amount={amount} form={form} />
        </KeyboardScroll>
      )}
      <PlatformSheet
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title="选择兑换平台"
        rows={canAdd ? [...rows, { name: '新增平台账号', onPress: add }] : rows}
        source={source}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({
  content: { gap: 20, paddingHorizontal: 32, paddingBottom: 40 },
});
