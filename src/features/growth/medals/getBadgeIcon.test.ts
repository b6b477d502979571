/*
 * Checks that only the number 1 gives a medal's earned picture, and that the unknown id 018 falls
 * back to the master's _off picture.
 */
import { expect, it } from 'vitest';

import { getImage } from '@/ui/icons/getImage';

import { getBadgeIcon } from './getBadgeIcon';

it.each([
  ['016', 1, 'mine/icon_badge_Tiger.png'],
  ['016', '1', 'mine/icon_badge_Tiger_off.png'],
  ['004', 0, 'mine/icon_badge_newcollect_off.png'],
  ['018', 1, 'mine/icon_badge_master_off.png'],
] as const)('medal %s with the flag %j is %s', (id, flag, path) => expect(getBadgeIcon(id, flag)).toBe(getImage(path)));
