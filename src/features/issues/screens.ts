import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const issueScreens: Partial<Record<RouteName, ComponentType>> = {
  NewspaperDetail: later(() => import('./NewspaperDetail')),
};
