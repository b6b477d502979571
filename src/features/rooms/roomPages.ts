import type { RoomListItem, RoomType } from '@/lib/records';
import { ask } from '@/services/client';
import { DomainSimpleStore, peopleOf } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';

/** So many people of a room show on its card. */
const FACES = 5;

type Search = { type: RoomType; gameType?: string };

/** A list of so many is whole. */
export const ALL_ROOMS = 100;

/** The open rooms of a kind, with the faces of those who are there. */
export const roomPages =
  (search: Search, size = ALL_ROOMS): LoadPage<RoomListItem> =>
  async page => {
    const { manageSiteId: manageSetId } = DomainSimpleStore;
    const outcome = await ask('vchatRoomListRequest', { page, size, manageSetId, ...search });
    if (!outcome.ok) return outcome;
    const { list = [], sent = list.length } = outcome.data ?? {};
    return { ok: true, data: { rows: await withFaces(list), more: size < ALL_ROOMS && sent >= size } };
  };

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
