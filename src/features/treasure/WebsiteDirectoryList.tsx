/*
 * Shows a bar of lotteries above a grid of the sites for the chosen one. The choice is read from
 * `LotteryStore`, and being an observer the list renders again when it changes. Sites are filtered
 * first by lottery, then by the searched name.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';

import { GameTypeTabBar } from '@/components/lotteries/GameTypeTabBar';
import { SiteGrid } from '@/components/sites/SiteGrid';
import { sitesFor } from '@/components/sites/sites';
import { useWebsites } from '@/components/sites/useWebsites';
import { colors } from '@/lib/colors';
import { LotteryStore } from '@/stores';
import { wholeList } from '@/ui/lists/wholeList';
import { scaled } from '@/ui/sizing';

import { type SearchProps, sitesNamed, useSearchedText } from './search';

/** The sites that serve the chosen lottery. */
export const WebsiteDirectoryList = observer(function WebsiteDirectoryList({ searchText, searchTrigger }: SearchProps) {
  const websites = useWebsites();
  const all = websites.data;
  const gameType = LotteryStore.choseGameType?.gameType;
  // The lottery and the loaded data are occasions too, so either change takes over the text typed
  // so far, without a tap on search.
  const name = useSearchedText(searchText, searchTrigger, gameType, all);
  // The fallback array is made inside the memo, which depends on `all`, so missing data doesn't
  // cause a new result in each render.
  const sites = useMemo(() => sitesNamed(name, sitesFor(gameType, all ?? [])), [name, gameType, all]);

  return (
    <View style={styles.page}>
      <View style={styles.lotteries}>
        <GameTypeTabBar containerBackgroundColor={colors.white} />
      </View>
      {/* Another lottery's sites, or what was found among them, begin at the first row. */}
      <SiteGrid key={`${gameType} ${name}`} sites={wholeList(sites, websites)} />
    </View>
  );
});

const styles = scaled({
  page: { flex: 1, backgroundColor: colors.white },
  lotteries: { marginBottom: 20, borderBottomWidth: 10, borderBottomColor: colors.line },
});
