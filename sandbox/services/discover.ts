/** What is worth seeing: the latest posts on a lottery with the newspapers of its next draw among them. */
import type { DiscoverFeedItem, LotteryTypeCode } from '@/lib/records';

import { business, pageOf, value } from '../calls';
import { lastAndNext, lotteryOfType } from '../draws';
import { postsOf, topicRow } from '../posts';
import { chance } from '../random';
import { type Newspaper, NEWSPAPERS } from '../seeds/newspapers';
import type { ForumPost } from '../seeds/posts';
import { issueOf } from './newspapers';

/** How many rows the key-value service gives. The business service goes on behind them. */
const READY = 20;

function postRow(post: ForumPost): DiscoverFeedItem {
  const { id, forumId, postUserId, title, postContent, attachments, avatar, nickname, likeCount } = topicRow(post);
  return {
    type: 'post',
    id,
    userId: postUserId,
    bbsId: forumId,
    img: attachments[0]?.url ?? '',
    title,
    content: postContent,
    avatar,
    nickname,
    likeCount,
  };
}

function newspaperRow(paper: Newspaper, issue: number): DiscoverFeedItem {
  const { id, picture, likeCount } = issueOf(paper, issue);
  return { type: 'np', id, img: picture, title: paper.name, seriesName: paper.series.seriesName, likeCount };
}

/** Two posts, then a newspaper. */
function feedOf(code: LotteryTypeCode) {
  const { next } = lastAndNext(code, Date.now());
  const own = NEWSPAPERS.filter(({ lottery }) => lottery === code);
  const papers = chance(`worth seeing ${code} ${next.issue}`).some(own, own.length);
  return postsOf(code).flatMap((post, place) => [
    postRow(post),
    ...(place % 2 ? [newspaperRow(papers[(place - 1) / 2]!, next.issue)] : []),
  ]);
}

value('/:site/post/myFind/:gameType', ({ gameType }) => ({
  data: feedOf(lotteryOfType(gameType).gameTypeCode).slice(0, READY),
}));

business('/biz/bbsForumPost/myFind', ({ gameType, ...wanted }: { gameType: number; page?: number; size?: number }) =>
  pageOf(feedOf(lotteryOfType(gameType).gameTypeCode).slice(READY), wanted),
);
