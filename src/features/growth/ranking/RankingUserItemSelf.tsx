/*
 * Shows the logged-in user's own place and value on a card that opens the user as a person. Both
 * are asked for through findOwnPlace, apart from the ranking's people, so they don't depend on the
 * rows on show. Until an answer arrives, or when it holds no place, the card reads 暂无排名.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import type { UserInfo } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { useLoad } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { findOwnPlace, type RankingKind } from './rankings';

type Props = {
  userData: UserInfo;
  kind: RankingKind;
  /** There is nobody in the ranking. */
  isEmpty: boolean;
};

/** The user's own place. */
export function RankingUserItemSelf({ userData, kind, isEmpty }: Props) {
  const { userId = '', avatar } = userData;
  // An empty ranking passes undefined instead of a loader, so no place is asked for. userId goes
  // along as the second argument, as the answer depends on it.
  const { data } = useLoad(isEmpty ? undefined : () => findOwnPlace(kind, userId), userId);
  // Two layers of default: data may be absent, and findOwnPlace may return an empty object.
  // Position 0 therefore means no place, while 5 reads 排名:5.
  const { position = 0, value = 0 } = data ?? {};
  return (
    <View style={styles.room}>
      <Touchable style={styles.card} exact throttle={1000} onPress={() => openPerson(userId, userData)} role="button">
        <Avatar path={avatar} size={88} defaultImage={headshot} />
        <View style={styles.words}>
          <Text style={styles.name}>我</Text>
          <Text style={styles.place}>{position > 0 ? `排名:${position}` : '暂无排名'}</Text>
        </View>
        <Text style={[styles.value, { color: kind.ground[0] }]}>
          {kind.word}:{formatNumberWithCommas(value)}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The card's 142 centred in a room of 190 leaves 24 above and below.
 */
const styles = scaled({
  room: { height: 190, paddingHorizontal: 24, justifyContent: 'center' },
  card: {
    height: 142,
    paddingHorizontal: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderRadius: 24,
    backgroundColor: colors.white,
  },
  words: { flex: 1, gap: 4 },
  name: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  place: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  value: { fontSize: 30, lineHeight: 42, fontWeight: '600' },
});
