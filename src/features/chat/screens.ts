/*
 * Maps the route names of the chat pages to their components. Each import stands inside a
 * function, so building this map loads none of the pages.
 */
import { later, type Screens } from '@/ui/screens/later';

/**
 * The keys are the names that callers navigate to, as openRoom does with ChatRoomMainView, so
 * renaming one means changing its callers too.
 */
export const chatScreens: Screens = {
  ChatRoomMainView: later(() => import('./room/ChatRoomMainView')),
  ChatRoomSettingView: later(() => import('./settings/ChatRoomSettingView')),
  ChatRoomSettingInfoView: later(() => import('./settings/ChatRoomSettingInfoView')),
  ChatRoomBbsForumListView: later(() => import('./pickers/ChatRoomBbsForumListView')),
  ChatRoomLotteryHistoryView: later(() => import('./pickers/ChatRoomLotteryHistoryView')),
  ChatRoomChoseNewspaperListView: later(() => import('./pickers/ChatRoomChoseNewspaperListView')),
};
