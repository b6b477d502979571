import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const voiceScreens: Partial<Record<RouteName, ComponentType>> = {
  VChatRoomMainView: later(() => import('./room/VChatRoomMainView')),
  NewspaperListView: later(() => import('./newspapers/NewspaperListView')),
  VChatRoomChoseNewspaperListView: later(() => import('./newspapers/VChatRoomChoseNewspaperListView')),
  VChatRoomSettingNewspaperListView: later(() => import('./newspapers/VChatRoomSettingNewspaperListView')),
  VChatRoomSettingView: later(() => import('./settings/VChatRoomSettingView')),
  VChatRoomSendBackgroundPic: later(() => import('./settings/VChatRoomSendBackgroundPic')),
  VChatRoomUserListView: later(() => import('./members/VChatRoomUserListView')),
};
