/** The gallery of people. Its series are the same for everybody, and come whole and in no order. */
import { value } from '../calls';
import { beijingText } from '../times';
import { countsOf, postsApart } from '../posts';
import { galleryForums } from '../seeds/gallery';

value('/:site/girls/forumList', () => ({ data: galleryForums }));

value('/:site/girls/:forumId', ({ forumId }) => {
  const posts = postsApart(forumId);
  return (
    posts && {
      data: posts
        .map(post => ({
          postId: post.id,
          postType: post.postType,
          postTime: beijingText(post.modifyTime),
          title: post.title,
          attachments: post.attachments,
          postUserId: post.postUserId,
          forumId,
          likeCount: countsOf(post).likeCount,
        }))
        .sort((a, b) => a.title.localeCompare(b.title)),
    }
  );
});
