import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';

import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { LotteryStore, MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { sanitizeHtml } from '@/ui/html/html';
import { scaled } from '@/ui/sizing';

import { FollowButton } from '../people/FollowButton';
import { ExpertForumListTitleView } from './ExpertForumListTitleView';
import { PostAttachments } from './PostAttachments';
import { PostAuthorRow } from './PostAuthorRow';
import { PostExcerpt } from './PostExcerpt';
import { PostFooter } from './PostFooter';

/** Tells a list with several kinds of cards which kind was tapped. */
export const CONTEXT = 'expertForum';

export type PostCardProps = {
  /** The row as it was loaded. The card itself adds newer counts and marks. */
  data: ForumPostRecord;
  /** A tap on the card. */
  onGalleryClick?: (post: ForumPostRecord, context: typeof CONTEXT) => void;
  /** Replaces following and unfollowing the author. */
  onFocus?: (post: ForumPostRecord) => void;
  /** A tap on the author; gets the author's id, and the post, which knows name and picture. */
  onHeadClick?: (userId: string, author: ForumPostRecord) => void;
  /** In place of the card's own picture viewer; gets the place among the attachments. */
  onImageClick?: (post: ForumPostRecord, context: typeof CONTEXT, index: number) => void;
};

/** A forum post in a list. */
export const ExpertForumListItem = observer(function ExpertForumListItem({ data, ...on }: PostCardProps) {
  const post = MarkStore.applyTo(data);
  const { postUserId = '', attachments, postContent } = data;
  const body = useMemo(() => excerptOf(postContent), [postContent]);
  const { code, name } = namesOfLottery(data);

  return (
    <Touchable exact style={styles.card} onPress={() => on.onGalleryClick?.(post, CONTEXT)} testID="forum-post">
      <PostAuthorRow post={post} onHeadClick={on.onHeadClick}>
        <FollowButton
          userId={postUserId}
          isFollowed={post.isFollow === 'y'}
          guestsMayTry
          onPress={on.onFocus && (() => on.onFocus?.(post))}
        />
      </PostAuthorRow>

      <ExpertForumListTitleView sendData={data} viewWidth={670} />
      <PostExcerpt html={body} />
      {!!attachments?.length && (
        <PostAttachments
          attachments={attachments}
          onPicturePress={on.onImageClick && (index => on.onImageClick?.(post, CONTEXT, index))}
        />
      )}

      <PostFooter
        likes={post.likeCount}
        comments={post.replyCount ?? post.threadCount}
        reads={post.readCount}
        code={code}
        name={name}
      />
    </Touchable>
  );
});

/** The text without paragraphs, so that its first lines hold as much as possible. */
export const excerptOf = (html?: string) =>
  sanitizeHtml(html)
    .replace(/<\/?div[^<>]*>/gi, '<br />')
    .replace(/(<br\s*\/?>\s*){2,}/gi, '<br />')
    .replace(/^\s*<br\s*\/?>|<br\s*\/?>\s*$/gi, '');

/** Rows name their lottery by code, by number, or by a number in the place of the code. */
function namesOfLottery({ gameTypeName, gameTypeCode, gameType }: ForumPostRecord) {
  const byNumber = LotteryStore.findGameByType('gameType', gameType);
  const named =
    LotteryStore.findGameByType('gameTypeCode', gameTypeCode) ??
    LotteryStore.findGameByType('gameType', gameTypeCode) ??
    byNumber;
  return { code: gameTypeName || byNumber?.gameTypeCode, name: named?.gameTypeShortName };
}

const styles = scaled({
  card: { gap: 16, marginHorizontal: 20, padding: 20, borderRadius: 16, backgroundColor: colors.white },
});
