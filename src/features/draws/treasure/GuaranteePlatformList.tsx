/*
 * Lists the guarantee platforms as cards, narrowed by the search text, each with a button that
 * opens its site. The list starts from what XunBaoStore holds and is requested at mount only if
 * that is empty; pulling down requests it at any time. Both ways run through load, which copies
 * the answer into the component's state.
 */
import noPicture from '@assets/common/webSite_default.png';
import visit from '@assets/images/btn_visit.png';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';

import { openSite } from '@/components/sites/sites';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { SiteRecord } from '@/lib/records';
import { PullRefresh } from '@/platform/PullRefresh';
import { XunBaoStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { imageIcons } from '@/ui/icons/imageIcons';
import { Empty } from '@/ui/lists/Empty';
import { ListEnd } from '@/ui/lists/ListEnd';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { type SearchProps, sitesNamed, useSearchedText } from './search';

/** The platforms that guarantee trades, for every lottery the same. */
export function GuaranteePlatformList({ searchText, searchTrigger }: SearchProps) {
  // The store isn't observed here, so this copy is what the screen shows, and load has to set it
  // for a new list to appear.
  const [all, setAll] = useState(XunBaoStore.guaranteeList);
  // True only if the store had nothing at mount, which is the same condition under which the
  // effect below loads and clears it. A filled store therefore shows its list without a spinner.
  const [loading, setLoading] = useState(!all.length);
  const [refreshing, setRefreshing] = useState(false);
  // Worked out at each render and not kept as state, so a new list or a new search needs no
  // further step to show.
  const platforms = sitesNamed(useSearchedText(searchText, searchTrigger, all), all);

  const load = () => XunBaoStore.requestGuaranteeList((_, list) => setAll(list));
  // Has a flag of its own, since loading would replace the whole list with the spinner. This way
  // the cards stay in place while the pull indicator turns.
  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };
  useEffect(() => {
    if (!XunBaoStore.guaranteeList.length) void load().then(() => setLoading(false));
  }, []);

  if (loading) return <Spinner style={styles.spinner} />;
  return (
    <FlatList
      data={platforms}
      keyExtractor={({ siteId, id }, index) => String(siteId ?? id ?? index)}
      renderItem={({ item }) => <PlatformCard platform={item} />}
      contentContainerStyle={styles.list}
      showsVerticalScrollIndicator={false}
      refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}
      ListEmptyComponent={<Empty icon={imageIcons('mine_staremptyt')} tips={CommonString.NoDataText} />}
      ListFooterComponent={platforms.length ? <ListEnd /> : null}
    />
  );
}

function PlatformCard({ platform }: { platform: SiteRecord }) {
  // Each card has its own throttle, so a press on one doesn't hold back a press on another.
  const open = useThrottle(() => void openSite(platform));
  return (
    <View style={styles.card}>
      <VelAsyncImage imagePath={platform.siteLogo} defaultImage={noPicture} style={styles.picture} contentFit="fill" />
      <View style={styles.row}>
        <Text style={styles.name} numberOfLines={1}>
          {platform.siteName}
        </Text>
        <Touchable role="link" aria-label={`访问${platform.siteName ?? ''}`} onPress={open}>
          <Image source={visit} style={styles.visit} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The card's height is the sum of its parts: 169 for the picture and 71 for the row make 240.
 * Change them together, as overflow is cut off.
 */
const styles = scaled({
  spinner: { flex: 1 },
  list: { padding: 20, paddingBottom: 0, gap: 20 },
  card: { height: 240, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.white },
  picture: { height: 169 },
  row: {
    height: 71,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  name: { width: 412, fontSize: 32, fontWeight: '600', color: colors.text },
  visit: { width: 160, height: 41 },
});
