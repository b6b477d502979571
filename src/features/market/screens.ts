import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const marketScreens: Partial<Record<RouteName, ComponentType>> = {
  ExpertPage: later(() => import('./expert/ExpertPage')),
  PurchasesSalesDetail: later(() => import('./detail/PurchasesSalesDetail')),
};
