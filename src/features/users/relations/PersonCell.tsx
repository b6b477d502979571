/*
 * Draws the row that the lists of fans, followed people and recommendations share. The callers map
 * their own records to plain props, so the cell knows nothing of where a person comes from. The
 * user id serves both the tap that opens the page and the follow button, while the remaining props
 * only change what is shown.
 */
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { FollowButton } from '@/components/people/FollowButton';
import { openPerson } from '@/components/people/openPerson';
import { PersonName } from '@/components/people/PersonName';
import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  userId: string;
  nickname?: string;
  avatar?: string;
  /**
   * Missing counts as 0.
   */
  vipLevel?: number;
  /** A few words about them, and when they did something last. */
  memo?: string;
  /**
   * Text that is ready to show. If it is empty or missing and the memo is blank too, the whole
   * line of notes is left out and the name stands alone.
   */
  time?: string;
  /** What the button says once the person is followed. */
  followedLabel?: string;
  /** Draws it in the colour of what is chosen. */
  highlighted?: boolean;
};

/** A person in a list: a tap opens their page, and they can be followed. */
export function PersonCell({ userId, nickname, avatar, vipLevel = 0, memo = '', time, ...button }: Props) {
  // The default applies only when the label is undefined; an empty string would be shown as it is.
  const { followedLabel = '已关注', highlighted } = button;
  return (
    <Touchable
      exact
      throttle={2000}
      style={styles.row}
      onPress={() => openPerson(userId, { nickname, avatar })}
      testID="person"
    >
      <Avatar path={avatar} size={96} />
      <View style={styles.lines}>
        <PersonName name={nickname} level={vipLevel} nameStyle={styles.name} />
        {(!!memo.trim() || !!time) && (
          <View style={styles.notes}>
            {!!memo.trim() && (
              <Text style={[styles.memo, styles.cut]} numberOfLines={1}>
                {memo}
              </Text>
            )}
            <Text style={[styles.memo, styles.whole]}>{time}</Text>
          </View>
        )}
      </View>
      <FollowButton
        userId={userId}
        guestsMayTry
        tellsRefusal
        labels={['关注', followedLabel]}
        style={styles.button}
        textStyle={styles.label}
        followedStyle={highlighted ? styles.highlighted : styles.followed}
        followedTextStyle={highlighted ? styles.highlightedLabel : styles.followedLabel}
      />
    </Touchable>
  );
}

/**
 * Colours the button's border and label before the person is followed; the followed styles bring
 * their own colours for both.
 */
const RED = '#F82430';

/**
 * The memo and the time share one line: cut lets a long memo shrink, and whole keeps the time at
 * its full width beside it.
 */
const styles = scaled({
  row: {
    minHeight: 144,
    paddingHorizontal: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.page,
  },
  lines: { flex: 1, gap: 6 },
  notes: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontSize: 30, lineHeight: 42, fontWeight: '500' },
  cut: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  memo: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  button: { minWidth: 136, height: 56, borderRadius: 28, borderColor: RED },
  label: { color: RED },
  followed: { borderColor: '#E0E0E0' },
  followedLabel: { color: '#656565' },
  highlighted: { borderColor: colors.primary },
  highlightedLabel: { color: colors.primary },
});
