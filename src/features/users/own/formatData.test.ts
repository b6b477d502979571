/*
 * Pins down how rows of the service become comment items: whose text is shown as answered, whether
 * the comment is a main one, and where it leads. The rows carry just the fields at stake, and
 * toMatchObject passes over the others.
 */
import { expect, it } from 'vitest';

import { fromForumComment, fromIssueComment } from './formatData';

/**
 * Has no createTime, which is why the first case expects an empty time.
 */
const issueDTO = { issueId: '5', newspaperName: '跑狗图', gameType: 1 };

it('tells what a comment on a newspaper answers, and where it stands', () => {
  expect(fromIssueComment({ postType: 'p', postContent: '稳', issueDTO })).toMatchObject({
    isMain: true,
    mainTitle: '跑狗图',
    // Without a time there is no line for it, and nobody stands behind the site.
    mainCreateTime: '',
    mainAuthor: { name: '论坛管理', userId: '', avatar: '' },
    target: { route: 'NewspaperDetail', params: { targetId: '5', showComment: true } },
  });
  // With a replyPost, its text and author take the place of the newspaper's name and the site.
  // Type 'c' leads to threadPostId 9, not to postId 8.
  const replyPost = { postContent: '真的？', postUserId: '7', nickname: '小满' };
  expect(fromIssueComment({ postType: 'c', postId: '8', threadPostId: '9', replyPost, issueDTO })).toMatchObject({
    isMain: false,
    mainTitle: '真的？',
    mainAuthor: { name: '小满', userId: '7' },
    target: { route: 'GraphicSolutionDetail', params: { postId: '9' } },
  });
  // toEqual also rules out a showComment among the parameters.
  expect(fromIssueComment({ postType: 'a', postId: '8' }).target).toEqual({
    route: 'GraphicSolutionDetail',
    params: { postId: '8' },
  });
  // An unknown type leads nowhere.
  expect(fromIssueComment({ postType: 'x' }).target).toBeUndefined();
});

it('tells a comment on a post from an answer to another comment', () => {
  const row = { mainPostId: '1', mainPostUserId: '7', mainPostContent: '<p>红波</p>', postGametypeRef: 'a6' };
  expect(fromForumComment({ ...row, postContent1: '<p>红波</p>' })).toMatchObject({
    isMain: true,
    lottery: { gameTypeCode: 'a6' },
    target: { route: 'BBSUserPublicDetail', params: { postId: '1', postUserId: '7', showComment: true } },
  });
  // The text answered differs from the post's, so this answers another comment.
  expect(fromForumComment({ ...row, postContent1: '跟了' }).isMain).toBe(false);
});
