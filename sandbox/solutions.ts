/** The graphic solutions of the community, as its lists show them. */
import type { YesNoFlag } from '@/lib/records';

import { type Issue, solutionRecord, solutionsBy } from './issues';
import { follows } from './marks';
import type { Person } from './people';
import { chance } from './random';
import { type ForumPost, plainPostOn } from './seeds/posts';
import type { Solution } from './seeds/solutions';

type FoundSolution = { solution: Solution; issue: Issue };

/** The badges and pictures of a solution. What many people like is hot, and some of it the editors have chosen. */
function signsOf({ id, counts: { likeCount } }: Solution) {
  const { happens, between } = chance(`marks of ${id}`);
  const pictures = likeCount && happens(0.3) ? between(1, 3) : 0;
  const flag = (isOn: boolean): YesNoFlag => (isOn ? 'y' : 'n');
  return {
    isHot: flag(likeCount > 60),
    isSelected: flag(likeCount > 20 && happens(0.2)),
    isRecommended: flag(happens(0.2)),
    isBloom: flag(likeCount > 80),
    attachments: Array.from({ length: pictures }, (_, place) => ({
      attachmentId: `${id}-${place}`,
      url: `sketch/${id}-${place}.jpg`,
      fileType: 'p' as const,
    })),
  };
}

export const shownSolution = ({ solution, issue }: FoundSolution, caller?: Person) => ({
  ...solutionRecord(solution, issue, caller),
  ...signsOf(solution),
  ...(solution.counts.likeCount > 80 && { iconType: 'no1' }),
  isFollow: follows.has(caller?.userId, solution.userId) ? 'y' : 'n',
});

/**
 * The graphic solutions on one lottery or on all, as topics of the forums. There their title is the name of the
 * newspaper.
 */
export const solutionTopics = (gameType?: number | string) =>
  solutionsBy()
    .filter(({ issue }) => !gameType || issue.paper.gameType === Number(gameType))
    .map(topicOf);

const topicOf = ({ solution, issue: { paper, draw } }: FoundSolution): ForumPost => ({
  ...plainPostOn(paper.lottery, draw),
  ...signsOf(solution),
  id: solution.id,
  postType: 'g',
  forumId: 'userPublic',
  postUserId: solution.userId,
  title: `${paper.name}图解`,
  postContent: solution.text,
  modifyTime: solution.time,
  counts: { ...solution.counts, threadCount: 0 },
});
