import answer from '@assets/detail/detail_replay.png';
import likeOff from '@assets/detail/detail_replay_like_off.png';
import likeOn from '@assets/detail/detail_replay_like_on.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumCommentRecord, LikeTargetFlag } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { likesOf } from './Conversation';
import type { PostCommentAction } from './replies';

type Props = {
  comment: ForumCommentRecord;
  likeFlag: LikeTargetFlag;
  onPress: (action: PostCommentAction) => void;
};

const THROTTLE = 2000;

/** The buttons to answer a comment and to like it. */
export const CommentButtons = observer(function CommentButtons({ comment, likeFlag, onPress }: Props) {
  const { isOn = false, count } = likesOf(comment, likeFlag);
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.answer}
        throttle={THROTTLE}
        role="button"
        aria-label="回复"
        onPress={() => onPress('reply')}
      >
        <Image source={answer} style={styles.icon} />
        <Text style={styles.text}>回复</Text>
      </Touchable>
      <Touchable
        style={styles.like}
        throttle={THROTTLE}
        role="button"
        aria-label="喜欢"
        aria-pressed={isOn}
        onPress={() => onPress('like')}
      >
        <Image source={isOn ? likeOn : likeOff} style={styles.icon} />
        {Number(count) > 0 && <Text style={styles.text}>{count}</Text>}
      </Touchable>
    </View>
  );
});

const styles = scaled({
  row: { flexDirection: 'row', alignItems: 'center', gap: 32 },
  answer: {
    height: 48,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 24,
    backgroundColor: colors.field,
  },
  like: { minWidth: 80, height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 32, height: 32 },
  text: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
});
