import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const walletScreens: Partial<Record<RouteName, ComponentType>> = {
  StarCenter: later(() => import('./ledgers/StarCenterView')),
  PointsCenter: later(() => import('./ledgers/PointsCenterView')),
  AccountCenter: later(() => import('./payments/AccountCenterView')),
  TopUpCenter: later(() => import('./payments/TopUpCenterView')),
  TopUpRecord: later(() => import('./payments/TopUpRecordView')),
  TopUpResult: later(() => import('./payments/TopUpResultView')),
  StarExchange: later(() => import('./forms/StarExchangeView')),
  Withdraw: later(() => import('./forms/WithdrawView')),
  BindPlatform: later(() => import('./forms/BindPlatformView')),
};
