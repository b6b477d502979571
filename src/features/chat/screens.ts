import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const chatScreens: Partial<Record<RouteName, ComponentType>> = {
  ChatRoomMainView: later(() => import('./room/ChatRoomMainView')),
  ChatRoomSettingView: later(() => import('./settings/ChatRoomSettingView')),
  ChatRoomSettingInfoView: later(() => import('./settings/ChatRoomSettingInfoView')),
  ChatRoomBbsForumListView: later(() => import('./pickers/ChatRoomBbsForumListView')),
  ChatRoomLotteryHistoryView: later(() => import('./pickers/ChatRoomLotteryHistoryView')),
  ChatRoomChoseNewspaperListView: later(() => import('./pickers/ChatRoomChoseNewspaperListView')),
};
