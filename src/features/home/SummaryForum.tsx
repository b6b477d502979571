import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { SiteRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { openLink } from '@/ui/sharing/openLink';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  forumList?: SiteRecord[];
  title?: string;
  /** Takes the place of opening the site's address. */
  onForumPress?: (site: SiteRecord) => void;
  backgroundColor?: string;
};

/**
 * Also the number of outlines. At four to a row it makes three rows, each 66 units high with
 * margins of 10 above and below: 3 × 86 = 258.
 */
const MOST = 12;
/**
 * The order here is the order on the card, from left to right. A badge shows only if its flag is
 * exactly 'y'; a site with several flags gets several badges.
 */
const BADGES = [
  { flag: 'isRecommended', text: '荐', color: '#4589F0' },
  { flag: 'isSelected', text: '精', color: '#F44893' },
  { flag: 'isHot', text: '热', color: '#F3482D' },
] as const;

/** Up to twelve forum sites, four to a row, each with its badges. */
export function SummaryForum({ forumList = [], title, onForumPress = openFirstAddress, backgroundColor }: Props) {
  // Cut before the check and the drawing, so sites beyond the limit are dropped without a hint. A
  // missing list counts as empty and leaves no frame behind.
  const sites = forumList.slice(0, MOST);
  if (!sites.length) return null;
  return (
    <View style={[styles.frame, { backgroundColor }]}>
      {!!title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.grid}>
        {sites.map((site, index) => (
          <Touchable
            key={site.id ?? `${site.siteName}_${index}`}
            style={styles.card}
            onPress={() => onForumPress(site)}
            role="link"
          >
            <Text style={styles.name} numberOfLines={1}>
              {site.siteName}
            </Text>
            <View style={styles.badges}>
              {BADGES.filter(({ flag }) => site[flag] === 'y').map(({ text, color }) => (
                <View key={text} style={[styles.badge, { backgroundColor: color }]}>
                  <Text style={styles.badgeText}>{text}</Text>
                </View>
              ))}
            </View>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/** The outlines of a full grid, while the sites are on their way. */
export const ComingForums = ({ backgroundColor }: Pick<Props, 'backgroundColor'>) => (
  <View style={[styles.frame, { backgroundColor }]} aria-busy>
    <View style={styles.grid}>
      {Array.from({ length: MOST }, (_, place) => (
        <View key={place} style={styles.card} />
      ))}
    </View>
  </View>
);

/**
 * Declared below the component that uses it as a default. That works because a default is
 * evaluated at drawing, when the module has finished loading.
 */
const openFirstAddress = ({ siteUrl1, siteUrl }: SiteRecord) => {
  // Skips addresses that are missing or only spaces: with a blank siteUrl1 the second is taken.
  // The trimming is only for the test, and the address is passed on as it was. If both are blank,
  // openLink gets undefined.
  const address = [siteUrl1, siteUrl].find(each => each?.trim());
  void openLink(address);
};

/**
 * Four cards and three gaps take 4 × 162 + 3 × 20 = 708 units, and the side margins 40 more. Wider
 * cards or gaps can push the fourth into the next row.
 */
const styles = scaled({
  frame: { paddingBottom: 20 },
  title: { height: 50, paddingLeft: 20, fontSize: 36, lineHeight: 50, fontWeight: 'bold', color: colors.text },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, marginTop: 10, marginHorizontal: 20 },
  card: {
    width: 162,
    height: 66,
    marginVertical: 10,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.field,
  },
  name: { fontSize: 28, color: colors.text },
  // On the upper edge, so that they don't cover the name.
  badges: { position: 'absolute', top: -12, right: 4, flexDirection: 'row', gap: 4 },
  badge: { width: 28, height: 28, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  badgeText: { fontSize: 20, lineHeight: 28, color: colors.white },
});
