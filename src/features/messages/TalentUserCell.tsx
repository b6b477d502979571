/*
 * Turns one talent record into a person card with a follow button at its end. The record feeds
 * both: its name, picture and remark go to the card, its relation flag to the button. A tap on the
 * person hands the whole record on along with the id.
 */
import { FollowButton } from '@/components/people/FollowButton';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import type { TalentRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { getTimeDifference, readTime } from '@/lib/times';
import { scaled } from '@/ui/sizing';

import { PersonCard } from './PersonCard';

type Props = {
  item: TalentRecord;
  /** Replaces following and unfollowing. */
  followClick?: (item: TalentRecord) => void;
};

/** A recommended member whom the user may follow. */
export function TalentUserCell({ item, followClick }: Props) {
  const { userId, nickname, avatar, vipLevel, userRemark, lastPublishTime, relationFlag } = item;
  // Flags '1' and '2' count as followed; '0', another value or none doesn't. The time is read as
  // Beijing time, and an empty one is caught first, so that no difference is worked out from it.
  // Without followClick the button's onPress is undefined.
  return (
    <PersonCard
      avatar={avatar}
      name={nickname}
      vipLevel={vipLevel}
      text={userRemark}
      time={isEmptyStr(lastPublishTime) ? '' : getTimeDifference(readTime(lastPublishTime, 'beijing'))}
      onPersonPress={() => openPerson(userId, item)}
      end={
        <FollowButton
          userId={userId}
          isFollowed={relationFlag === '1' || relationFlag === '2'}
          guestsMayTry
          onPress={followClick && (() => followClick(item))}
          labels={LABELS}
          style={styles.button}
          textStyle={styles.label}
          followedStyle={styles.followed}
          followedTextStyle={styles.followedLabel}
        />
      }
    />
  );
}

/**
 * The order matters: the label for someone not followed comes first, the one for someone followed
 * second.
 */
const LABELS = ['关注', '已关注'] as const;

const styles = scaled({
  button: { minWidth: 128, height: 56, borderRadius: 28, backgroundColor: colors.primary },
  label: { color: colors.white },
  followed: { borderColor: colors.primary, backgroundColor: colors.white },
  followedLabel: { color: colors.primary },
});
