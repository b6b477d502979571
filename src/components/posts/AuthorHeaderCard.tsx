/*
 * Shows a post's author in two rows: the person with the reward and follow buttons, then the
 * counts with the way to earlier posts. Name, picture and time come from the post, so the first
 * row can show before the profile has loaded. The counts come from the profile, the fans by way of
 * MarkStore. Taps on the person, the counts and the history all go through one callback that names
 * the target; the card opens no page itself.
 */
import history from '@assets/detail/history_bbs.png';
import gift from '@assets/images/reward.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumPostRecord, UserInfo } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { isMe, MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { Avatar } from '../people/Avatar';
import { FollowButton } from '../people/FollowButton';
import { DISCOVER_FORUM } from './forums';

/** What is tapped on an author: the person, one of the counts, or the earlier posts. */
export type ActionType = 'head' | 'focus' | 'fans' | 'collect' | 'history_bbs';

/**
 * Only the post is needed for the first row. Until cellModel arrives, its counts are undefined,
 * and a counter without a number shows 0.
 */
type Props = {
  /** The post. */
  headInfo: ForumPostRecord;
  /** Its author, once known. */
  cellModel?: UserInfo;
  /**
   * Only compared with DISCOVER_FORUM, where the card loses its rounded corners and the margins
   * above and below.
   */
  forumId?: string;
  /**
   * Gets the name of what was tapped. The caller decides what opens, and must handle each
   * ActionType.
   */
  contentClick: (action: ActionType) => void;
  /** Without it nobody can be rewarded here. */
  rewardClick?: () => void;
  /** The reward is being prepared. */
  isRewarding?: boolean;
  /** Hides the button once the author is followed, so that unfollowing isn't possible here. */
  hidesFollowed?: boolean;
};

/** Who has written a post, and what there is to know of that person. Nobody follows or rewards oneself. */
export const AuthorHeaderCard = observer(function AuthorHeaderCard({
  headInfo: { postUserId, avatar, nickname, postTime = '', isFollow },
  cellModel: { followCount, fansCount, acquireLikeCount, acquireFavoriteCount } = {},
  forumId,
  contentClick,
  rewardClick,
  isRewarding,
  hidesFollowed,
}: Props) {
  // Takes the reward button away on one's own posts, even when rewardClick is given.
  const isOwn = isMe(postUserId);
  // If either count is missing, the sum is NaN and shows as 0, so half a sum never passes for the
  // whole. Likes of 12 and favorites of 3 show 15; 12 with unknown favorites shows 0.
  const liked = (acquireLikeCount ?? NaN) + (acquireFavoriteCount ?? NaN);
  // The spinner takes the gift's style, so the reward button keeps its layout while it is busy.
  // Only 'y' counts as followed; a missing isFollow counts as not followed.
  return (
    <View style={[styles.card, forumId === DISCOVER_FORUM && styles.flat]}>
      <View style={styles.row}>
        <Touchable exact style={styles.person} role="link" onPress={() => contentClick('head')}>
          <Avatar path={avatar} size={72} />
          <View style={styles.names}>
            <Text style={styles.nickname} numberOfLines={1}>
              {nickname}
            </Text>
            <Text style={styles.time}>{formatTimestamp(postTime)}</Text>
          </View>
        </Touchable>
        {!isOwn && rewardClick && (
          <Touchable style={styles.reward} role="button" busy={isRewarding} onPress={rewardClick}>
            {isRewarding ? <Spinner color={REWARD} style={styles.gift} /> : <Image source={gift} style={styles.gift} />}
            <Text style={styles.rewardText}>打赏</Text>
          </Touchable>
        )}
        <FollowButton
          userId={postUserId}
          isFollowed={isFollow === 'y'}
          guestsMayTry
          hidesFollowed={hidesFollowed}
          labels={LABELS}
          style={styles.follow}
          textStyle={styles.followText}
          followedStyle={styles.followed}
          followedTextStyle={styles.followedText}
        />
      </View>
      <View style={styles.row}>
        <View style={styles.counters}>
          <Counter label="关注" value={followCount} onPress={() => contentClick('focus')} />
          <View style={styles.rule} />
          <Counter label="粉丝" value={MarkStore.fansOf(postUserId, fansCount)} onPress={() => contentClick('fans')} />
          <View style={styles.rule} />
          <Counter label="喜欢与收藏" value={liked} onPress={() => contentClick('collect')} />
        </View>
        <Touchable role="link" aria-label="历史帖子" onPress={() => contentClick('history_bbs')}>
          <Image source={history} style={styles.history} contentFit="contain" />
        </Touchable>
      </View>
    </View>
  );
});

/**
 * The first label invites to follow, the second says that one follows already. It stands outside
 * the component, so each render passes the same array.
 */
const LABELS = ['关注', '已关注'] as const;
/**
 * Must stand above the styles, which read it as soon as the module loads. The component reads it
 * only when it renders.
 */
const REWARD = '#F0643C';

type CounterProps = { label: string; value?: number; onPress: () => void };

/**
 * Uses || and not ??, because the sum of likes and favorites can be NaN, which ?? would let
 * through to the screen.
 */
const Counter = ({ label, value, onPress }: CounterProps) => (
  <Touchable style={styles.counter} role="link" onPress={onPress}>
    <Text style={styles.count}>{value || 0}</Text>
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

/**
 * `flat` comes after `card` in the style list and so overrides it, but the side margins of 20
 * stay. The minimum height of `names` is the nickname's line of 42 plus the time's line of 34,
 * which makes 76, so the row keeps its height without a nickname.
 */
const styles = scaled({
  card: {
    marginVertical: 10,
    marginHorizontal: 20,
    padding: 20,
    gap: 24,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  flat: { marginVertical: 0, borderRadius: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  names: { flex: 1, minHeight: 76 },
  nickname: { minHeight: 42, fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  reward: {
    width: 136,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 25,
    backgroundColor: '#FFEFE8',
  },
  gift: { width: 36, height: 36 },
  rewardText: { fontSize: 26, lineHeight: 36, fontWeight: '500', color: REWARD },
  follow: { width: 120, height: 50, paddingHorizontal: 0, backgroundColor: colors.primary },
  followText: { color: colors.white },
  followed: { backgroundColor: colors.white },
  followedText: { color: colors.textFaint },
  counters: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingRight: 24 },
  counter: { minWidth: 90, alignItems: 'center' },
  count: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  label: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  rule: { width: 2, height: 36, backgroundColor: colors.line },
  history: { width: 156, height: 50 },
});
