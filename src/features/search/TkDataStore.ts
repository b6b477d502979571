import { number, record, table, text } from '@/lib/read';
import { type ApiReply, type FoundEntry, letterSections, type PagedList } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { attempt, get, request } from '@/services/client';
import { readerOf } from '@/services/replies';
import { load, save } from '@/services/storage';

import { SearchMetrics } from './SearchMetrics';

/** Which newspapers are wanted: all, coloured ones, or black and white ones. */
export type ColorFilter = 'all' | 'color' | 'bw';

type SearchReply = ApiReply<PagedList<FoundEntry>>;
type SearchCacheEntry = { data: SearchReply; timestamp: number; key: string };

const STORAGE_KEY = 'tk_search_cache';
const LIFETIME = 15 * 60_000;
const SWEEP_INTERVAL = 10 * 60_000;

const isFresh = ({ timestamp }: SearchCacheEntry) => Date.now() - timestamp <= LIFETIME;

/** What the search of the whole app asks for. What it has found stays for a while, also when the app starts again. */
class SearchData {
  private searchResults: Record<string, SearchCacheEntry> = {};
  private metrics = new SearchMetrics();
  private loaded = this.loadSearchCache();

  constructor() {
    setInterval(() => this.clearExpiredCache(), SWEEP_INTERVAL);
  }

  /** Newspapers and posts in one list. For newspapers 1 means coloured ones only, 0 black and white ones. */
  performSearch = (page: number, size: number, words: string, isColorful?: 0 | 1, year?: number) =>
    attempt(this.find({ page, size, text: words, isColorful, year, sortOrder: 'DESC' }));

  clearSearchCache = () => {
    this.searchResults = {};
    void this.saveSearchCache();
  };

  /** A lottery's newspapers of one year by their initial letters. */
  requestNewspaperList = (manageSiteId: string, gameType: string, year: string, colorFilter: ColorFilter) =>
    attempt(
      get(
        entryUrl('kvTkBaseRequestApi', 'tk', manageSiteId, 'newspaperList', gameType, year, colorFilter),
        undefined,
        letterSections,
      ),
    );

  private async find(query: SearchQuery): Promise<SearchReply> {
    await this.loaded;
    const since = performance.now();
    const key = keyOf(query);
    const kept = this.searchResults[key];
    const isCached = !!kept && isFresh(kept);
    const reply = isCached ? kept.data : await request('searchAll', query);
    this.metrics.add(isCached, since);
    if (!isCached && reply.success && reply.data) {
      this.searchResults[key] = { data: reply, timestamp: Date.now(), key };
      void this.saveSearchCache();
    }
    return reply;
  }

  private clearExpiredCache() {
    this.searchResults = Object.fromEntries(Object.entries(this.searchResults).filter(([, entry]) => isFresh(entry)));
  }

  private saveSearchCache() {
    this.clearExpiredCache();
    return save(STORAGE_KEY, JSON.stringify(this.searchResults));
  }

  private async loadSearchCache() {
    try {
      this.searchResults = cacheEntries(JSON.parse((await load(STORAGE_KEY)) ?? '{}')) ?? {};
    } catch {
      // One that can't be read counts as empty.
    }
    this.clearExpiredCache();
  }
}

type SearchQuery = {
  page: number;
  size: number;
  text: string;
  isColorful?: 0 | 1;
  year?: number;
  sortOrder: 'DESC';
};

const keyOf = ({ page, size, text: words, isColorful, year, sortOrder }: SearchQuery) =>
  // The last "all" is the kind of result.
  ['search', words, page, size, isColorful ?? 'all', year ?? 'all', 'all', sortOrder].join('_');

const cacheEntries = table(
  record<SearchCacheEntry>(
    { data: record<SearchReply>({ data: readerOf('searchAll') }, 'data'), timestamp: number, key: text },
    'data',
    'timestamp',
  ),
);

export const TkDataStore = new SearchData();
