/*
 * Imports the home tab's screen dynamically, apart from this module.
 */
import { laterTab } from '@/ui/screens/later';

export const homeTabs = {
  Home: laterTab(() => import('./HomeScreen')),
};
