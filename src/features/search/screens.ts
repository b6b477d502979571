import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const searchScreens: Partial<Record<RouteName, ComponentType>> = {
  HomeSearchScreen: later(() => import('./HomeSearchScreen')),
};
