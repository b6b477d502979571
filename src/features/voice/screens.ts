/*
 * Maps route names to screens, each behind a dynamic import wrapped by later. The keys must equal
 * the names given to navigate elsewhere, for example VChatRoomSettingView in useRoomPages.
 */
import { later, type Screens } from '@/ui/screens/later';

export const voiceScreens: Screens = {
  VChatRoomMainView: later(() => import('./room/VChatRoomMainView')),
  NewspaperListView: later(() => import('./newspapers/NewspaperListView')),
  VChatRoomChoseNewspaperListView: later(() => import('./newspapers/VChatRoomChoseNewspaperListView')),
  VChatRoomSettingNewspaperListView: later(() => import('./newspapers/VChatRoomSettingNewspaperListView')),
  VChatRoomSettingView: later(() => import('./settings/VChatRoomSettingView')),
  VChatRoomSendBackgroundPic: later(() => import('./settings/VChatRoomSendBackgroundPic')),
  VChatRoomUserListView: later(() => import('./members/VChatRoomUserListView')),
};
