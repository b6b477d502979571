/*
 * Maps route names to the room screens, each behind a dynamic import given to later.
 */
import { later, type Screens } from '@/ui/screens/later';

export const roomScreens: Screens = {
  SocialChat: later(() => import('./lobby/SocialChat')),
  CreateChatRoomController: later(() => import('./create/CreateChatRoomController')),
  VChatRoomCloseRoomView: later(() => import('./VChatRoomCloseRoomView')),
};
