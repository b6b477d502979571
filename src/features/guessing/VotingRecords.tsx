/*
 * Shows the votes on one issue of a lottery, with a chooser for its other issues. The route's year
 * and issue are the starting choice; after that the choice lives in state, and choosing an issue
 * sends a new year and issue through useVotes to the rows. The issue list is loaded separately, so
 * the votes don't wait for it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import type { IssueChoice } from '@/components/issues/issueChoice';
import { useVotes } from '@/components/issues/useVotes';
import { VoteRows } from '@/components/issues/VoteRows';
import { colors } from '@/lib/colors';
import { DetailStore, LotteryStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { LoadingPart } from '@/ui/lists/LoadingPart';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { useGoBack } from '@/ui/screens/useGoBack';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { IssueChooser } from './IssueChooser';

/** How people have voted on the issues of a lottery. */
export default observer(function VotingRecords() {
  const goBack = useGoBack();
  const { gameType, year = 0, issue = '' } = useParams<'VotingRecords'>();
  // Falls back to the lottery chosen in the store when the number matches none.
  const code = LotteryStore.findGameByType('gameType', gameType)?.gameTypeCode ?? LotteryStore.choseLotteryType;
  // Without a code there is nothing to ask for, so no loader is passed; the code is also the
  // second argument, since the list belongs to it.
  const list = useLoad(code ? () => DetailStore.requestCurrentIssueList(code) : undefined, code);
  // The route's values count for the first render only; useState ignores later ones.
  const [shown, show] = useState<IssueChoice>({ year, issue });
  const votes = useVotes(gameType, shown.year, shown.issue);

  return (
    <CommonPageLayout
      title="投票记录"
      scrollEnabled={false}
      contentBackgroundColor="#FAFAFA"
      rightComponent={!!shown.issue && <Text style={styles.issue}>第{shown.issue}期</Text>}
    >
      <View style={styles.bar}>
        {list.data ? <IssueChooser issueList={list.data} {...shown} onChoose={show} /> : <LoadingPart part={list} />}
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.box}>
          <VoteRows votes={votes} />
        </View>
        <Button title="返回" onPress={goBack} />
        <SystemBarRoom />
      </ScrollView>
    </CommonPageLayout>
  );
});

/**
 * The bar has a fixed height, so the votes below don't jump when the chooser replaces the loading
 * part.
 */
const styles = scaled({
  issue: { fontSize: 26, lineHeight: 36, fontWeight: '600', color: colors.primary },
  bar: { height: 164, justifyContent: 'center', backgroundColor: colors.white },
  content: { padding: 20, gap: 32 },
  box: { height: 470, padding: 30, justifyContent: 'center', borderRadius: 20, backgroundColor: colors.white },
});
