/*
 * Ties the feature's tab and route names to their screens, handing over each import as a function
 * to call.
 */
import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later, laterTab } from '@/ui/screens/later';

export const discoverTabs = {
  Discover: laterTab(() => import('./DiscoverScreen')),
};

/**
 * Partial, because this map need not hold a screen for each RouteName.
 */
export const discoverScreens: Partial<Record<RouteName, ComponentType>> = {
  FavoritesAndLikes: later(() => import('./messages/FavoritesAndLikes')),
  FollowedList: later(() => import('./messages/FollowedList')),
  CommentList: later(() => import('./messages/CommentList')),
  Activity: later(() => import('./messages/Activity')),
  MessageList: later(() => import('./messages/MessageList')),
  MessageListItemDetail: later(() => import('./messages/MessageListItemDetail')),
};
