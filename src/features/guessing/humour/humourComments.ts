import { type CommentSource, forumComments } from '@/components/comments/commentSource';
import { CommonString } from '@/lib/constants';
import { pause } from '@/lib/times';
import { VelToast } from '@/ui/overlays/Toast';

/** Milliseconds for which the user sees that more comments are loading. */
const NOTICE = 500;

/** What people say about a humour guess. All likes belong to the guess, and a picture alone is no comment. */
export function humourComments(postId: string): CommentSource {
  const comments = forumComments(postId);
  return {
    ...comments,
    async load(page, mark) {
      if (page > 1) {
        VelToast.toast(CommonString.LoadMoreList);
        await pause(NOTICE);
      }
      return comments.load(page, mark);
    },
    likeRef: () => postId,
    postType: 'tk',
  };
}
