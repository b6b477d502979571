import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { LotteryStore } from '@/stores';
import { useChoice } from '@/ui/hooks/useChoice';
import { RetryLine } from '@/ui/lists/RetryLine';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { GameTypeSelectionWidget } from './GameTypeSelectionWidget';
import { SiteCard } from './SiteCard';
import { siteKey, sitesFor } from './sites';
import { useWebsites } from './useWebsites';

/** As many sites as stand in three rows; more stand in columns of three that scroll sideways. */
const MOST_IN_ROWS = 12;

/** The sites that serve a lottery, for the end of a page. Its tabs leave the app's chosen lottery alone. */
export const WebsiteDirectoryGrid = observer(function WebsiteDirectoryGrid() {
  const [lottery, choose] = useChoice(LotteryStore.choseGameType, null);
  const { data, failed, reload } = useWebsites();
  const sites = sitesFor(lottery?.gameType, data ?? []).map((site, index) => (
    <SiteCard key={siteKey(site, index)} site={site} />
  ));

  return (
    <View style={styles.block}>
      <Text style={styles.title} role="heading">
        - 网址大全 -
      </Text>
      <GameTypeSelectionWidget selGame={lottery} onTabChanged={choose} />
      {!data ? (
        <View style={[styles.columns, styles.awaited]}>
          {failed ? <RetryLine onRetry={() => void reload()} /> : <Spinner />}
        </View>
      ) : sites.length > MOST_IN_ROWS ? (
        // The key scrolls back to the start for another lottery.
        <ScrollView key={lottery?.gameType} horizontal showsHorizontalScrollIndicator={false}>
          <View style={styles.columns}>{sites}</View>
        </ScrollView>
      ) : (
        <View style={styles.rows}>{sites}</View>
      )}
    </View>
  );
});

const styles = scaled({
  block: { paddingVertical: 20 },
  title: { marginBottom: 24, textAlign: 'center', fontSize: 36, lineHeight: 48, fontWeight: '700', color: colors.text },
  // Four in a row, with some space left, since Android rounds the widths.
  rows: { marginTop: 20, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  columns: { height: 520, marginTop: 20, flexWrap: 'wrap' },
  // What follows doesn't move when they come.
  awaited: { flexWrap: 'nowrap', justifyContent: 'center' },
});
