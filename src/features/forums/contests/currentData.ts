import { attempt, get } from '@/services/client';

/** A value by its address; nothing when it can't be loaded. */
export const requestKvTkCurrentData = async (url: string) => {
  const outcome = await attempt(get(url, undefined, (data): unknown => data));
  return outcome.ok ? outcome.data : undefined;
};
