/*
 * Shows one row below the podium: place, picture, nickname and value. Picture and nickname form
 * the part that opens the person. The value goes through valueLabel, so an entry without one
 * leaves that end of the row empty.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import type { RankingEntry } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type RankingKind, valueLabel } from './rankings';

/**
 * The place counts from 1 and is printed as it is; the caller has already added the podium's
 * three.
 */
type Props = { userData: RankingEntry; place: number; kind: RankingKind };

/** Somebody who stands below the podium. */
export const RankingUserItem = ({ userData, place, kind }: Props) => (
  <View style={styles.row}>
    <Text style={styles.place}>{place}</Text>
    <Touchable
      style={styles.person}
      exact
      throttle={1000}
      onPress={() => openPerson(userData.userId, userData)}
      role="button"
    >
      <Avatar path={userData.avatar} size={80} defaultImage={headshot} />
      <Text style={styles.name} numberOfLines={1}>
        {userData.nickname}
      </Text>
    </Touchable>
    <Text style={styles.value}>{valueLabel(kind, userData)}</Text>
  </View>
);

/**
 * person takes the width between place and value, and name may shrink within it, so a long
 * nickname is cut and the value stays whole.
 */
const styles = scaled({
  row: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 32,
    backgroundColor: colors.white,
  },
  place: { width: 92, textAlign: 'center', fontSize: 30, fontWeight: '600', color: colors.textFaint },
  person: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', gap: 20 },
  name: { flexShrink: 1, fontSize: 30, lineHeight: 42, fontWeight: '500', color: colors.text },
  value: { paddingLeft: 16, fontSize: 26, lineHeight: 36, color: colors.textSoft },
});
