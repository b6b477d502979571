/*
 * Draws the head of a person's profile on the primary colour: avatar, nickname, memo, follow
 * button, tags and a row of counts. The profile comes from the parent, which hears of follow
 * changes through onFollow. Two of the counts lead to the FollowFans screen and the count of likes
 * raises a summary sheet, whose visibility is the one piece of state held here.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { FollowButton } from '@/components/people/FollowButton';
import { colors } from '@/lib/colors';
import type { UserProfile } from '@/lib/records';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LikeCollectSummarySheet } from './LikeCollectSummarySheet';
import { UserTagList } from './UserTagList';

type Props = {
  /**
   * The follow button, the fan count and the relations screens go by this id, not by a field of
   * the profile.
   */
  userId: string;
  profile: UserProfile;
  /** The profile is still loading. The counts show only after that, since the tags above them would move them. */
  loading: boolean;
  /**
   * Handed to the button as its onChange; the block keeps no followed state of its own.
   */
  onFollow: (isFollowed: boolean) => void;
};

/** A person's profile, with a button to follow them, and their counts. */
export const ProfileBlock = observer(function ProfileBlock({ userId, profile, loading, onFollow }: Props) {
  const navigation = useNavigation();
  const [showsLikes, setShowsLikes] = useState(false);
  // The defaults let the memo be trimmed and the tags be counted below when the profile leaves
  // them out.
  const { avatar, nickname, userMemo = '', tags = [], acquireLikeCount, acquireFavoriteCount } = profile;

  // Gives back a handler instead of navigating at once, so it can be called while the table below
  // is built. The screen changes only when the count is pressed.
  const openRelations = (screen: 'follow' | 'fans') => () =>
    navigation.navigate('FollowFans', { screen, targetUserId: userId });
  // An entry without a third part, such as 发布, is drawn disabled and without the button role, and
  // a missing count shows as 0. Labels are also the React keys, so no two may be alike. The fan
  // count is asked of MarkStore during the render, where observer can track what it reads.
  const counters: [label: string, count?: number, open?: () => void][] = [
    ['关注', profile.followCount, openRelations('follow')],
    ['粉丝', MarkStore.fansOf(userId, profile.fansCount), openRelations('fans')],
    ['发布', profile.publishCount],
    ['获赞', acquireLikeCount, () => setShowsLikes(true)],
  ];

  // A memo of nothing but blanks takes up no line. The sheet stays mounted while hidden and does
  // not wait for loading to end.
  return (
    <View style={styles.block}>
      <View style={styles.person}>
        <Avatar path={avatar} size={120} style={styles.avatar} />
        <View style={styles.lines}>
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
          {!!userMemo.trim() && (
            <Text style={styles.memo} numberOfLines={1}>
              {userMemo}
            </Text>
          )}
        </View>
        <FollowButton
          userId={userId}
          guestsMayTry
          onChange={onFollow}
          labels={['关注', '已关注']}
          style={styles.button}
          textStyle={styles.buttonText}
          followedStyle={styles.followed}
          followedTextStyle={styles.followedText}
        />
      </View>
      {tags.length > 0 && <UserTagList tags={tags} />}
      {!loading && (
        <View style={styles.counters}>
          {counters.map(([label, count = 0, open], index) => (
            <Touchable
              key={label}
              exact
              style={[styles.counter, index > 0 && styles.parted]}
              role={open && 'button'}
              onPress={open}
              disabled={!open}
            >
              <Text style={styles.count}>{count}</Text>
              <Text style={styles.label}>{label}</Text>
            </Touchable>
          ))}
        </View>
      )}
      <LikeCollectSummarySheet
        visible={showsLikes}
        likeCount={acquireLikeCount}
        collectCount={acquireFavoriteCount}
        onClose={() => setShowsLikes(false)}
      />
    </View>
  );
});

/**
 * Lets the memo and the labels stand back from the pure white of the name and the numbers.
 */
const FAINT_WHITE = 'rgba(255, 255, 255, 0.85)';

/**
 * The followed styles turn the button's colours round: primary text on white, where the unfollowed
 * button has white text. The parted border goes on every count but the first, so four counts get
 * three dividers.
 */
const styles = scaled({
  block: { paddingTop: 20, paddingBottom: 24, gap: 24, backgroundColor: colors.primary },
  person: { flexDirection: 'row', alignItems: 'center', gap: 24, paddingHorizontal: 32 },
  avatar: { borderWidth: 4, borderColor: colors.white },
  lines: { flex: 1, gap: 4 },
  name: { fontSize: 36, lineHeight: 50, fontWeight: '600', color: colors.white },
  memo: { fontSize: 26, lineHeight: 36, color: FAINT_WHITE },
  button: { height: 60, minWidth: 140, borderRadius: 30, borderColor: colors.white },
  buttonText: { color: colors.white },
  followed: { borderColor: colors.white, backgroundColor: colors.white },
  followedText: { color: colors.primary },
  counters: { flexDirection: 'row' },
  counter: { flex: 1, alignItems: 'center', paddingVertical: 4 },
  parted: { borderLeftWidth: pt(1), borderLeftColor: 'rgba(255, 255, 255, 0.4)' },
  count: { fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.white },
  label: { fontSize: 24, lineHeight: 34, color: FAINT_WHITE },
});
