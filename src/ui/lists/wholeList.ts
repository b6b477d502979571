import type { Loaded } from './useLoad';
import type { Pages } from './usePages';

/** A list that comes whole, for `PageList`: the rows that show of what was loaded. */
export const wholeList = <T>(rows: T[], { data, loading, failed, reload }: Loaded<unknown>): Pages<T> => ({
  rows,
  loading,
  failed: failed && data === undefined,
  ended: true,
  retry: reload,
});
