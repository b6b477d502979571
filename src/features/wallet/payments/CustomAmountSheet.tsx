/*
 * Lets the user type an amount in yuan and shows the points that it buys. At each change the text
 * runs through readTopUp together with the pay config, and the result drives the number of points,
 * the marking of the field and the button. What happens on paying is up to the caller.
 */
import coin from '@assets/wallet/points.png';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { PayConfig } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { Button } from '@/ui/buttons/Button';
import { FormSheet } from '@/ui/dialogs/FormSheet';
import { FieldInput } from '@/ui/forms/FieldInput';
import { FieldRow } from '@/ui/forms/FieldRow';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { readTopUp, topUpTerms } from './topUpAmount';

/**
 * The config is optional, so readTopUp and topUpTerms must also cope without one. onPay is
 * declared without parameters: the caller isn't told the typed amount.
 */
type Props = { visible: boolean; onClose: () => void; config?: PayConfig; onPay: () => void };

/** An amount of one's own, and the points that it buys. */
export const CustomAmountSheet = ({ visible, onClose, ...content }: Props) => (
  <FormSheet visible={visible} onClose={onClose} title="输入金额">
    <Content {...content} />
  </FormSheet>
);

/** Mounted at each opening of the sheet, so that the field is empty. */
function Content({ config, onPay }: Pick<Props, 'config' | 'onPay'>) {
  // Holds the raw text and not a number, so that half-typed input such as "12." stays in the field
  // as it was typed.
  const [text, setText] = useState('');
  // Only canPay opens the button. A fraction and an amount outside the limits both mark the field
  // as wrong, but only the latter also colours the line that names the limits.
  const { points, hasFraction, isOutside, canPay } = readTopUp(text, config);
  const { lowest, highest } = topUpTerms(config);
  return (
    <View style={styles.content}>
      <View style={styles.points}>
        <Text style={styles.label}>积分数量:</Text>
        <Image source={coin} style={styles.coin} />
        <Text style={styles.count}>{formatNumberWithCommas(points)}</Text>
      </View>
      <FieldRow color={colors.field} isWrong={hasFraction || isOutside}>
        <FieldInput
          value={text}
          onChangeText={setText}
          placeholder="请输入充值金额"
          keyboardType="decimal-pad"
          maxLength={12}
          autoFocus
        />
        <Text style={styles.label}>元</Text>
      </FieldRow>
      <Text style={[styles.limits, isOutside && styles.warning]}>
        最低可输入{lowest}元，最高可输入{highest}元
      </Text>
      <Button title="充值" onPress={onPay} disabled={!canPay} isReady={canPay} />
    </View>
  );
}

const styles = scaled({
  content: {
    gap: 24,
    marginTop: 10,
    paddingVertical: 32,
    paddingHorizontal: 40,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  points: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { fontSize: 30, lineHeight: 42, color: colors.text },
  coin: { width: 36, height: 36 },
  count: { fontSize: 36, lineHeight: 48, fontWeight: '600', color: colors.accent },
  limits: { marginBottom: 16, fontSize: 26, lineHeight: 36, color: colors.textFaint },
  warning: { color: colors.accent },
});
