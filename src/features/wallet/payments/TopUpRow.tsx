/*
 * Draws a top-up inside PaymentRow: number, state and time go in as props, the money and the
 * points as children. The result from topUpState decides the colours.
 */
import coin from '@assets/wallet/points.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import type { TopUpOrder } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { recordStyles } from '../recordStyles';
import { PaymentRow } from './PaymentRow';
import { resultColors, topUpState } from './topUpStates';

/** Money that was paid for points. */
export function TopUpRow({ item }: { item: TopUpOrder }) {
  // These defaults replace undefined only, so a missing amount or score shows as 0, but null would
  // pass through.
  const { paySerialNo, payOrderId, amount = 0, score = 0, state, createTime } = item;
  const { long, result } = topUpState(state);
  const hasFailed = result === 'failure';
  // A failed order has its figures greyed and its coin faded. Pending and successful ones both
  // have dark figures and differ in the state's colour: DARK while pending, otherwise the one from
  // resultColors.
  const color = hasFailed ? '#AEAEB1' : DARK;
  return (
    <PaymentRow
      number={paySerialNo || payOrderId}
      state={long}
      stateColor={result === 'pending' ? DARK : resultColors[result]}
      title="充值-积分"
      time={createTime}
    >
      <Text style={[recordStyles.amount, { color }]}>{amount}元</Text>
      <View style={styles.points}>
        <Text style={[styles.score, { color }]}>+</Text>
        <Image source={coin} style={[styles.coin, hasFailed && styles.faded]} />
        <Text style={[styles.score, { color }]}>{formatNumberWithCommas(score)}</Text>
      </View>
    </PaymentRow>
  );
}

const DARK = '#434343';

const styles = scaled({
  points: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  score: { fontSize: 26, lineHeight: 34 },
  coin: { width: 30, height: 30 },
  faded: { opacity: 0.5 },
});
