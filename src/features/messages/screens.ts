import { later, ownScreen, type Screens } from '@/ui/screens/later';

export const messageScreens: Screens = {
  FavoritesAndLikes: ownScreen(() => import('./FavoritesAndLikes')),
  FollowedList: ownScreen(() => import('./FollowedList')),
  CommentList: ownScreen(() => import('./CommentList')),
  Activity: later(() => import('./Activity')),
  MessageList: later(() => import('./MessageList')),
  MessageListItemDetail: later(() => import('./MessageListItemDetail')),
};
