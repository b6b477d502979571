/*
 * Shows a horizontal row of people with their avatar, name and medal icons, and loads them in two
 * steps. The people come from `LiveChatStore`, one further request fetches their medals, and the
 * joined list is written back to the store. A later mount finds that list there and hands it to
 * `useLoad`. A tap on a card passes through a throttle to the caller's handler or, without one, to
 * the person's page.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { type MedalRecord, type Outcome, type TalentRecord, unanswered } from '@/lib/records';
import { ask } from '@/services/client';
import { LiveChatStore, tellFailure } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { useLoad } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { Avatar } from '../people/Avatar';
import { MedalIcon } from './MedalIcon';
import { Strip } from './Strip';

/** How many people one lookup of medals takes. */
const MOST_ASKED = 100;
const MEDALS_SHOWN = 3;

type Props = {
  /** In place of opening the person's page. */
  onTabChanged?: (person: TalentRecord) => void;
};

/** The members whom the site recommends, with their first medals. They are loaded once for all screens. */
export const RecommendedExpertStrip = observer(function RecommendedExpertStrip({ onTabChanged }: Props) {
  const navigation = useNavigation();
  const { excellentPeopleList } = LiveChatStore;
  // An empty list is turned into undefined, so that a store that has not been filled yet is not
  // handed over as a result.
  const { data, loading } = useLoad(loadExperts, '', excellentPeopleList.length ? excellentPeopleList : undefined);
  const open = useThrottle(
    onTabChanged ??
      (({ userId, nickname, avatar }: TalentRecord) =>
        navigation.navigate('PersonalCenter', { targetUserId: userId, nickname, avatar })),
    1000,
  );
  return (
    <Strip
      title="推荐大神"
      loading={loading}
      height={236}
      rows={data ?? []}
      keyOf={({ userId }) => userId}
      renderRow={person => (
        <Touchable exact style={styles.card} role="button" aria-label={person.nickname} onPress={() => open(person)}>
          <Avatar path={person.avatar} size={110} />
          <Text style={styles.name} numberOfLines={1}>
            {person.nickname}
          </Text>
          <View style={styles.medals}>
            {person.medalList?.map(medalId => (
              <MedalIcon key={medalId} medalId={medalId} />
            ))}
          </View>
        </Touchable>
      )}
    />
  );
});

async function loadExperts(): Promise<Outcome<TalentRecord[]>> {
  const people = await LiveChatStore.requeSttalentsList();
  // A success without data ends here as well, so the steps below can rely on an array.
  if (!people.ok || !people.data) return unanswered();
  // Medals are asked for the first 100 people only. Of 130 people, the last 30 stay in the list
  // with an empty `medalList`.
  const targetUserIdList = people.data.slice(0, MOST_ASKED).map(({ userId }) => userId);
  const medals = await ask('UserMedalBatchGet', { targetUserIdList });
  if (!medals.ok) {
    // Only a failure that came with an answer is reported here. Either way the store is left
    // alone, so people whose medals could not be read are not kept for later.
    if (medals.answered) tellFailure(medals);
    return medals;
  }
  const experts = injectMedalList(people.data, medals.data ?? {});
  LiveChatStore.setExcellentPeopleList(experts);
  return { ok: true, data: experts };
}

/**
 * Makes copies and leaves the given records as they are. Somebody without an entry under their
 * `userId` gets an empty list; of five medals the ids of the first three are kept, in the order
 * received.
 */
const injectMedalList = (people: TalentRecord[], medals: Record<string, MedalRecord[]>) =>
  people.map(person => ({
    ...person,
    medalList: (medals[person.userId] ?? []).slice(0, MEDALS_SHOWN).map(({ id }) => id),
  }));

const styles = scaled({
  card: {
    width: 180,
    height: 236,
    paddingTop: 16,
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.06)',
  },
  name: { marginTop: 8, paddingHorizontal: 10, fontSize: 26, lineHeight: 36, color: colors.text },
  medals: { height: 44, marginTop: 6, flexDirection: 'row', gap: 4 },
});
