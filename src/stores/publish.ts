import type { Outcome } from '@/lib/records';
import { ask } from '@/services/client';

import { sendSurely } from './sendSurely';
import { UserStore } from './UserStore';

const lists = {
  /** A post of the forums or of Discover. */
  post: { call: 'bbsForumPostList', name: '发布' },
  solution: { call: 'graphicSolutionGroupListRequest', name: '发布图解' },
} as const;

/** Publishes what the user has written once, whatever becomes of the answer: the list of the user's own tells. */
export function publish<T>(kind: keyof typeof lists, content: unknown, send: () => Promise<Outcome<T>>) {
  const { call, name } = lists[kind];
  return sendSurely({
    kind,
    name,
    content,
    send,
    async traces() {
      const own = await ask(call, { page: 1, size: 10, postUserId: UserStore.userId });
      if (!own.ok) return own;
      const rows: { postId?: string; id?: string }[] = own.data?.list ?? [];
      return { ok: true, data: rows.flatMap(({ postId, id }) => postId ?? id ?? []) };
    },
  });
}
