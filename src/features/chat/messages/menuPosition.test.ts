/*
 * Checks the menu's place for a wide card in the middle, for messages at the right and left, and
 * for lists with too little room. Expected values are built from `MENU`, so they follow its sizes.
 */
import { expect, it } from 'vitest';

import { computeMenuHostPosition as place, MENU } from './menuPosition';

const host = { hostWidth: 350, hostHeight: 700 };
const height = 2 * MENU.row + MENU.line;
/**
 * How far the menu's left edge is from a message that stands to its right.
 */
const side = MENU.width + MENU.arrow + MENU.gap;

it('puts the menu where there is room, and never outside of the list', () => {
  const draw = { x: 40, y: 300, width: 300, height: 90, ...host };
  expect(place(draw, 'above')).toEqual({
    left: 340 - MENU.width,
    top: 300 - height - MENU.arrow - MENU.gap,
    arrow: 'down',
  });
  expect(place({ ...draw, y: 20 }, 'above').top).toBe(0);

  const own = { x: 170, y: 300, width: 170, height: 200, ...host };
  for (const wanted of ['side-left', 'side-right'] as const) {
    expect(place(own, wanted)).toMatchObject({ left: 170 - side, arrow: 'right' });
  }
  // At x 40 there is no room before the message, so the menu goes after its right edge, 40 + 170 =
  // 210.
  const others = { ...own, x: 40 };
  expect(place(others, 'side-left')).toMatchObject({ left: 210 + MENU.gap, arrow: 'left' });
  expect(place({ ...others, y: 600 }, 'side-left').top).toBe(700 - height);
  expect(place({ ...others, hostWidth: 50 }, 'side-left').left).toBe(0);
});
