/*
 * Shows an amount that its caller keeps through useAmount, and holds no state of its own. Typing
 * and the button for the whole balance both go back into that amount, whose isOver marks the row
 * as wrong. The number pad is only a choice of keyboard and doesn't keep pasted text to digits.
 */
import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { FieldInput } from '@/ui/forms/FieldInput';
import { FieldRow } from '@/ui/forms/FieldRow';
import { scaled } from '@/ui/sizing';

import type { Amount } from './useAmount';

/** Where an amount is typed, or taken whole. */
export const AmountField = ({ amount, placeholder }: { amount: Amount; placeholder: string }) => (
  <FieldRow color={colors.field} isWrong={amount.isOver} style={styles.row}>
    <FieldInput
      value={amount.text}
      onChangeText={amount.type}
      placeholder={placeholder}
      keyboardType="number-pad"
      maxLength={12}
    />
    <Button look="plain" title="全部" onPress={amount.takeAll} style={styles.all} titleStyle={styles.allTitle} />
  </FieldRow>
);

const styles = scaled({
  row: { paddingVertical: 0, paddingLeft: 32, paddingRight: 8, borderRadius: 44 },
  all: { height: 80 },
  allTitle: { fontSize: 30, fontWeight: '500' },
});
