/*
 * Draws two fixed-size buttons side by side and hands each press straight to the caller's
 * callback; it holds no state, so clearing or applying the choice is the caller's work.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';

import { Button } from '../buttons/Button';
import { scaled } from '../sizing';

type Props = { onReset: () => void; onConfirm: () => void };

/** The end of a sheet in which something is chosen: back to the beginning, or on with the choice. */
export const FilterFoot = ({ onReset, onConfirm }: Props) => (
  <View style={styles.buttons}>
    <Button
      look="quiet"
      title={CommonString.FilterReset}
      onPress={onReset}
      style={styles.reset}
      titleStyle={styles.resetText}
    />
    <Button
      title={CommonString.FilterConfirm}
      onPress={onConfirm}
      style={styles.confirm}
      titleStyle={styles.confirmText}
    />
  </View>
);

/**
 * The two widths and the gap take 264 + 20 + 431 = 715 units of the row, centred; widening one
 * button means taking the room from elsewhere.
 */
const styles = scaled({
  buttons: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  reset: { width: 264, height: 80 },
  resetText: { fontSize: 36, fontWeight: '400' },
  confirm: { width: 431, height: 80 },
  confirmText: { fontSize: 36 },
});
