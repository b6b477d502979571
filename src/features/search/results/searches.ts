import type { Outcome, PagedList } from '@/lib/records';
import { ask } from '@/services/client';
import { MarkStore } from '@/stores';
import type { LoadPage } from '@/ui/lists/Pager';

import { type ColorFilter, TkDataStore } from '../TkDataStore';
import {
  normalizeForumPostData,
  normalizeSearchResults,
  normalizeUserData,
  processSearchIssueQueryResponse,
} from './rows';

/** What the screen searches for. */
export type Search = { text: string; colorFilter: ColorFilter; year: string };

type Query = { page: number; size: number; text: string; isColorful?: 0 | 1; year: number; sortOrder: 'DESC' };

const PAGE_SIZE = 10;
const COLOURS = { all: undefined, color: 1, bw: 0 } as const;

/** How a search is asked for page by page. All pages are for the words with which the first one began. */
const search =
  <T, Row>(find: (query: Query) => Promise<Outcome<PagedList<T>>>, rowsOf: (found: T[]) => Row[] | Promise<Row[]>) =>
  ({ text, colorFilter, year }: Search): LoadPage<Row> =>
  async (page, begun = text) => {
    const outcome = await find({
      page,
      size: PAGE_SIZE,
      text: String(begun),
      isColorful: COLOURS[colorFilter],
      year: Number(year),
      sortOrder: 'DESC',
    });
    if (!outcome.ok) return outcome;
    const { list = [], sent = 0, total } = outcome.data ?? {};
    const more = total ? page * PAGE_SIZE < total : sent >= PAGE_SIZE;
    // The total also counts what could not be sent.
    return { ok: true, data: { rows: await rowsOf(list), more: more && sent > 0, mark: begun } };
  };

export const searches = {
  all: search(
    ({ page, size, text, isColorful, year }) => TkDataStore.performSearch(page, size, text, isColorful, year),
    normalizeSearchResults,
  ),
  newspapers: search(query => ask('searchIssueQuery', query), processSearchIssueQueryResponse),
  posts: search(({ isColorful, ...query }) => ask('searchForumPost', query), normalizeForumPostData),
  users: search(
    ({ page, size, text, sortOrder }) =>
      ask('searchUserQuery', { page, size, nickname: text, userType: 'L', sortOrder }),
    async found => {
      const people = normalizeUserData(found);
      // Looked up before the people show, so that the button is right from the start.
      if (people.length) await MarkStore.lookUpFollows(people.flatMap(({ userId }) => userId || []));
      return people;
    },
  ),
};
