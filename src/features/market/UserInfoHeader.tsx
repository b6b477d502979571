/*
 * Draws a person's card: avatar and name on top, three counters below, and in buying mode the
 * buttons to reward and follow. The profile may be missing, and the card then stands with an empty
 * name until it comes. The fan count is read through MarkStore inside an observer, with the
 * profile's own number passed along, while the other counters come straight from the profile.
 */
import reward from '@assets/images/reward.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { UserProfile } from '@/lib/records';
import { MarkStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

type Props = {
  userInfo?: UserProfile;
  /**
   * Hides the follow button when true. It defaults to false, so in buying mode the button also
   * shows while the answer is unknown.
   */
  isFollowing?: boolean;
  /** Shows a button to reward the person, and one to follow them. */
  isBuyingMode?: boolean;
  onFollowPress?: () => void;
  /**
   * Can be reached in buying mode only, where the image that calls it is drawn.
   */
  onRewardPress?: () => void;
  /** The reward is being prepared. */
  isRewarding?: boolean;
  /**
   * The avatar and the nickname form one touch area for it.
   */
  onProfilePress?: () => void;
};

/** Whose predictions these are. */
export const UserInfoHeader = observer(function UserInfoHeader({
  userInfo = {},
  isFollowing = false,
  isBuyingMode = false,
  onFollowPress,
  onRewardPress,
  isRewarding,
  onProfilePress,
}: Props) {
  // The two numbers behind the last counter default to 0, since an undefined one would turn the
  // sum into NaN: 3 likes and no favourites given must show 3.
  const { userId, avatar, nickname, followCount, fansCount, acquireLikeCount = 0, acquireFavoriteCount = 0 } = userInfo;
  return (
    <View style={styles.card}>
      <View style={styles.person}>
        <Touchable exact style={styles.name} role="button" onPress={onProfilePress}>
          <Avatar path={avatar} size={100} />
          <Text style={styles.nickname} numberOfLines={1}>
            {nickname}
          </Text>
        </Touchable>
        {isBuyingMode && (
          <Touchable onPress={onRewardPress} busy={isRewarding} role="button" aria-label="打赏">
            {isRewarding ? (
              <Spinner style={styles.reward} />
            ) : (
              <Image source={reward} style={styles.reward} contentFit="contain" />
            )}
          </Touchable>
        )}
        {isBuyingMode && !isFollowing && (
          <Button title="关注" style={styles.follow} titleStyle={styles.followTitle} onPress={onFollowPress} />
        )}
      </View>
      <View style={styles.counters}>
        <Counter label="关注" count={followCount} />
        <View style={styles.divider} />
        <Counter label="粉丝" count={MarkStore.fansOf(userId, fansCount)} />
        <View style={styles.divider} />
        <Counter label="喜欢与收藏" count={acquireLikeCount + acquireFavoriteCount} />
      </View>
    </View>
  );
});

/**
 * The default covers a count that is still undefined, such as `followCount` before the profile has
 * come.
 */
const Counter = ({ label, count = 0 }: { label: string; count?: number }) => (
  <View style={styles.counter}>
    <Text style={styles.count}>{count}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * The spinner and the reward image share one style of 60 × 60, so nothing beside them moves when
 * one replaces the other. The three counters have equal flex and split the width evenly.
 */
const styles = scaled({
  card: { paddingTop: 24, paddingBottom: 20, gap: 20, backgroundColor: colors.white },
  person: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 24 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 20 },
  nickname: { flexShrink: 1, fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
  reward: { width: 60, height: 60 },
  follow: { height: 60, paddingHorizontal: 32 },
  followTitle: { fontSize: 28, lineHeight: 38 },
  counters: { flexDirection: 'row', alignItems: 'center' },
  counter: { flex: 1, alignItems: 'center' },
  count: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  label: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  divider: { width: pt(1), height: 40, backgroundColor: colors.line },
});
