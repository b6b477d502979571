import { afterEach, expect, it } from 'vitest';

import { apiConfig, entryUrl, onlyReads, sentOnce } from './apiTable';
import { getCurrentBaseUrl, KV_URL, setDynamicBaseUrl } from './settings';
import { siteIdentity } from './siteIdentity';

const firstBase = getCurrentBaseUrl();

afterEach(() => {
  siteIdentity.manageSiteId = '';
  setDynamicBaseUrl(firstBase);
});

it('forms an address from the site and the host of the moment', () => {
  siteIdentity.manageSiteId = '';
  expect(apiConfig.kvApiList.url).toBe(`${KV_URL}/api/list`);
  siteIdentity.manageSiteId = '88';
  expect(apiConfig.kvApiList.url).toBe(`${KV_URL}/88/api/list`);
  setDynamicBaseUrl('http://other.test/biz-client');
  expect(apiConfig.useinfoAction.url).toBe('http://other.test/biz-client/biz/user/self');
});

it('puts one "/" before each part, whether or not the entry ends in one', () => {
  expect(entryUrl('kvTkIssueListRequest', 'a6', 'issueList')).toBe(`${KV_URL}/tk/a6/issueList`);
  expect(entryUrl('bbsSiteListRequest', '8?8')).toBe(`${KV_URL}/tk/bbsSiteList/8%3F8`);
});

it.each([
  ['1001', '/1001'],
  ['../self', '/..%2Fself'],
  ['..', '/%252E%252E'],
  ['a/b?c', '/a%2Fb%3Fc'],
])('keeps the id %s one step of a path', (id, end) => {
  const url = entryUrl('getOtherUserinfo', id);
  expect(new URL(url).pathname.endsWith(`/biz/user/profile${end}`)).toBe(true);
});

it('knows by its address what only reads; what it does not know may change something', () => {
  const base = getCurrentBaseUrl();
  const reads = ['/user/self', '/user/profile/1001?x=1', '/message/list/followers'];
  const changes = ['/message/markAsRead', '/user/selfie', '/message/list/delete', '/new/call'];
  expect(reads.filter(path => !onlyReads(`${base}/biz${path}`))).toEqual([]);
  expect(changes.filter(path => onlyReads(`${base}/biz${path}`))).toEqual([]);
});

it('knows a call that is sent once by its address, on any host', () => {
  expect(sentOnce('http://other.test/biz-client/biz/like/toggle?x=1')).toBe(true);
  expect(sentOnce('http://other.test/biz-client/biz/like/myLikeIssues')).toBe(false);
  expect(sentOnce(apiConfig.joinChatRoomRequest.url)).toBe(false);
});
