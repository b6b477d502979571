/*
 * Ties the names of the message screens to functions that import their modules when called, so
 * that this table by itself loads none of those screens.
 */
import { later, ownScreen, type Screens } from '@/ui/screens/later';

export const messageScreens: Screens = {
  FavoritesAndLikes: ownScreen(() => import('./FavoritesAndLikes')),
  FollowedList: ownScreen(() => import('./FollowedList')),
  CommentList: ownScreen(() => import('./CommentList')),
  Activity: later(() => import('./Activity')),
  // Invitations are personal; the system speaks to guests, too.
  MessageList: ownScreen(
    () => import('./MessageList'),
    ({ type }) => type === 't',
  ),
  MessageListItemDetail: later(() => import('./MessageListItemDetail')),
};
