/** What people choose in the pickers, as their messages hold it. */
import { MESSAGE_TYPES } from '@/lib/constants';
import {
  type ChatLotteryMsg,
  type ChatPictureMsg,
  type DrawRecord,
  type ForumPostRecord,
  type NewspaperIssueItem,
  newspaperPictures,
} from '@/lib/records';
import { LotteryStore } from '@/stores';

export type Shared = { type: number; msg: string };

const shared = (type: number, content: object): Shared => ({ type, msg: JSON.stringify(content) });

/** The numbers keep the order in which they were shown. */
export function sharedDraw({ issue, openCode, openTime }: DrawRecord) {
  const lottery = LotteryStore.findLotteryCreateData('gameTypeCode', LotteryStore.choseLotteryType);
  const openNo = openCode.map(({ value }) => value);
  return shared(MESSAGE_TYPES.LOTTERY, {
    gameType: lottery?.gameType,
    issue,
    openNo,
    openTime,
  } satisfies ChatLotteryMsg);
}

export const sharedPost = (post: ForumPostRecord) => shared(MESSAGE_TYPES.CREATION, post);

/** The lists of newspapers name the same things differently. */
export function sharedNewspaper(row: NewspaperIssueItem) {
  return shared(MESSAGE_TYPES.PICTURE, {
    issueId: row.issueId ?? row.targetId,
    likeCount: row.likeNum ?? row.likeCount ?? row.totalLikeCount,
    imgPath: newspaperPictures(row)[0] ?? row.imgPath,
    newspaperName: row.title ?? row.newspaperName,
    seriesName: row.serialName ?? row.seriesName,
    thumbnailImages: row.thumbnailImages,
  } satisfies ChatPictureMsg);
}
