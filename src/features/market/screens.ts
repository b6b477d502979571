import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later, laterTab } from '@/ui/screens/later';

export const marketTabs = { Market: laterTab(() => import('./tab/MarketScreen')) };

export const marketScreens: Partial<Record<RouteName, ComponentType>> = {
  ApplyExpert: later(() => import('./apply/ApplyExpert')),
  ExpertPage: later(() => import('./expert/ExpertPage')),
  PublishPredict: later(() => import('./publish/PublishPredict')),
  MyPurchases: later(() => import('./lists/MyPurchases')),
  MySales: later(() => import('./lists/MySales')),
  PurchasesSalesDetail: later(() => import('./detail/PurchasesSalesDetail')),
};
