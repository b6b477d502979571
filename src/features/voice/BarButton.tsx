/*
 * Puts a button of fixed size into a bar at the bottom; callers can set all of its props but
 * style, which is left out of the type and applied after the spread.
 */
import type { ComponentProps } from 'react';

import { Button } from '@/ui/buttons/Button';
import { BottomBar } from '@/ui/screens/BottomBar';
import { scaled } from '@/ui/sizing';

/** The one button at the end of a page. */
export const BarButton = (props: Omit<ComponentProps<typeof Button>, 'style'>) => (
  <BottomBar style={styles.bar}>
    <Button {...props} style={styles.button} />
  </BottomBar>
);

const styles = scaled({
  bar: { height: 120, alignItems: 'center', justifyContent: 'center' },
  button: { width: 600, height: 80 },
});
