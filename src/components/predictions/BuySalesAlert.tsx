/*
 * Shows what a prediction costs and reports the user's choice. The amount is worked out at each
 * render from point and the checkbox, but onConfirm gets only the flag. The dialog doesn't hide
 * itself: the parent has to turn visible off, and it sets busy while the answer is awaited.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Count, YesNoFlag } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Dialog } from '@/ui/dialogs/Dialog';
import { CheckIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** "y" for a guaranteed purchase. */
  onConfirm: (guaranteed: YesNoFlag) => void;
  /** The price in points. */
  point?: Count;
  /**
   * How many times the point price a guaranteed purchase costs; the terms quote it too.
   */
  guaranteedMultiple?: number;
  /** The answer to a "yes" is awaited. */
  busy?: boolean;
};

/** Asks whether to spend points on a prediction, with or without the guarantee. */
export function BuySalesAlert({ visible, onClose, onConfirm, point = 0, guaranteedMultiple = 0, busy = false }: Props) {
  // The value of visible at the last render, kept to notice when the dialog opens.
  const [wasVisible, setWasVisible] = useState(visible);
  const [isGuaranteed, setGuaranteed] = useState(false);
  // Setting state while rendering makes React render again at once, so a tick from the last time
  // is never seen. Storing visible is what ends the repetition, as the next pass finds both equal.
  // The tick is cleared on opening and not on closing, so the price doesn't jump as the dialog
  // goes away.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setGuaranteed(false);
  }
  // With a point of 20 and a multiple of 3, the tick raises this from 20 to 60. Rounding to 12
  // digits turns 0.1 times 3 into 0.3 instead of 0.30000000000000004, and a point that is no
  // number gives 0.
  const amount = priceOf(point, isGuaranteed ? guaranteedMultiple : 1);

  // While busy, onClose is withheld and the checkbox is locked, so the choice on show stays the
  // one that was sent.
  return (
    <Dialog
      visible={visible}
      onClose={busy ? undefined : onClose}
      role="alertdialog"
      label="确定消费"
      style={styles.card}
    >
      <Text style={styles.title}>
        确定消费<Text style={styles.amount}>{amount}</Text>积分？
      </Text>
      <View style={styles.guarantee}>
        <Touchable
          style={styles.choice}
          role="checkbox"
          aria-checked={isGuaranteed}
          disabled={busy}
          onPress={() => setGuaranteed(!isGuaranteed)}
        >
          <CheckIcon size={calculateResponsiveWidth(44)} isChecked={isGuaranteed} />
          <Text style={styles.choiceText}>担保支付</Text>
        </Touchable>
        <Text style={styles.terms}>按原来的积分{guaranteedMultiple}倍购买，资料不准 开奖日当晚24:00前如数退还</Text>
      </View>
      <Text style={styles.notice}>
        温馨提示：此资料纯属专家个人观点，仅供参考查看！请自愿选择购买，购买产生的任何风险，星河苑概不负责。祝您中奖!
      </Text>
      <View style={styles.buttons}>
        <Button look="quiet" title="否" style={styles.button} disabled={busy} onPress={onClose} />
        <Button title="是" style={styles.button} busy={busy} onPress={() => onConfirm(isGuaranteed ? 'y' : 'n')} />
      </View>
    </Dialog>
  );
}

/** A price times a number, without the rounding errors of fractions. */
export const priceOf = (point: Count, times: number) => Number((Number(point) * times).toPrecision(12)) || 0;

/**
 * The padding leaves 580 of the card's width, enough for two buttons of 240 with a gap of 100.
 */
const styles = scaled({
  card: { width: 660, padding: 40, gap: 30 },
  title: { fontSize: 36, lineHeight: 50, fontWeight: '600', textAlign: 'center', color: colors.text },
  amount: { color: colors.accent },
  guarantee: {
    padding: 24,
    gap: 12,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: colors.primary,
    backgroundColor: '#F4FFE8',
  },
  choice: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 12 },
  choiceText: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  terms: { fontSize: 26, lineHeight: 38, color: colors.textSoft },
  notice: { fontSize: 24, lineHeight: 36, color: colors.textFaint },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: 240, height: 80, borderRadius: 16 },
});
