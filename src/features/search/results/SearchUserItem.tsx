/*
 * Draws a found person as a row with picture, name, an optional memo and a follow button. Pressing
 * the row opens the person and hands over the data already at hand. Whether the button shows is
 * asked of the shared store on each render, with the search's own answer passed along; since the
 * component is an observer, a change in observable marks can update the row without a new search.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { FollowButton } from '@/components/people/FollowButton';
import { openPerson } from '@/components/people/openPerson';
import { PersonName } from '@/components/people/PersonName';
import { colors } from '@/lib/colors';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { SearchUserRow } from './rows';

/** A person whom a search has found. The button shows only if the user doesn't follow them yet. */
export const SearchUserItem = observer(function SearchUserItem({ person }: { person: SearchUserRow }) {
  const { userId, nickname, avatar, userMemo, vipLevel, isFollowed } = person;
  // Without an id there is nobody to open or follow, so the row is left out entirely.
  if (!userId) return null;
  return (
    <Touchable
      exact
      style={styles.row}
      throttle={1000}
      role="button"
      aria-label={nickname}
      onPress={() => openPerson(userId, person)}
    >
      <Avatar path={avatar} size={120} />
      <View style={styles.texts}>
        <PersonName name={nickname} level={vipLevel} nameStyle={styles.nickname} />
        {!!userMemo && (
          <Text style={styles.memo} numberOfLines={1}>
            {userMemo}
          </Text>
        )}
      </View>
      {!MarkStore.isFollowed(userId, isFollowed) && (
        <FollowButton userId={userId} guestsMayTry labels={FOLLOW} style={styles.follow} />
      )}
    </Touchable>
  );
});

const FOLLOW = ['关注', ''] as const;

/**
 * The texts take all the width that the picture and button leave, so the button sits at the right
 * edge and a long memo is cut to one line.
 */
const styles = scaled({
  row: {
    paddingHorizontal: 30,
    paddingVertical: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 8 },
  nickname: { maxWidth: 268 },
  memo: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  follow: { width: 120 },
});
