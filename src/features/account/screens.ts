import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/later';

export const accountTabs = {
  Profile: later(() => import('./profile/ProfileScreen')),
};

export const accountScreens: Partial<Record<RouteName, ComponentType>> = {};
