import type { BatchUserInfo, ChatMessage } from '@/lib/records';

/** A visitor's name in the rooms: guests have none of their own. */
export const visitorName = ({ userExists, nickname, userId }: BatchUserInfo) =>
  userExists === false ? `游客 ${userId}` : (nickname ?? '');

/** The sender as far as the message itself tells. */
export const unknownSender = ({ body }: ChatMessage): BatchUserInfo => ({
  userId: body?.userId ?? '',
  nickname: body?.nickname ?? '',
  avatar: '',
  userExists: true,
});
