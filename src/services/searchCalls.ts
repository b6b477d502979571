/** Searches that screens make by themselves. Each gives null when its request fails. */
import { attempt, get, type Params, request } from './client';

const orNull = <T>(answer: Promise<T>) => answer.catch((): null => null);
const dataOf = <T>(answer: Promise<{ data?: T }>) => orNull(answer.then(reply => reply.data));

export const searchAll = (
  page: number,
  size: number,
  text: string,
  /** 1 for coloured newspapers, 0 for black and white ones. */
  isColorful?: 0 | 1 | null,
  year?: number | null,
  sortName?: string,
  sortOrder?: string,
) =>
  orNull(
    request('searchAll', {
      page,
      size,
      text,
      isColorful: isColorful ?? undefined,
      year: year ?? undefined,
      sortName: sortName || undefined,
      sortOrder: sortOrder || undefined,
    }),
  );

export const searchForumPost = (params: Params) => orNull(request('searchForumPost', params));
export const searchIssueQuery = (params: Params) => dataOf(request('searchIssueQuery', params));

type UserQuery = {
  page: number;
  size: number;
  sortName?: string;
  sortOrder?: string;
  nickname?: string;
  keyword?: string;
  userType?: string;
};

export const searchUsers = ({
  page,
  size,
  sortName,
  sortOrder = 'DESC',
  nickname,
  keyword,
  userType = 'L',
}: UserQuery) =>
  orNull(
    request('searchUserQuery', {
      page,
      size,
      sortName,
      sortOrder,
      nickname: nickname || keyword || '',
      userType,
    }),
  );

export const getCorpusForumList = (gameType: number, year?: number, forumName?: string) =>
  dataOf(request('corpusForumList', { gameType, year, forumName: forumName?.trim() ? forumName : undefined }));

export const requestKvTkCurrentData = async (url: string) => {
  const outcome = await attempt(get(url, undefined, (data): unknown => data));
  return outcome.ok ? outcome.data : undefined;
};
