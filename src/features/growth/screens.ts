import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const growthScreens: Partial<Record<RouteName, ComponentType>> = {
  SigninTask: later(() => import('./checkin/SigninView')),
  RankingDetail: later(() => import('./ranking/RankingDetailView')),
  MyPromotion: later(() => import('./promotion/MyPromotionView')),
  InviteFriends: later(() => import('./invite/InviteFriendsView')),
  MyMedal: later(() => import('./medals/MyMedalView')),
  MyLevel: later(() => import('./level/MyLevelView')),
};
