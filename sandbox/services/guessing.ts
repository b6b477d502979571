/** What people read out of a newspaper issue, and predict for it. */
import type { CreatePredictionRequest } from '@/lib/records';

import { business, forMembers, ok, pageOf, refuse, value } from '../calls';
import { hasBegun } from '../draws';
import { guessesOn, guessRow, publishGuess } from '../guesses';
import { issueOfId, solutionOfId, solutionsBy, solutionsOn } from '../issues';
import { playTypeOf } from '../seeds/playTypes';
import { shownSolution } from '../solutions';

business('/biz/tk/newspaperIssuePost/detailByPostId', ({ postId }: { postId: string }, caller) => {
  const found = solutionOfId(postId);
  return found ? ok(shownSolution(found, caller)) : refuse('10401', '内容已被删除');
});

/** The same for every caller, since the key-value service doesn't know who asks. */
value('/:site/issue/detail/:postId', ({ postId }) => {
  // There is no refusal in this reply: an unknown id simply yields undefined, and shownSolution
  // runs without a caller.
  const found = solutionOfId(postId);
  return found && shownSolution(found);
});

type Group = { issueId?: string; postUserId?: string; page?: number; size?: number };

/** The group of an issue, or what one person has written. */
business('/biz/tk/newspaperIssuePost/graphicSolutionGroup', ({ issueId, postUserId = '', ...page }: Group, caller) => {
  const issue = issueOfId(issueId);
  // An issue that is found wins, and postUserId then plays no part. solutionsOn gives bare
  // solutions, so each is paired with its issue to have the shape that shownSolution takes.
  const found = issue ? solutionsOn(issue).map(solution => ({ solution, issue })) : solutionsBy(postUserId);
  return pageOf(found, page, each => shownSolution(each, caller));
});

business(
  '/biz/predict/listPlayTypeForGallery',
  ({ bizId, ...page }: { bizId: string; page?: number; size?: number }) => {
    const issue = issueOfId(bizId);
    // An unknown issue gives an empty page, not a refusal.
    return pageOf(issue ? guessesOn(issue) : [], page, guessRow);
  },
);

type NewGuess = Extract<CreatePredictionRequest, { bizFlag: 't' }>;

forMembers('/biz/predict/createPredictForGallery', (guess: NewGuess, user) => {
  const { bizId, playTypeCode, playTypeSubCode, playTypeCheckNumberCode, predict: picks } = guess;
  const issue = issueOfId(String(bizId));
  const type = playTypeOf(playTypeCode)?.type;
  if (!issue) return refuse('10501', '找不到该期刊');
  if (hasBegun(issue.draw)) return refuse('10307', '本期已开始开奖，无法参与');
  // The length needs its own test, because every() is true for an empty list. A type without an
  // optionList fails too, since the optional call gives undefined for the first pick.
  if (!type || !picks.length || !picks.every(pick => type.optionList?.includes(pick))) {
    return refuse('10304', '玩法或选项有误');
  }
  // The code '0' stands for no sub-type and is stored as undefined.
  const kindCode = playTypeSubCode === '0' ? undefined : playTypeSubCode;
  // Anything but a number, a numeric string included, falls back to place 7.
  const place = typeof playTypeCheckNumberCode === 'number' ? playTypeCheckNumberCode : 7;
  publishGuess(user, issue, { typeCode: playTypeCode, kindCode, place, picks });
  return ok();
});
