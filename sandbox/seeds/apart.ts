/** Posts of forums that stand apart from the topics of the day. */
import type { LotteryTypeCode } from '@/lib/records';

import type { Draw } from '../draws';
import { chance } from '../random';
import { PEOPLE } from './people';
import { type ForumPost, plainPostOn } from './posts';

type Written = Pick<ForumPost, 'forumId' | 'title' | 'postContent'> & {
  /** Its number among the posts of the forum, from 1 on. */
  place: number;
  /** Stored paths. */
  pictures?: string[];
  code: LotteryTypeCode;
  /** The draw after which it was written. */
  draw: Draw;
};

/** The id of such a post tells its forum. */
export const forumOfPost = (id: string) => id.replace(/-\d+$/, '');

/** Gives a post its author, and the likes and readers that it has had. */
export function postApart({ forumId, place, pictures = [], code, draw, ...words }: Written): ForumPost {
  const id = `${forumId}-${place}`;
  const random = chance(`post ${id}`);
  const likeCount = random.between(0, 360);
  return {
    ...words,
    id,
    forumId,
    postType: 'p',
    postUserId: random.pick(PEOPLE).userId,
    attachments: pictures.map((url, index) => ({ attachmentId: `${id}-${index + 1}`, url, fileType: 'p' })),
    ...plainPostOn(code, draw),
    isSelected: random.happens(0.1) ? 'y' : 'n',
    modifyTime: Math.min(draw.start + random.between(20, 600) * 60_000, Date.now()),
    counts: {
      likeCount,
      threadCount: random.between(0, 18),
      favoriteCount: random.between(0, 80),
      readCount: likeCount * random.between(5, 20) + random.between(10, 300),
    },
  };
}
