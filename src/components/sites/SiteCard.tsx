/*
 * Draws a site's logo above its name and opens the site when pressed, unless the caller passes a
 * handler of its own. Being memoized, a card renders again only when its site or handler changes
 * identity.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { memo } from 'react';

import { colors } from '@/lib/colors';
import type { SiteRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { openSite } from './sites';

type Props = {
  site: SiteRecord;
  /** In place of opening the site. */
  onPress?: (site: SiteRecord) => void;
};

/** A site with its sign, one of four in a row. */
export const SiteCard = memo(function SiteCard({ site, onPress = openSite }: Props) {
  // An undefined onPress, which SiteGrid passes on when it has no onSitePress, still falls back to
  // openSite.
  return (
    <Touchable
      exact
      throttle={1000}
      style={styles.card}
      role="link"
      aria-label={site.siteName}
      onPress={() => void onPress(site)}
    >
      <VelAsyncImage imagePath={site.siteLogo} defaultImage={noPicture} style={styles.picture} />
      <Text style={styles.name} numberOfLines={1}>
        {site.siteName}
      </Text>
    </Touchable>
  );
});

/**
 * Picture, gap and name take 85 + 10 + 40 = 135 of the card's 170 units; the other 35 set the rows
 * apart. SiteGrid counts on the 170.
 */
const styles = scaled({
  // Names may be wider than the picture.
  card: { width: 175, height: 170, gap: 10, alignItems: 'center' },
  picture: { width: 135, height: 85, borderRadius: 10, backgroundColor: colors.line },
  name: { textAlign: 'center', fontSize: 28, lineHeight: 40, fontWeight: '600', color: colors.text },
});
