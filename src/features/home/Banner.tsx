/*
 * Shows a row of pages that turn by themselves, either pictures with captions or HTML
 * announcements, and a dot for each page. The pager reports the page on show through onShow, which
 * sets the active index; that index lights the dot and marks an announcement as viewed. A tap on a
 * dot goes the other way, through the pager's handle, and comes back as a new index. Sizes in
 * params are points, while font sizes and the styles are design units.
 */
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { PLACEHOLDER_PICTURE } from '@/services/settings';
import { markViewed } from '@/services/viewMarks';
import { HtmlText } from '@/ui/html/HtmlText';
import { LoopingPager, type PagerHandle } from '@/ui/pictures/LoopingPager';
import { Pagination } from '@/ui/pictures/Pagination';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type BannerItem = {
  id?: number | string;
  /** A picture's address. */
  url?: string;
  announcementId?: number | string | null;
  /** An announcement's HTML, or a picture's plain caption. */
  announcementDesc?: string;
};

type BannerParams = {
  /** In points, like the two heights. */
  width: number;
  scrollviewHeight: number;
  /**
   * Without it a picture has height 0, and only its caption can be seen.
   */
  imageHeight?: number;
  /** "top" lays the dots over the pages and leaves the captions out. */
  paginationPoint?: 'top' | 'bottom';
  /** Milliseconds from one page to the next. */
  scrollTime?: number;
  /**
   * Null and undefined count as yes; only false stops the turning.
   */
  hasAutoPlay?: boolean | null;
  /** "ann" shows announcements, anything else pictures. */
  bannerType?: string;
  /** The size of announcements in design units. */
  htmlFontSize?: number;
  htmlLineHeight?: number;
  htmlFontWeight?: '400' | '500' | '600' | '700';
  htmlColor?: string;
};

type Props = { imagesData: readonly BannerItem[]; params: BannerParams };

/** Pictures or announcements that follow each other without end, with a dot for each. */
export function Banner({ imagesData, params }: Props) {
  const { width, scrollviewHeight, scrollTime = 3000, hasAutoPlay, bannerType, paginationPoint } = params;
  // Dots that lie over the pages take no height, so the pager gets all of scrollviewHeight.
  // Otherwise 40 points stay free below it: a height of 240 gives pages of 200.
  const dotsLieOver = paginationPoint === 'top';
  const showsAnnouncements = bannerType === 'ann';
  // Both candidates are defined at module level, so Page stays the same component between drawings
  // and React keeps the pages mounted.
  const Page = showsAnnouncements ? Announcement : Picture;
  const pager = useRef<PagerHandle>(null);
  const [active, setActive] = useState(0);

  // An announcement that was seen here doesn't show in the popup for a while.
  useEffect(() => {
    // Pictures give undefined here, and so does an index beyond the end of a list that has become
    // shorter. The loose comparison below stops null and undefined but lets an id of 0 through.
    const id = showsAnnouncements ? imagesData[active]?.announcementId : undefined;
    if (id != null) void markViewed(id);
  }, [active, showsAnnouncements, imagesData]);

  // Stands after the hooks, whose order must not change when the list fills or the width becomes
  // known.
  if (imagesData.length === 0 || width === 0) return null;
  return (
    <View style={{ width, height: scrollviewHeight, overflow: 'hidden' }}>
      <LoopingPager
        ref={pager}
        items={imagesData}
        width={width}
        height={dotsLieOver ? scrollviewHeight : scrollviewHeight - 40}
        turnEvery={(hasAutoPlay ?? true) ? scrollTime : undefined}
        onShow={setActive}
        renderItem={item => <Page item={item} params={params} />}
      />
      {imagesData.length > 1 && (
        <View style={dotsLieOver && styles.dotsOver}>
          <Pagination
            activeIndex={active}
            count={imagesData.length}
            bannerType={bannerType}
            onPress={index => pager.current?.show(index)}
          />
        </View>
      )}
    </View>
  );
}

type PageProps = { item: BannerItem; params: BannerParams };

/**
 * The text is 80 design units narrower than the page, which matches the two side margins of 40 in
 * its style; change them together. Text higher than the style's maxHeight scrolls inside the page.
 */
function Announcement({ item, params }: PageProps) {
  if (!item.announcementDesc || params.paginationPoint === 'top') return null;
  return (
    <ScrollView style={styles.announcement} nestedScrollEnabled bounces={false} showsVerticalScrollIndicator={false}>
      <HtmlText
        html={item.announcementDesc}
        width={params.width - calculateResponsiveWidth(80)}
        fontSize={calculateResponsiveWidth(params.htmlFontSize ?? 24)}
        lineHeight={calculateResponsiveWidth(params.htmlLineHeight ?? 36)}
        fontWeight={params.htmlFontWeight ?? '500'}
        color={params.htmlColor || colors.text}
      />
    </ScrollView>
  );
}

/**
 * An empty address falls back to the placeholder just as a missing one does. The caption's width
 * leaves out the 40 units of its left margin, so it ends at the page's right edge.
 */
const Picture = ({ item, params }: PageProps) => (
  <>
    <Image
      source={item.url || PLACEHOLDER_PICTURE}
      style={{ width: params.width, height: params.imageHeight ?? 0 }}
      contentFit="fill"
    />
    {!!item.announcementDesc && params.paginationPoint !== 'top' && (
      <Text style={[styles.caption, { width: params.width - calculateResponsiveWidth(40) }]}>
        {item.announcementDesc}
      </Text>
    )}
  </>
);

const styles = scaled({
  dotsOver: { position: 'absolute', bottom: pt(10), alignSelf: 'center' },
  announcement: { marginTop: 20, marginHorizontal: 40, flexGrow: 0, maxHeight: 350 },
  caption: {
    marginTop: 20,
    marginBottom: 10,
    marginLeft: 40,
    color: colors.text,
    fontSize: 32,
    lineHeight: 43,
    fontWeight: '400',
  },
});
