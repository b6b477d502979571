/** What people write: their own posts, and with what these enter the contest of the next draw. */
import { zodiacs } from '@/lib/constants';
import { getBallNumberData } from '@/lib/numbers';
import type { AttachmentRecord, Prediction } from '@/lib/records';

import { business, forMembers, ok, pageOf, refuse, value } from '../calls';
import { hasBegun, lastAndNext, lotteryOf, lotteryOfType } from '../draws';
import type { Person } from '../people';
import { postDetail, postsOf, publishedPosts } from '../posts';
import { CONTEST_TYPES, typeOfPicks } from '../seeds/contests';
import { plainPostOn } from '../seeds/posts';

/** What the steps of a contest offer. */
value('/allNumInfo', () => {
  // The numbers are texts of two digits, "01" to "49".
  const num = Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0'));
  // All 49 numbers are passed as if they had been drawn together, which yields the zodiac sign of
  // each at the present time.
  const { openCode } = getBallNumberData(num, Date.now());
  return { shengxiao: zodiacs, num, numInfo: openCode.map(ball => ({ num: ball.value, shengxiao: ball.pet })) };
});

business('/biz/bbsForumPost/postPredictionRules', () => ok(CONTEST_TYPES));

/**
 * The contest types that a person has already entered for an issue. Posts whose predictions match
 * no type add nothing, because the empty list vanishes in flatMap.
 */
const typesEntered = ({ userId }: Person, issue: number) =>
  publishedPosts
    .filter(post => post.postUserId === userId && post.postIssue === issue)
    .flatMap(({ predictions }) => typeOfPicks(predictions)?.code ?? []);

// The issue may arrive as text, and typesEntered compares strictly, so it is made a number first.
forMembers('/biz/bbsForumPost/predictedCode', ({ issue }: { issue: number | string }, user) =>
  ok(typesEntered(user, Number(issue))),
);

/**
 * Here the lottery is given by its numeric type, whereas a new post names it by its code. Hence
 * lotteryOfType below and lotteryOf in publish.
 */
type Wanted = { forumId: string; postGametypeRef: number; page?: number; size?: number };

/** What the caller wrote about the draw that was made last. */
forMembers('/biz/bbsForumPost/lastIssuePost', ({ forumId, postGametypeRef, ...wanted }: Wanted, user) => {
  const { gameTypeCode } = lotteryOfType(postGametypeRef);
  const { last } = lastAndNext(gameTypeCode, Date.now());
  const own = postsOf(gameTypeCode).filter(
    post => post.postUserId === user.userId && post.forumId === forumId && post.postIssue === last.issue,
  );
  return pageOf(own, wanted, post => postDetail(post, user));
});

type NewPost = {
  forumId: string;
  postGametypeRef: string;
  title: string;
  postContent: string;
  attachments: AttachmentRecord[];
  predictions?: Prediction[];
};

/**
 * Serves posts with and without predictions. Without a recognised type the two contest checks are
 * skipped, so an ordinary post can be written even when the draw has begun. With one, each person
 * may enter each type once per issue.
 */
function publish({ postGametypeRef: code, attachments, predictions, ...post }: NewPost, user: Person) {
  if (!lotteryOf(code)) return refuse('10301', '请选择平台');
  const { next } = lastAndNext(code, Date.now());
  const type = typeOfPicks(predictions)?.code;
  if (type && hasBegun(next)) return refuse('10303', '本期已开始开奖，无法参加竞猜');
  if (type && typesEntered(user, next.issue).includes(type)) return refuse('10302', '本期已参加该类型');

  // The number comes from the count of all published posts: with 4 there, member 1001 gets
  // "u-1001-5" and the first attachment "u-1001-5-1". Ids stay distinct only as long as no post is
  // removed.
  const id = `u-${user.userId}-${publishedPosts.length + 1}`;
  // The request's fields are spread first, so that the id, the author and the counts set after
  // them win. The post goes to the front of the list.
  publishedPosts.unshift({
    ...post,
    id,
    postType: 'p',
    postUserId: user.userId,
    attachments: attachments.map(({ url, fileType }, place) => ({
      attachmentId: `${id}-${place + 1}`,
      url,
      fileType: fileType === 'v' ? 'v' : 'p',
    })),
    ...plainPostOn(code, next),
    predictFlag: type ? 'y' : 'n',
    predictions,
    modifyTime: Date.now(),
    counts: { likeCount: 0, threadCount: 0, favoriteCount: 0, readCount: 0 },
  });
  return ok();
}

// Predictions are dropped here, so a post made this way never enters a contest, even if the
// request has some.
forMembers('/biz/bbsForumPost/create', ({ predictions: _, ...post }: NewPost, user) => publish(post, user));
forMembers('/biz/bbsForumPost/createPostWithPrediction', publish);
