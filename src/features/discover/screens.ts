import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { laterTab } from '@/ui/screens/later';

export const discoverTabs = {
  Discover: laterTab(() => import('./DiscoverScreen')),
};

export const discoverScreens: Partial<Record<RouteName, ComponentType>> = {};
