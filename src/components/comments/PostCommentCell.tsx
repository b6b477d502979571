/*
 * Draws a comment as a card, its loaded answers below it, and a button for the rest while the
 * loaded number differs from the announced one. Taps go up with the comment, and for an answer
 * with both records; the cell itself changes no data. Unfolded answers come back as a new
 * `cellModel`, which redraws the card. The state kept here is the opened picture and whether
 * answers are being loaded.
 */
import expand from '@assets/detail/detail_replay_expand.png';
import { Image } from 'expo-image';
import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumCommentRecord, LikeTargetFlag } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { getFullImageUrl } from '@/services/pictureUrls';
import { Touchable } from '@/ui/buttons/Touchable';
import { useBusy } from '@/ui/hooks/useBusy';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { CommentBody } from './CommentBody';
import { CommentButtons } from './CommentButtons';
import { CommentHead } from './CommentHead';
import { CommentReply } from './CommentReply';
import { groupRepliesByThread, type PostCommentAction } from './replies';

type Props = {
  /**
   * `memo` compares by identity, so a changed comment must come as a new object; one that is
   * altered in place would not show. Rows that keep their object are not drawn again, provided
   * that the callbacks also stay the same.
   */
  cellModel: ForumCommentRecord;
  /** What is tapped on the comment itself. Gives a promise for what takes a while. */
  focusClick: (comment: ForumCommentRecord, action: PostCommentAction) => unknown;
  /** What is tapped on an answer to it. */
  replyItemAction?: (comment: ForumCommentRecord, reply: ForumCommentRecord, action: PostCommentAction) => void;
  /**
   * Goes to the buttons of the comment and of its answers alike. The default "c" is the flag of
   * forum comments; those on issues use "u".
   */
  likeFlag?: LikeTargetFlag;
};

/** A comment with the answers to it, as far as they are loaded. */
export const PostCommentCell = memo(function PostCommentCell({
  cellModel: comment,
  focusClick,
  replyItemAction,
  likeFlag = 'c',
}: Props) {
  // `childrenReplies` may be missing while `threadCount` already announces answers; then just the
  // button to unfold them shows.
  const { nickname, postTime = '', childrenReplies } = comment;
  // The count may come as text: "3" gives 3, and a missing one gives 0, which hides the whole
  // block of answers, even loaded ones. With 3 announced and 1 loaded the button offers more; with
  // none loaded it names the 3. Once both numbers agree, it goes.
  const total = Number(comment.threadCount) || 0;
  // Grouped again only when the array itself is replaced, as unfolding does.
  const replies = useMemo(() => groupRepliesByThread(childrenReplies), [childrenReplies]);
  // The path of the opened picture, empty while the viewer is closed. The comment and its answers
  // share it, so one viewer serves the whole card.
  const [picture, setPicture] = useState('');
  // Busy until the promise from `focusClick` settles, which is why "expand" has to return its
  // promise: otherwise the spinner would go before the answers arrive.
  const [isUnfolding, run] = useBusy();

  return (
    <View style={styles.card} testID="comment">
      <View style={styles.comment}>
        <CommentHead person={comment} size={64} />
        <View style={styles.content}>
          <View>
            <Text style={styles.name} numberOfLines={2}>
              {nickname}
            </Text>
            <Text style={styles.time}>{formatTimestamp(postTime)}</Text>
          </View>
          <CommentBody comment={comment} onPicturePress={setPicture} />
          <CommentButtons comment={comment} likeFlag={likeFlag} onPress={action => focusClick(comment, action)} />
        </View>
      </View>
      {total > 0 && (
        <View style={styles.replies}>
          {replies.map(reply => (
            <CommentReply
              key={reply.postId}
              reply={reply}
              author={nickname}
              likeFlag={likeFlag}
              onPress={action => replyItemAction?.(comment, reply, action)}
              onPicturePress={setPicture}
            />
          ))}
          {(childrenReplies?.length ?? 0) !== total && (
            <Touchable
              style={styles.expand}
              role="button"
              busy={isUnfolding}
              onPress={() => void run(async () => focusClick(comment, 'expand'))}
            >
              <View style={styles.rule} />
              <Text style={styles.expandText}>{childrenReplies?.length ? '展开更多条回复' : `展开${total}条回复`}</Text>
              {isUnfolding ? <Spinner /> : <Image source={expand} style={styles.expandIcon} />}
            </Touchable>
          )}
        </View>
      )}
      <PictureViewer visible={!!picture} pictures={[getFullImageUrl(picture)]} onClose={() => setPicture('')} />
    </View>
  );
});

/**
 * `replies` and the rows in it each add their own left padding, so answers stand further in than
 * the comment.
 */
const styles = scaled({
  card: {
    marginHorizontal: 20,
    marginBottom: 20,
    padding: 24,
    gap: 24,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  comment: { flexDirection: 'row', gap: 20 },
  content: { flex: 1, gap: 14 },
  name: { fontSize: 28, lineHeight: 38, fontWeight: '500', color: colors.textSoft },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  replies: { gap: 24, paddingLeft: 64 },
  expand: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 20 },
  rule: { width: 48, height: 2, backgroundColor: colors.line },
  expandText: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  expandIcon: { width: 28, height: 28 },
});
