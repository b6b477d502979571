/*
 * Picks the ranking from the route's type and shows it on that ranking's gradient. The whole
 * ranking is read at once; the first three people go to the podium, and the others are uncovered
 * in steps as the user scrolls, without another request. The user's own place stands between
 * podium and rows when somebody is logged in. Loading, a failure with nothing to show and a
 * ranking too short for rows each end the render early.
 */
import rays from '@assets/growth/rays.png';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { UserStore } from '@/stores';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { NoContent } from '@/ui/lists/NoContent';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { fetchRanking, kindOf, type RankingKind } from './rankings';
import { RankingTopBar } from './RankingTopBar';
import { RankingTopView } from './RankingTopView';
import { RankingUserItem } from './RankingUserItem';
import { RankingUserItemSelf } from './RankingUserItemSelf';

/** The community's members by popularity, fans or points. */
export default function RankingDetailView() {
  // An unknown or absent type falls back to popularity. The title also serves as the key of
  // Ranking, so another kind mounts it anew, with a fresh load and the first step of rows.
  const kind = kindOf(useParams<'RankingDetail'>().type);
  return (
    <LinearGradient colors={kind.ground} style={styles.page}>
      <Image source={rays} style={styles.rays} />
      <CommonPageLayout
        headerComponent={<RankingTopBar title={kind.title} />}
        scrollEnabled={false}
        headerBackgroundColor="transparent"
        contentBackgroundColor="transparent"
      >
        <Ranking key={kind.title} kind={kind} />
      </CommonPageLayout>
    </LinearGradient>
  );
}

const PODIUM = 3;
const STEP = 10;

const Ranking = observer(function Ranking({ kind }: { kind: RankingKind }) {
  const { data: people = [], loading, failed, failure, reload } = useLoad(() => fetchRanking(kind));
  // Counts places from the top, podium included: the first 10 leave seven rows, places 4 to 10.
  const [shown, setShown] = useState(STEP);
  // With 25 people, shown goes 10, 20, 30 and ends at 30, past the length; slice stops at the last
  // person.
  const ended = shown >= people.length;
  const next = () => !ended && setShown(shown + STEP);

  if (loading) return <Spinner size="large" color={colors.white} style={styles.page} />;

  if (failed && !people.length) {
    return (
      <View style={styles.failure}>
        <LoadErrorView failure={failure} onRetry={reload} />
      </View>
    );
  }

  const { isLogin, userInfo } = UserStore;
  const header = (
    <>
      <RankingTopView people={people.slice(0, PODIUM)} kind={kind} />
      {isLogin && !!userInfo.userId && <RankingUserItemSelf userData={userInfo} kind={kind} isEmpty={!people.length} />}
      <View style={styles.edge} />
    </>
  );

  // Three people or fewer all fit on the podium, so there are no rows and the panel carries a text
  // instead.
  if (people.length <= PODIUM) {
    return (
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {header}
        <View style={styles.panel}>
          <NoContent loading={false} failed={false} onRetry={reload} emptyText="暂无排名!" />
        </View>
      </ScrollView>
    );
  }
  // Hands the local slice to PageList in the form of loaded pages. loading is false because that
  // case has returned above, and next merely widens the slice. The row with index 0 gets place 0 +
  // 3 + 1 = 4.
  return (
    <PageList
      pages={{ rows: people.slice(PODIUM, shown), loading: false, ended, failed: false, retry: reload, next }}
      onEndReachedThreshold={0.2}
      ListHeaderComponent={header}
      renderItem={({ item, index }) => <RankingUserItem userData={item} place={index + PODIUM + 1} kind={kind} />}
      contentContainerStyle={styles.content}
      ListFooterComponentStyle={styles.panel}
    />
  );
});

const styles = scaled({
  page: { flex: 1 },
  rays: { position: 'absolute', top: 0, width: 750, height: 470 },
  content: { flexGrow: 1 },
  /** The white panel that the rows stand on. */
  edge: { height: 28, borderTopLeftRadius: 28, borderTopRightRadius: 28, backgroundColor: colors.white },
  panel: { flexGrow: 1, backgroundColor: colors.white },
  failure: {
    flex: 1,
    marginTop: 28,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: colors.white,
  },
});
