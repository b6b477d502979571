import type { ComponentProps } from 'react';

import { KeyboardRoom } from '@/platform/KeyboardRoom';

import { scaled } from '../sizing';
import { Sheet } from './Sheet';

/**
 * A `Sheet` with something to type in: it rises above the keyboard. A tap beside it only puts the keyboard away, so that
 * what was typed isn't lost.
 */
export const FormSheet = ({ style, children, ...sheet }: ComponentProps<typeof Sheet>) => (
  <Sheet closesBeside={false} {...sheet} style={[styles.panel, style]}>
    {children}
    <KeyboardRoom />
  </Sheet>
);

const styles = scaled({
  // The room for the keyboard is also that for the system's bar.
  panel: { paddingBottom: 0 },
});
