import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';

import { pt, scaled } from '../sizing';
import { Button } from './Button';

type Props = {
  onReset: () => void;
  onConfirm: () => void;
  resetTitle?: string;
  confirmTitle?: string;
  /** Whether there is anything to confirm. */
  isReady?: boolean;
  /** What was confirmed is under way: both buttons wait. */
  busy?: boolean;
  /** Milliseconds in which a second tap on the confirming button is dropped. */
  throttle?: number;
};

/** The end of a page or a sheet where something is chosen: one button starts again, the other takes what is chosen. */
export const ResetAndConfirm = ({
  onReset,
  onConfirm,
  resetTitle = CommonString.FilterReset,
  confirmTitle = '提交',
  isReady,
  busy,
  throttle,
}: Props) => (
  <View style={styles.row}>
    <Button
      look="quiet"
      title={resetTitle}
      style={styles.reset}
      titleStyle={styles.resetText}
      busy={busy}
      onPress={onReset}
    />
    <Button
      title={confirmTitle}
      style={styles.confirm}
      titleStyle={styles.confirmText}
      isReady={isReady}
      busy={busy}
      throttle={throttle}
      onPress={onConfirm}
    />
  </View>
);

const styles = scaled({
  row: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  reset: { width: 264, height: 80 },
  resetText: { fontSize: 36, fontWeight: '400' },
  confirm: { width: 431, height: 80 },
  confirmText: { fontSize: 36 },
});
