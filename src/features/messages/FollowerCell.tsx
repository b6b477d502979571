/*
 * Draws one follower on a PersonCard with a follow button at its end. Whether the user follows
 * back is asked of MarkStore at each render, and a tap either follows at once or asks first before
 * unfollowing. The result of the request isn't awaited; the cell is an observer and relies on
 * MarkStore for its next state.
 */
import { observer } from 'mobx-react-lite';

import { FollowButton } from '@/components/people/FollowButton';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import { getTimeDifference } from '@/lib/times';
import { systemAlert } from '@/platform/systemAlert';
import { MarkStore } from '@/stores';
import { scaled } from '@/ui/sizing';

import { PersonCard } from './PersonCard';
import type { Follower } from './useFollowers';

/** Somebody who follows the user, and can be followed back. */
export const FollowerCell = observer(function FollowerCell({ item: { title, msgTime = '', userInfo } }: Props) {
  const { userId, nickname, avatar, vipLevel, relationship } = userInfo;
  // The row's relationship is passed along as a boolean, true for '3' alone. The button's look and
  // its tap both use this one answer, so they can't disagree.
  const isFollowed = MarkStore.isFollowed(userId, relationship === '3');
  const follow = (wanted: boolean) => void MarkStore.follow(userId, wanted, { tellsRefusal: true });
  const askToUnfollow = () =>
    systemAlert('', '确定不再关注该作者？', [
      { text: '取消', style: 'cancel' },
      { text: '确定', onPress: () => follow(false) },
    ]);

  return (
    <PersonCard
      avatar={avatar}
      name={nickname}
      vipLevel={vipLevel}
      text={title}
      time={getTimeDifference(msgTime)}
      onPress={() => openPerson(userId, userInfo)}
      end={
        <FollowButton
          userId={userId}
          isFollowed={isFollowed}
          onPress={() => (isFollowed ? askToUnfollow() : follow(true))}
          labels={LABELS}
          style={styles.button}
          textStyle={styles.label}
        />
      }
    />
  );
});

type Props = { item: Follower };

/**
 * The second label speaks of mutual following, since everybody in this list already follows the
 * user.
 */
const LABELS = ['关注', '互相关注'] as const;

const styles = scaled({
  button: { minWidth: 128, height: 56, borderRadius: 28, borderColor: colors.danger },
  label: { color: colors.danger },
});
