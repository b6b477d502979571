/*
 * Submits the form it is given, and is busy while that sends. Only isOver disables it, so an
 * amount that is too low still reaches the form's check, which answers with a toast.
 */
import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import type { useSubmit } from '@/ui/forms/useSubmit';
import { scaled } from '@/ui/sizing';

import type { Amount } from './useAmount';

/** Sends an amount. It is disabled if the balance is lower. */
export const PayButton = ({ amount, form }: { amount: Amount; form: ReturnType<typeof useSubmit> }) => (
  <Button
    title="兑换"
    onPress={form.submit}
    busy={form.sending}
    disabled={amount.isOver}
    isReady={!amount.isOver}
    restingColor={colors.field}
    style={styles.button}
    titleStyle={amount.isOver && styles.resting}
  />
);

const styles = scaled({
  button: { alignSelf: 'center', width: 600, height: 80, marginTop: 40 },
  resting: { color: colors.textFaint },
});
