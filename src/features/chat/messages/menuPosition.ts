import { calculateResponsiveWidth } from '@/ui/sizing';

import type { MessageMenuAnchor } from './Selection';

/** Where a menu stands beside its message, and where its arrow is. */
export type MenuPlacement = 'above' | 'side-left' | 'side-right';

/** In points. These sizes are used to draw the menu and to place it. */
export const MENU = {
  width: calculateResponsiveWidth(220),
  /** From the menu's edge to the arrow's tip. */
  arrow: calculateResponsiveWidth(24),
  gap: calculateResponsiveWidth(8),
  row: calculateResponsiveWidth(78),
  /** Between the two rows. */
  line: 1,
};
const HEIGHT = 2 * MENU.row + MENU.line;

const between = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));

/**
 * The menu's corner within the list, and the side of the menu on which the message is. Another side is used if there is
 * no room.
 */
export function computeMenuHostPosition(anchor: MessageMenuAnchor, placement: MenuPlacement) {
  const { x, y, width, height, hostWidth, hostHeight } = anchor;
  if (placement === 'above') {
    const top = Math.max(0, y - HEIGHT - MENU.arrow - MENU.gap);
    return { left: between(x + width - MENU.width, 0, hostWidth - MENU.width), top, arrow: 'down' as const };
  }
  const blockWidth = MENU.width + MENU.arrow;
  const [before, after] = [x - blockWidth - MENU.gap, x + width + MENU.gap];
  const fits = placement === 'side-left' ? before >= 0 : after + blockWidth > hostWidth;
  return {
    left: between(fits ? before : after, 0, Math.max(0, hostWidth - blockWidth)),
    top: between(y + (height - HEIGHT) / 2, 0, Math.max(0, hostHeight - HEIGHT)),
    arrow: fits ? ('right' as const) : ('left' as const),
  };
}
