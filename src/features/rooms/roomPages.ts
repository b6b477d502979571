import { isLost, type Outcome, type RoomListItem, type RoomType } from '@/lib/records';
import { ask } from '@/services/client';
import { DomainSimpleStore, isMe, isSame, peopleOf } from '@/stores';
import type { LoadPage, Page } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';

/** So many people of a room show on its card. */
const FACES = 5;

type Search = { type: RoomType; gameType?: string };

/** The open rooms of a kind, with the faces of those who are there. */
export function roomPages(search: Search, size = 100): LoadPage<RoomListItem> {
  const wanted = () => ({ manageSetId: DomainSimpleStore.manageSiteId, ...search });
  const load = pagesOf('vchatRoomListRequest', wanted, size);
  return async (page, mark) => {
    const outcome = await load(page, mark);
    return outcome.ok && outcome.data ? { ok: true, data: await withFaces(outcome.data) } : outcome;
  };
}

/** One question for all rooms. Without an answer they show without faces. */
async function withFaces({ rows, ...page }: Page<RoomListItem>): Promise<Page<RoomListItem>> {
  const shown = rows.flatMap(({ onlineUserList = [] }) => onlineUserList.slice(0, FACES));
  const outcome = await peopleOf(shown);
  const people = outcome.ok ? outcome.data : undefined;
  const rooms = rows.map(room => {
    const userInfoList = room.onlineUserList?.slice(0, FACES).flatMap(userId => people?.get(userId) ?? []) ?? [];
    return { ...room, userInfoList, userPicList: userInfoList.map(({ avatar = '' }) => avatar) };
  });
  return { ...page, rows: rooms, isIncomplete: isLost(outcome) };
}

/** The id of the user's own room with these words, if there is one. */
export async function findOwnRoom(type: RoomType, title: string, note: string): Promise<Outcome<string>> {
  const { manageSiteId: manageSetId } = DomainSimpleStore;
  const rooms = await ask('vchatRoomListRequest', { page: 1, size: 100, manageSetId, type });
  if (!rooms.ok) return rooms;
  const own = rooms.data?.list?.find(room => isMe(room.userId) && isSame(room.title, title) && isSame(room.note, note));
  return { ok: true, data: own?.roomId };
}
