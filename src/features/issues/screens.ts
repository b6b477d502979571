/*
 * Registers the newspaper issue screen with an import that runs on demand.
 */
import { later, type Screens } from '@/ui/screens/later';

export const issueScreens: Screens = {
  NewspaperDetail: later(() => import('./NewspaperDetail')),
};
