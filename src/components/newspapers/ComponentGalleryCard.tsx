/*
 * Turns a newspaper record into a card with the sheet on top, then the title, the series with its
 * likes, and the period in a corner. The record is first formatted into display fields, and
 * everything drawn is derived from those and from the scene, so the card itself holds no state.
 * The number of likes is the exception: it comes from the shared mark store through a small
 * observer. Taps go back to the owner with the record they belong to.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import first from '@assets/images/ranking_1.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { NewspaperIssueItem } from '@/lib/records';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { EncipheredImage } from '@/ui/pictures/EncipheredImage';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth, scaled, wholePoints } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CreateMark } from './CreateMark';
import { formatGalleryData, type GalleryCardFields, likeText, periodText } from './galleryFields';
import { TagIcon } from './tagIcons';

/** Where the card stands: in a plain list, in the creation feed, or where a room's newspaper is chosen. */
export type GalleryScene = 'home' | 'taoLiao' | 'createVchat';

/**
 * The card is memoized, so it is drawn again only when one of these props changes identity. Owners
 * should pass handlers that stay the same, as ComponentMasonryList does, and a new record rather
 * than one changed in place.
 */
type Props = {
  /**
   * Without a record the card is still drawn, with the placeholder sheet or empty texts where
   * fields are missing, and its taps do nothing. The chose flag counts only in the createVchat
   * scene.
   */
  data?: (NewspaperIssueItem & { chose?: boolean }) | null;
  onGalleryClick?: (item: NewspaperIssueItem) => void;
  sceneType?: GalleryScene;
  /**
   * Called by the pen over the sheet, which exists only in the taoLiao scene; a tap elsewhere on
   * the card goes to onGalleryClick.
   */
  onCreateGalleryClick?: (item: NewspaperIssueItem) => void;
  /** Shows no issue. */
  isRecommendTab?: boolean;
};

/** One issue of a tip newspaper: its sheet, its name and how many like it. */
export const ComponentGalleryCard = memo(function ComponentGalleryCard({
  data,
  onGalleryClick,
  sceneType = 'home',
  onCreateGalleryClick,
  isRecommendTab = false,
}: Props) {
  const fields = formatGalleryData(data ?? {});
  // Only an empty title is replaced by the content. A title that is null or undefined becomes an
  // empty text, and the card then draws a spacer of 30 units instead of the title row.
  const title = (fields.title === '' ? fields.content : fields.title) ?? '';
  const picture = fields.imgSrc?.[0] ?? '';
  // At most four, and none without a sheet to lie on. In taoLiao they give way to the pen, which
  // also sits at the sheet's lower edge. They hang 30 units below the sheet, so the title row's
  // margin grows from 20 to 40 and leaves 10 units between them.
  const thumbnails = sceneType !== 'taoLiao' && picture ? (fields.thumbnailImages?.slice(0, 4) ?? []) : [];
  const period = data && !isRecommendTab ? periodText(data) : '';

  // The mark beside the title depends on iconType: 'no1' gets the ranking picture, any other
  // non-empty value the warmth icon. Without a title neither is shown.
  return (
    <Touchable
      exact
      style={styles.card}
      onPress={() => data && onGalleryClick?.(data)}
      role="button"
      aria-label={title}
    >
      <View>
        {picture ? (
          <EncipheredImage path={picture} width={SHEET_WIDTH} ownShape contentFit="contain" />
        ) : (
          <Image source={noPicture} style={styles.noSheet} contentFit="contain" />
        )}
        {thumbnails.length > 0 && (
          <View style={styles.thumbnails}>
            {thumbnails.map(({ imgPath }, index) => (
              <VelAsyncImage key={index} imagePath={imgPath} defaultImage={noPicture} style={styles.thumbnail} />
            ))}
          </View>
        )}
        {sceneType === 'taoLiao' && data && (
          <CreateMark paper={data} title={title} onPress={() => onCreateGalleryClick?.(data)} />
        )}
      </View>
      {title ? (
        <View style={[styles.titleRow, thumbnails.length > 0 && styles.belowThumbnails]}>
          <Text style={styles.title} numberOfLines={2}>
            {title}
          </Text>
          {data?.iconType === 'no1' && <Image source={first} style={styles.mark} contentFit="contain" />}
          {data?.iconType && data.iconType !== 'no1' && <TagIcon name="warmth" size={44} />}
        </View>
      ) : (
        <View style={styles.noTitle} />
      )}
      <View style={styles.bottomRow}>
        <Text style={styles.series} numberOfLines={1}>
          {fields.seriesName}
        </Text>
        <TagIcon name="heart" size={30} />
        <Likes issueId={data?.targetId ?? data?.issueId} said={data ? fields.likeCount : 0} />
      </View>
      {!!period && (
        <View style={styles.period}>
          <Text style={styles.periodText}>{period}</Text>
        </View>
      )}
      {sceneType === 'createVchat' && data?.chose && <View style={styles.chosen} pointerEvents="none" />}
    </Touchable>
  );
});

/**
 * The count given by the record goes to the store together with the id, which is targetId if there
 * is one and issueId otherwise. The store must be read inside this observer: the card around it is
 * only memoized and would not notice a new like.
 */
type LikesProps = { issueId?: string; said: GalleryCardFields['likeCount'] };

/** A component of its own, so that a like redraws only this text. */
const Likes = observer(({ issueId, said }: LikesProps) => (
  <Text style={styles.likes}>{likeText(MarkStore.likesOfIssue(issueId, said))}</Text>
));

/**
 * Two units less than the 351 of an advert tile, which leaves room for the card's border of 1 on
 * either side.
 */
const SHEET_WIDTH = calculateResponsiveWidth(349);

const styles = scaled({
  card: {
    margin: wholePoints(7),
    borderWidth: wholePoints(1),
    borderRadius: 8,
    borderColor: '#DDDDDD',
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  noSheet: { height: wholePoints(346), backgroundColor: colors.page },
  thumbnails: { position: 'absolute', bottom: -30, flexDirection: 'row' },
  thumbnail: { width: 60, height: 60, marginHorizontal: 10, borderRadius: 8 },
  titleRow: { marginTop: wholePoints(20), paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  belowThumbnails: { marginTop: wholePoints(40) },
  title: { flexShrink: 1, fontSize: 32, lineHeight: wholePoints(44), fontWeight: 'bold', color: colors.text },
  mark: { width: 44, height: wholePoints(44) },
  noTitle: { height: wholePoints(30) },
  bottomRow: {
    height: wholePoints(40),
    marginTop: wholePoints(10),
    marginBottom: wholePoints(16),
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
  },
  series: { flex: 1, fontSize: 28, color: colors.textFaint },
  likes: { marginLeft: 6, fontSize: 28, color: colors.textSoft },
  period: {
    position: 'absolute',
    top: 10,
    right: 15,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  periodText: { fontSize: 20, fontWeight: '600', color: colors.white },
  chosen: {
    position: 'absolute',
    inset: 0,
    borderWidth: 4,
    borderRadius: 16,
    borderColor: colors.primary,
    backgroundColor: ColorConfig.findColor('createVchat_bg'),
  },
});
