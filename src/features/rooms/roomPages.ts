import type { RoomListItem, RoomType } from '@/lib/records';
import { DomainSimpleStore, peopleOf } from '@/stores';
import { pagesOf } from '@/ui/lists/pagesOf';

/** So many people of a room show on its card. */
const FACES = 5;

type Search = { type: RoomType; gameType?: string };

/** The open rooms of a kind, with the faces of those who are there. */
export const roomPages = (search: Search, size = 100) =>
  pagesOf('vchatRoomListRequest', () => ({ manageSetId: DomainSimpleStore.manageSiteId, ...search }), size, {
    read: withFaces,
  });

/** One question for all rooms. Without an answer they show without faces. */
async function withFaces(rooms: RoomListItem[]): Promise<RoomListItem[]> {
  const shown = rooms.flatMap(({ onlineUserList = [] }) => onlineUserList.slice(0, FACES));
  const outcome = await peopleOf(shown);
  const people = outcome.ok ? outcome.data : undefined;
  return rooms.map(room => {
    const userInfoList = room.onlineUserList?.slice(0, FACES).flatMap(userId => people?.get(userId) ?? []) ?? [];
    return { ...room, userInfoList, userPicList: userInfoList.map(({ avatar = '' }) => avatar) };
  });
}
