/*
 * Draws one advert as a tile: a pager of its pictures, a caption if the advert has a name, and at
 * most one badge. The pager reports which picture is in view, and that index is the only state
 * here; it moves the dots laid over the pictures. The whole tile is a single link to the advert's
 * site, unless the list has made it still.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { type NewspaperIssueItem, newspaperPictures } from '@/lib/records';
import { getFullImageUrl } from '@/services/pictureUrls';
import { Touchable } from '@/ui/buttons/Touchable';
import { LoopingPager } from '@/ui/pictures/LoopingPager';
import { Pagination } from '@/ui/pictures/Pagination';
import { openLink } from '@/ui/sharing/openLink';
import { calculateResponsiveWidth, scaled, wholePoints } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { TagIcon as TagIconName } from './galleryOptions';
import { TagIcon } from './tagIcons';

/** The first that is set shows. */
const BADGES: { flag: keyof NewspaperIssueItem; text: string; icon: TagIconName }[] = [
  { flag: 'isTop', text: '置顶', icon: 'top' },
  { flag: 'isSelected', text: '精选', icon: 'diamond' },
  { flag: 'isRecommended', text: '推荐', icon: 'recommend' },
  { flag: 'isBloom', text: '爆款', icon: 'warmth' },
  { flag: 'isHot', text: '热门', icon: 'featured' },
];

const WIDTH = calculateResponsiveWidth(351);
/**
 * Rounded, unlike the width. The dots depend on this height: their top of 320 puts them 40 design
 * units above the lower edge at 360.
 */
const HEIGHT = Math.round(calculateResponsiveWidth(360));

type Props = {
  advert: NewspaperIssueItem;
  /** Ignores taps, for lists in which newspapers are picked. */
  isStill?: boolean;
};

/** An advert among the newspapers; a tap opens its site. */
export function AdvertTile({ advert, isStill }: Props) {
  const [shown, setShown] = useState(0);
  const pictures = newspaperPictures(advert);
  // The search stops at the first flag equal to 'y', so an advert with both isTop and isHot gets
  // 置顶 alone. Without such a flag this is undefined and no badge is drawn.
  const badge = BADGES.find(({ flag }) => advert[flag] === 'y');

  // The dots let touches through to what lies below them, which is why their onPress can be empty.
  return (
    <Touchable exact disabled={isStill} style={styles.tile} onPress={() => void openLink(advert.siteUrl)} role="link">
      <LoopingPager
        items={pictures}
        width={WIDTH}
        height={HEIGHT}
        turnEvery={3000}
        onShow={setShown}
        renderItem={path => <Image source={getFullImageUrl(path)} style={styles.picture} contentFit="cover" />}
      />
      {pictures.length > 1 && (
        <View style={styles.dots} pointerEvents="none">
          <Pagination activeIndex={shown} count={pictures.length} onPress={() => {}} />
        </View>
      )}
      {!!advert.serialName && (
        <Text style={styles.caption} numberOfLines={1}>
          {advert.serialName}
        </Text>
      )}
      {badge && (
        <View style={styles.badge}>
          <TagIcon name={badge.icon} size={26} />
          <Text style={styles.badgeText}>{badge.text}</Text>
        </View>
      )}
    </Touchable>
  );
}

/**
 * Dots and badge are absolute and take no room: the tile is as high as its pictures plus the
 * caption's 80 units, which fall away when serialName is empty.
 */
const styles = scaled({
  tile: { margin: wholePoints(7), borderRadius: 8, overflow: 'hidden', backgroundColor: colors.white },
  picture: { width: '100%', height: '100%' },
  dots: { position: 'absolute', top: 320, alignSelf: 'center' },
  caption: {
    height: wholePoints(80),
    paddingHorizontal: 20,
    fontSize: 32,
    lineHeight: wholePoints(80),
    fontWeight: '600',
    color: '#434343',
  },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 82,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 15,
    backgroundColor: '#0000007E',
  },
  badgeText: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: colors.white },
});
