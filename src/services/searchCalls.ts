/** Searches that screens make by themselves. Each gives null when its request fails. */
import { attempt, get, request } from './client';

const orNull = <T>(answer: Promise<T>) => answer.catch((): null => null);
const dataOf = <T>(answer: Promise<{ data?: T }>) => orNull(answer.then(reply => reply.data));

export const getCorpusForumList = (gameType: number, year?: number, forumName?: string) =>
  dataOf(request('corpusForumList', { gameType, year, forumName: forumName?.trim() ? forumName : undefined }));

export const requestKvTkCurrentData = async (url: string) => {
  const outcome = await attempt(get(url, undefined, (data): unknown => data));
  return outcome.ok ? outcome.data : undefined;
};
