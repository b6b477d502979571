import type { BatchUserInfo } from '@/lib/records';
import { peopleOf } from '@/stores';
import { givePage } from '@/stores/calls';
import type { LoadPage } from '@/ui/lists/Pager';
import { pagesOf } from '@/ui/lists/pagesOf';

/** Who is in a room; with a name only people of that name. The room service knows only their ids. */
export const memberPages =
  (roomId: string, nickname: string): LoadPage<BatchUserInfo> =>
  async page => {
    const wanted = { roomId, nickname: nickname || undefined };
    const outcome = await givePage(pagesOf('voiceRoomOnlineUserRequest', wanted)(page));
    if (!outcome.ok) return outcome;
    const { rows = [], more = false } = outcome.data ?? {};
    const people = await peopleOf(rows.map(({ userId }) => userId));
    return people.ok ? { ok: true, data: { rows: [...(people.data?.values() ?? [])], more } } : people;
  };
