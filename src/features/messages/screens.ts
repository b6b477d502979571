import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const messageScreens: Partial<Record<RouteName, ComponentType>> = {
  FavoritesAndLikes: later(() => import('./FavoritesAndLikes')),
  FollowedList: later(() => import('./FollowedList')),
  CommentList: later(() => import('./CommentList')),
  Activity: later(() => import('./Activity')),
  MessageList: later(() => import('./MessageList')),
  MessageListItemDetail: later(() => import('./MessageListItemDetail')),
};
