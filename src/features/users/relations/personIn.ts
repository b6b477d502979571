import type { RelationshipRecord } from '@/lib/records';

/** Who a row of relations is about. */
export const personIn = (row: RelationshipRecord) => ({
  userId: row.targetUserId,
  nickname: row.targetUserNickname,
  avatar: row.targetUserAvatar,
  vipLevel: row.targetUserVipLevel,
});
