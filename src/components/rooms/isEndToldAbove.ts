import type { RouteName } from '@/lib/routes';
import { navigationRef } from '@/ui/screens/navigation';

/** The pages over a room that hold a `RoomEndDialog`. */
const TELLING_PAGES: RouteName[] = [
  'VChatRoomUserListView',
  'ChatRoomSettingView',
  'ChatRoomBbsForumListView',
  'ChatRoomLotteryHistoryView',
  'ChatRoomChoseNewspaperListView',
];

/** Whether the page on top tells the end of a visit itself: the room under it would only say it twice. */
export const isEndToldAbove = () => TELLING_PAGES.some(name => name === navigationRef.getCurrentRoute()?.name);
