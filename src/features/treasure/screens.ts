/*
 * Names the treasure tab and imports its screen through `laterTab`.
 */
import { laterTab } from '@/ui/screens/later';

export const treasureTabs = {
  Treasure: laterTab(() => import('./TreasureScreen')),
};
