/*
 * Draws one withdrawal record as a PaymentRow. The numeric state picks the caption and its colour
 * through the states table, while the sign of the amount picks the colour shared by the amount and
 * the score. Only a failed record can be pressed, and a press hands its reason to onExplain.
 */
import { colors } from '@/lib/colors';
import type { WithdrawalRecord } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { Text } from '@/ui/Text';

import { recordStyles as styles } from '../recordStyles';
import { PaymentRow } from './PaymentRow';
import { resultColors } from './topUpStates';

const states: Record<number, { text: string; color?: string }> = {
  0: { text: '发起付款待验证' },
  1: { text: '提现成功', color: resultColors.success },
  2: { text: '提现失败', color: resultColors.failure },
  3: { text: '审核中' },
  4: { text: '星星返还', color: resultColors.success },
};
const FAILED = 2;

type Props = {
  item: WithdrawalRecord;
  /** Opens why a withdrawal has failed. */
  onExplain: (reason: string) => void;
};

/** Stars that went out, or came back. */
export function WithdrawalRow({ item, onExplain }: Props) {
  const { paySerialNo, payOrderId, bizId, amount = 0, afterAmount = 0, score, state = -1, reason = '' } = item;
  // A record without a state gets -1, which has no entry, so it shows 未知状态 in DARK. States 0 and 3
  // have a text but no colour, and take DARK too.
  const { text, color = DARK } = states[state] ?? { text: '未知状态' };
  const change = { color: amount > 0 ? colors.primary : colors.accent };
  return (
    <PaymentRow
      number={paySerialNo || payOrderId || bizId}
      state={text}
      stateColor={color}
      title="星星提现"
      time={item.createTime}
      onPress={state === FAILED ? () => onExplain(reason) : undefined}
    >
      <Text style={[styles.amount, change]}>
        {amount > 0 && '+'}
        {amount}
      </Text>
      <Text style={styles.note}>
        变动后余额: {afterAmount}
        {score !== undefined && <Text style={change}> {formatNumberWithCommas(score)}</Text>}
      </Text>
    </PaymentRow>
  );
}

/**
 * Read only when a row is drawn, after the whole module has run, so the component above can use
 * it.
 */
const DARK = '#434343';
