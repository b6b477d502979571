import type { Loaded } from './useLoad';
import type { Pages } from './usePages';

/** A list that comes whole, for `PageList`: the rows that show of what was loaded. */
export const wholeList = <T>(rows: T[], { data, loading, failed, failure, reload }: Loaded<unknown>): Pages<T> => ({
  rows,
  loading,
  failed: failed && data === undefined,
  failure,
  ended: true,
  retry: reload,
});
