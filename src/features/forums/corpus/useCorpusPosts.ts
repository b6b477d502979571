import { useRef, useState } from 'react';

import { type ForumPostRecord, unanswered } from '@/lib/records';
import { formatTimestamp, pause } from '@/lib/times';
import { ask } from '@/services/client';
import { LotteryStore } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';

const SIZE = 10;
/** Milliseconds after a page before the next one is requested, however fast the user scrolls. */
const PAGE_PAUSE = 1000;

/** The posts of a forum, or those of them that a search finds by author or title. */
export function useCorpusPosts(forumId?: string) {
  const [words, setWords] = useState('');
  const readyAt = useRef(0);
  const { gameType = 0 } = LotteryStore.choseGameType ?? {};

  const load: LoadPage<ForumPostRecord> = async page => {
    if (page > 1) await pause(readyAt.current - performance.now());
    const query = { gameType, ...(forumId && { forumId }), ...(words && { postContent: words }) };
    const outcome = await ask('bbsForumPostList', { page, size: SIZE, ...query });
    readyAt.current = performance.now() + PAGE_PAUSE;
    if (!outcome.ok) return outcome;
    const { list, sent = 0 } = outcome.data ?? {};
    return list ? { ok: true, data: { rows: list.map(withTime), more: sent >= SIZE } } : unanswered();
  };
  const pages = usePages(load, { key: words, keyOf: ({ postId }) => postId, keepsRows: true });

  /** Without words all posts show; the same words again reload the list. */
  const search = (wanted: string) => (wanted === words ? void pages.refresh() : setWords(wanted));
  return { pages, words, search };
}

const withTime = (post: ForumPostRecord) => ({ ...post, postTime: formatTimestamp(post.postTime ?? NaN) });
