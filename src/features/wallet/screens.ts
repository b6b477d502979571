/*
 * Ties the wallet's route names to their views. Each view is given as a function that imports it,
 * so reading this table loads none of them. A key must equal the name used to navigate, such as
 * AccountCenter in the profile's menu.
 */
import { later, ownScreen, type Screens } from '@/ui/screens/later';

export const walletScreens: Screens = {
  StarCenter: ownScreen(() => import('./ledgers/StarCenterView')),
  PointsCenter: ownScreen(() => import('./ledgers/PointsCenterView')),
  AccountCenter: ownScreen(() => import('./payments/AccountCenterView')),
  TopUpCenter: later(() => import('./payments/TopUpCenterView')),
  TopUpRecord: ownScreen(() => import('./payments/TopUpRecordView')),
  TopUpResult: ownScreen(() => import('./payments/TopUpResultView')),
  StarExchange: ownScreen(() => import('./forms/StarExchangeView')),
  Withdraw: ownScreen(() => import('./forms/WithdrawView')),
  BindPlatform: ownScreen(() => import('./forms/BindPlatformView')),
};
