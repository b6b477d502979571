/*
 * Loads the platforms that guarantee trades and shows them as cards with a picture, a name and a
 * button that opens the site. The list comes from `XunBaoStore` through `useLoad`, is narrowed by
 * the searched name, and goes to `PageList` as one whole list. The typed text reaches the filter
 * when the search button is tapped or the loaded list changes, not with each letter.
 */
import noPicture from '@assets/common/webSite_default.png';
import visit from '@assets/images/btn_visit.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { openSite, siteKey } from '@/components/sites/sites';
import { colors } from '@/lib/colors';
import type { SiteRecord } from '@/lib/records';
import { XunBaoStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type SearchProps, sitesNamed, useSearchedText } from './search';

/** The platforms that guarantee trades, for every lottery the same. */
export const GuaranteePlatformList = observer(function GuaranteePlatformList({
  searchText,
  searchTrigger,
}: SearchProps) {
  const { guaranteeList, requestGuaranteeList } = XunBaoStore;
  // An empty store list is passed as undefined, so that it isn't taken for a loaded result.
  const platforms = useLoad(requestGuaranteeList, '', guaranteeList.length ? guaranteeList : undefined);
  const all = platforms.data ?? NONE;
  // The list itself is an occasion: when new platforms arrive, the text typed by then becomes the
  // filter.
  const name = useSearchedText(searchText, searchTrigger, all);
  return (
    <PageList
      // What was found begins at the first row.
      key={name}
      pages={{ ...wholeList(sitesNamed(name, all), platforms), refresh: platforms.reload }}
      keyExtractor={siteKey}
      renderItem={({ item }) => <PlatformCard platform={item} />}
      contentContainerStyle={styles.list}
    />
  );
});

/**
 * One shared array, because `useSearchedText` compares by identity. A new `[]` in each render
 * would count as a change each time, and its state update would make the component render without
 * end.
 */
const NONE: SiteRecord[] = [];

/**
 * The button has its own label with the site's name, since the picture inside carries no text.
 * Taps within a second of each other are throttled.
 */
function PlatformCard({ platform }: { platform: SiteRecord }) {
  return (
    <View style={styles.card}>
      <VelAsyncImage imagePath={platform.siteLogo} defaultImage={noPicture} style={styles.picture} contentFit="fill" />
      <View style={styles.row}>
        <Text style={styles.name} numberOfLines={1}>
          {platform.siteName}
        </Text>
        <Touchable
          role="link"
          aria-label={`访问${platform.siteName ?? ''}`}
          throttle={1000}
          onPress={() => void openSite(platform)}
        >
          <Image source={visit} style={styles.visit} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * A card's height is the sum of its parts, 169 for the picture and 71 for the row, so change them
 * together.
 */
const styles = scaled({
  // The middle tab stands out above its bar.
  list: { padding: 20, paddingBottom: 60, gap: 20 },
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
