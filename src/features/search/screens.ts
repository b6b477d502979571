/*
 * Names the search screen for navigation and imports it through `later`.
 */
import { later, type Screens } from '@/ui/screens/later';

export const searchScreens: Screens = {
  HomeSearchScreen: later(() => import('./HomeSearchScreen')),
};
