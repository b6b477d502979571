import { useState } from 'react';

import type { KeyOf, LoadPage } from '@/ui/lists/Pager';
import { usePages } from '@/ui/lists/usePages';

import { TkDataStore } from '../TkDataStore';
import type { Search } from './searches';

/** What a list of results gets. */
export type SearchProps = {
  search: Search;
  /** Goes up with every new search. Until then, typing changes nothing. */
  searchTrigger: number;
};

/** The results of one kind, for a `PageList`. */
export function useSearchPages<Row>(
  { search, searchTrigger }: SearchProps,
  find: (search: Search) => LoadPage<Row>,
  keyOf: KeyOf<Row>,
) {
  const [words, setWords] = useState(search.text);
  const { colorFilter, year } = search;
  const load: LoadPage<Row> = (page, mark) => {
    if (page === 1) setWords(search.text);
    return find(search)(page, mark);
  };
  const pages = usePages(load, { key: [searchTrigger, colorFilter, year], keyOf });
  const refresh = () => {
    // Pulling the list down asks for new results, not for those in the cache.
    TkDataStore.clearSearchCache();
    return pages.refresh();
  };
  return { pages: { ...pages, refresh }, emptyText: `没有"${words}"的搜索结果` };
}
