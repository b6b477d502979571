/*
 * Lays out one answer as a row: avatar, the names of writer and addressee, body, and a foot with
 * time and buttons. The place of the answer in its thread decides both the indent and the second
 * name. The row keeps no state; taps on buttons and pictures go up through the callbacks.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumCommentRecord, LikeTargetFlag } from '@/lib/records';
import { getTimeDifferenceInMinutes } from '@/lib/times';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CommentBody } from './CommentBody';
import { CommentButtons } from './CommentButtons';
import { CommentHead } from './CommentHead';
import { isDeeper, type PostCommentAction } from './replies';

type Props = {
  /**
   * Also serves as the `person` of the avatar, so it must carry the author's id, picture and
   * nickname.
   */
  reply: ForumCommentRecord;
  /** Who wrote the comment that began the thread. */
  author?: string;
  likeFlag: LikeTargetFlag;
  onPress: (action: PostCommentAction) => void;
  onPicturePress: (url: string) => void;
};

/** One answer under a comment. */
export function CommentReply({ reply, author, likeFlag, onPress, onPicturePress }: Props) {
  // `toNickname` stands in when `nickname1` is undefined; an empty `nickname1` is kept as it is.
  const { nickname, toNickname, nickname1 = toNickname, postTime = '' } = reply;
  // An answer with the path [T, A] answers the comment itself and shows `author`; one with [T, A,
  // B] answers another answer, shows `nickname1` and is indented further.
  const answersAnswer = isDeeper(reply);
  return (
    <View style={[styles.row, answersAnswer && styles.deeper]} testID="reply">
      <CommentHead person={reply} size={41.6} />
      <View style={styles.content}>
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
          <Text style={[styles.name, styles.arrow]}>{' › '}</Text>
          <Text style={styles.name} numberOfLines={1}>
            {answersAnswer ? nickname1 : author}
          </Text>
        </View>
        <CommentBody comment={reply} onPicturePress={onPicturePress} textStyle={styles.text} />
        <View style={styles.foot}>
          <Text style={styles.time}>{getTimeDifferenceInMinutes(postTime)}</Text>
          <CommentButtons comment={reply} likeFlag={likeFlag} onPress={onPress} />
        </View>
      </View>
    </View>
  );
}

/**
 * `deeper` replaces the left padding of `row`, 80 instead of 20, because it comes later in the
 * style array. Both names may shrink, but the arrow may not, so long names are cut and the arrow
 * stays whole.
 */
const styles = scaled({
  row: { flexDirection: 'row', gap: 14, paddingLeft: 20 },
  deeper: { paddingLeft: 80 },
  content: { flex: 1, gap: 10 },
  names: { flexDirection: 'row' },
  name: { flexShrink: 1, fontSize: 26, lineHeight: 42, color: colors.textSoft },
  arrow: { flexShrink: 0 },
  text: { fontSize: 28, lineHeight: 40 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
