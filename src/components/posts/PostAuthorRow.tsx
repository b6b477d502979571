/*
 * Lays out avatar, nickname and time as one pressable block that takes the free width, so that the
 * children sit at the end of the row. The time passes through timeText: a text that Number can't
 * read, such as "10:00", is shown as it stands, and other values go through formatTimestamp.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Count, ForumPostRecord } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { Avatar } from '../people/Avatar';

type Props = PropsWithChildren<{
  /**
   * A missing postUserId reaches onHeadClick as an empty string, with the whole post beside it.
   */
  post: ForumPostRecord;
  /** Gets the author's id. */
  onHeadClick?: (userId: string, author: ForumPostRecord) => void;
}>;

/** Who has written a post and when, with buttons at the end of the row. */
export const PostAuthorRow = ({ post, onHeadClick, children }: Props) => (
  <View style={styles.author}>
    <Touchable
      style={styles.person}
      disabled={!onHeadClick}
      role="button"
      onPress={() => onHeadClick?.(post.postUserId ?? '', post)}
    >
      <Avatar path={post.avatar} defaultImage={headshot} size={80} />
      <View style={styles.names}>
        <Text style={styles.nickname} numberOfLines={1}>
          {post.nickname}
        </Text>
        <Text style={styles.time}>{timeText(post.postTime)}</Text>
      </View>
    </Touchable>
    {children}
  </View>
);

/** Some rows bring their time as a number. */
const timeText = (time: Count = '') => (Number.isNaN(Number(time)) ? time : formatTimestamp(time));

/**
 * The flex of person pushes the children to the end; that of names bounds the nickname, so a long
 * one is cut.
 */
const styles = scaled({
  author: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  names: { flex: 1 },
  nickname: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
