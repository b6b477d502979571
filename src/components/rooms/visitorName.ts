import type { BatchUserInfo } from '@/lib/records';

/** How somebody is called in the rooms: guests have no name of their own. */
export const visitorName = ({ userExists, nickname, userId }: BatchUserInfo) =>
  userExists === false ? `游客 ${userId}` : (nickname ?? '');
