/*
 * Puts a reset button and a submit button of equal width into a bar at the bottom. It holds no
 * state: the form decides through canReset, canSubmit and busy what can be pressed, and gets the
 * presses back.
 */
import type { ReactNode } from 'react';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { BottomBar } from '@/ui/screens/BottomBar';
import { pt, scaled } from '@/ui/sizing';

type Props = {
  onReset: () => void;
  /**
   * Counts as true when left out, like canSubmit. When false, the button is disabled and its title
   * turns grey.
   */
  canReset?: boolean;
  title: string;
  icon?: ReactNode;
  onSubmit: () => void;
  canSubmit?: boolean;
  /**
   * Reaches only the submit button. Reset can still be pressed while sending unless the form sets
   * canReset to false.
   */
  busy?: boolean;
};

/** The end of a long form: start again, or send it. */
export const FormBar = ({ onReset, canReset = true, title, icon, onSubmit, canSubmit = true, busy }: Props) => (
  <BottomBar style={styles.bar}>
    <Button
      look="quiet"
      title="重置"
      style={styles.button}
      titleStyle={!canReset && styles.resting}
      disabled={!canReset}
      onPress={onReset}
    />
    <Button
      title={title}
      icon={icon}
      style={styles.button}
      titleStyle={!canSubmit && styles.resting}
      restingColor={colors.field}
      isReady={canSubmit}
      disabled={!canSubmit}
      busy={busy}
      onPress={onSubmit}
    />
  </BottomBar>
);

/**
 * A button's radius of 40 is half its height of 80, which makes the ends fully round.
 */
const styles = scaled({
  bar: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 40,
    paddingHorizontal: 40,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  button: { flex: 1, height: 80, borderRadius: 40 },
  resting: { color: '#AEAEB1' },
});
