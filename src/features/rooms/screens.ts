import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const roomScreens: Partial<Record<RouteName, ComponentType>> = {
  SocialChat: later(() => import('./lobby/SocialChat')),
  CreateChatRoomController: later(() => import('./create/CreateChatRoomController')),
  VChatRoomCloseRoomView: later(() => import('./VChatRoomCloseRoomView')),
};
