/*
 * Shows the sites of the chosen lottery in a grid under a bar of lotteries, narrowed by the search
 * text. Directory and chosen lottery are read from the stores, and as an observer the component
 * renders again when either changes. The hook at the end fills the directory and reports whether
 * the grid should show it as loading.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';

import { GameTypeTabBar } from '@/components/lotteries/GameTypeTabBar';
import { SiteGrid } from '@/components/sites/SiteGrid';
import { sitesFor } from '@/components/sites/sites';
import { colors } from '@/lib/colors';
import { LotteryStore, XunBaoStore } from '@/stores';
import { scaled } from '@/ui/sizing';

import { type SearchProps, sitesNamed, useSearchedText } from './search';

/** The sites that serve the chosen lottery. */
export const WebsiteDirectoryList = observer(function WebsiteDirectoryList({ searchText, searchTrigger }: SearchProps) {
  const { websiteList } = XunBaoStore;
  const gameType = LotteryStore.choseGameType?.gameType;
  const name = useSearchedText(searchText, searchTrigger, gameType, websiteList);
  // The lottery narrows the directory first, then the name narrows what is left. The result keeps
  // its identity until one of the three inputs changes.
  const sites = useMemo(() => sitesNamed(name, sitesFor(gameType, websiteList)), [name, gameType, websiteList]);
  const loading = useWebsites();

  return (
    <View style={styles.page}>
      <View style={styles.lotteries}>
        <GameTypeTabBar containerBackgroundColor={colors.white} />
      </View>
      <SiteGrid sites={sites} loading={loading} />
    </View>
  );
});

/** Loads the directory, at every visit until it is there. */
function useWebsites() {
  // Starts as true only when the directory is empty, so a filled one shows at the first render.
  const [loading, setLoading] = useState(!XunBaoStore.websiteList.length);
  useFocusEffect(
    useCallback(() => {
      // The store is read anew at each focus. If a request brought nothing, the next visit
      // therefore asks again, while a filled directory is never requested from here.
      if (XunBaoStore.websiteList.length) return;
      setLoading(true);
      void XunBaoStore.requestXunBaoWebsiteList(() => setLoading(false));
    }, []),
  );
  return loading;
}

const styles = scaled({
  page: { flex: 1, backgroundColor: colors.white },
  lotteries: { marginBottom: 20, borderBottomWidth: 10, borderBottomColor: colors.line },
});
