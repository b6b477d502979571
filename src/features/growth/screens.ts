/*
 * Ties the route names of the growth screens to dynamic imports, so a screen's module loads when
 * its import function is called, not with this table.
 */
import { later, ownScreen, type Screens } from '@/ui/screens/later';

export const growthScreens: Screens = {
  SigninTask: ownScreen(() => import('./checkin/SigninView')),
  RankingDetail: later(() => import('./ranking/RankingDetailView')),
  MyPromotion: ownScreen(() => import('./promotion/MyPromotionView')),
  InviteFriends: ownScreen(() => import('./invite/InviteFriendsView')),
  MyMedal: ownScreen(() => import('./medals/MyMedalView')),
  MyLevel: ownScreen(() => import('./level/MyLevelView')),
};
