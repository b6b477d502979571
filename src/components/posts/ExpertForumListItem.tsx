import headshot from '@assets/ad_image/picture__Headshot.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { LotteryStore, MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { Avatar } from '../people/Avatar';
import { FollowButton } from '../people/FollowButton';
import { Excerpt } from './Excerpt';
import { ExpertForumListTitleView } from './ExpertForumListTitleView';
import { PostAttachments } from './PostAttachments';
import { PostFooter } from './PostFooter';

/** Tells lists with several kinds of cards where a tap comes from. */
const CONTEXT = 'expertForum';

type Props = {
  /** The row as it came: the card shows what is known since. */
  data: ForumPostRecord;
  /** A tap on the card. */
  onGalleryClick?: (post: ForumPostRecord, context: typeof CONTEXT) => void;
  /** A tap on the follow button, in place of following the author or letting go. */
  onFocus?: (post: ForumPostRecord) => void;
  /** A tap on the author; gets the author's id. */
  onHeadClick?: (userId: string) => void;
  /** In place of the card's own picture viewer; gets the place among the attachments. */
  onImageClick?: (post: ForumPostRecord, context: typeof CONTEXT, index: number) => void;
};

/** A forum post in a list. */
export const ExpertForumListItem = observer(function ExpertForumListItem({ data, ...on }: Props) {
  const post = MarkStore.applyTo(data);
  const { postUserId = '', attachments, postContent } = data;
  const { code, name } = lotteryOf(data);

  return (
    <Touchable exact style={styles.card} onPress={() => on.onGalleryClick?.(post, CONTEXT)} testID="forum-post">
      <View style={styles.author}>
        <Touchable
          style={styles.person}
          disabled={!on.onHeadClick}
          role="button"
          onPress={() => on.onHeadClick?.(postUserId)}
        >
          <Avatar path={data.avatar} defaultImage={headshot} size={80} />
          <View style={styles.names}>
            <Text style={styles.nickname} numberOfLines={1}>
              {data.nickname}
            </Text>
            <Text style={styles.time}>{data.postTime}</Text>
          </View>
        </Touchable>
        <FollowButton
          userId={postUserId}
          isFollowed={post.isFollow === 'y'}
          guestsMayTry
          onPress={on.onFocus && (() => on.onFocus?.(post))}
        />
      </View>

      <ExpertForumListTitleView sendData={data} viewWidth={670} />
      <Excerpt html={postContent} />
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

/** Rows name their lottery by code, by number, or by a number in the place of the code. */
function lotteryOf({ gameTypeName, gameTypeCode, gameType }: ForumPostRecord) {
  const byNumber = LotteryStore.findGameByType('gameType', gameType);
  const named =
    LotteryStore.findGameByType('gameTypeCode', gameTypeCode) ??
    LotteryStore.findGameByType('gameType', gameTypeCode) ??
    byNumber;
  return { code: gameTypeName || byNumber?.gameTypeCode, name: named?.gameTypeShortName };
}

const styles = scaled({
  card: { gap: 16, marginHorizontal: 20, padding: 20, borderRadius: 16, backgroundColor: colors.white },
  author: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  names: { flex: 1 },
  nickname: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
