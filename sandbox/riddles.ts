/** The humour guess on a draw, as the services show it to somebody. */
import type { LotteryTypeCode } from '@/lib/records';

import { seedComments } from './comments';
import { drawsOf } from './draws';
import { targetOf } from './marks';
import type { Person } from './people';
import { postDetail } from './posts';
import { type RiddleForum, riddleOn } from './seeds/riddles';

/** A search names the draw by its lottery, year and issue. */
export type RiddleSearch = { gameType?: LotteryTypeCode; postYear?: number | string; postIssue?: number | string };

/**
 * The guess on the draw that is searched for, in a list as the service sends it. The list is empty if there is none.
 */
export function findRiddles(
  forumId: RiddleForum,
  { gameType = '', postYear, postIssue }: RiddleSearch,
  caller?: Person,
) {
  const draw = drawsOf(gameType, Number(postYear)).find(({ issue }) => issue === Number(postIssue));
  const riddle = draw && riddleOn(gameType, forumId, draw);
  if (!riddle) return [];
  seedComments(targetOf('p', riddle.id), riddle.modifyTime, riddle.counts.threadCount);
  return [postDetail(riddle, caller)];
}
