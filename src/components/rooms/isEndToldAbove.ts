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

/**
 * Whether a page above tells the end of a visit itself, also from under a profile: the room would only say it twice.
 */
export const isEndToldAbove = () =>
  !!navigationRef.getRootState()?.routes.some(({ name }) => TELLING_PAGES.some(page => page === name));
