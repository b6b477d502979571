/*
 * Loads the user's medals and shows them as cards: the latest of their own first, then one card
 * for each group of the platform. MedalCard draws both kinds, and a medal's flag decides over its
 * picture and the weight and colour of its name.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { MedalRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { getBadgeIcon, isEarned } from './getBadgeIcon';

/** What the user has earned, and what there is still to earn. */
export default function MyMedalView() {
  const { data, loading, failed, failure, reload } = useLoad(() => ask('userMedalRequest'));
  const { platformGroups: groups = [], myAll: own = [] } = data ?? {};
  // Also true while loading and after a failure without data, so NoContent covers these cases as
  // well as a truly empty answer.
  const isEmpty = !groups.length && !own.length;

  // The last three of the own medals are shown in reverse: from a, b, c, d, e come e, d, c. The
  // copy made by slice matters, because reverse changes its array in place and would otherwise
  // reorder the loaded data.
  return (
    <CommonPageLayout
      title="我的勋章"
      contentBackgroundColor="#FAFAFA"
      contentContainerStyle={[styles.page, isEmpty && styles.filled]}
    >
      {isEmpty && <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />}
      {own.length > 0 && <MedalCard title="最近获得" medals={own.slice(-3).reverse()} />}
      {groups.map(({ type, list }, index) => (
        <MedalCard key={index} title={type} medals={list} />
      ))}
    </CommonPageLayout>
  );
}

/**
 * A group without a list gives a card with just its title. Positions serve as keys, so an id that
 * occurs twice in a list causes no clash.
 */
const MedalCard = ({ title, medals = [] }: { title?: string; medals?: MedalRecord[] }) => (
  <View style={styles.card}>
    <Text style={styles.title} role="heading">
      {title}
    </Text>
    <View style={styles.medals}>
      {medals.map(({ id, name, flag }, index) => (
        <View key={index} style={styles.medal}>
          <Image source={getBadgeIcon(id, flag)} style={styles.picture} />
          <Text style={[styles.name, !isEarned(flag) && styles.waiting]} numberOfLines={1}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * Three medals of 33.3% fill a row and the fourth wraps. The growing page gives NoContent the full
 * height when there are no cards.
 */
const styles = scaled({
  page: { gap: 24, paddingTop: 24, paddingHorizontal: 24 },
  filled: { flexGrow: 1 },
  card: { paddingTop: 28, paddingBottom: 36, borderRadius: 24, backgroundColor: colors.white },
  title: { paddingHorizontal: 28, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  medals: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 32, paddingTop: 28, paddingHorizontal: 12 },
  medal: { width: '33.3%', alignItems: 'center', gap: 14 },
  picture: { width: 120, height: 120 },
  name: { paddingHorizontal: 8, fontSize: 26, lineHeight: 36, fontWeight: '500', color: colors.text },
  waiting: { fontWeight: '400', color: colors.textFaint },
});
