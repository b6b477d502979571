/*
 * Fills the common FeedCard with a newspaper's picture, title, series and likes. Parts without
 * data are left out: no picture without img, no heading without a title. Being an observer, the
 * card is drawn again when observable marks that likesOfIssue reads change.
 */
import noPicture from '@assets/common/Default_Bg.png';
import { observer } from 'mobx-react-lite';

import { FeedCard, type FeedCellProps, FeedTitle } from '@/components/posts/FeedCard';
import { colors } from '@/lib/colors';
import { isEmptyStr } from '@/lib/texts';
import { MarkStore } from '@/stores';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** A newspaper in the recommendation feed. */
export const DiscoverRecommendTKCell = observer(function DiscoverRecommendTKCell({
  data,
  contentClick,
}: FeedCellProps) {
  // The row's likeCount is only an input to MarkStore, whose answer is what the card shows. A null
  // answer becomes undefined.
  const { id, img, title, seriesName, likeCount } = data;
  return (
    <FeedCard
      data={data}
      contentClick={contentClick}
      media={!isEmptyStr(img) && <ShapedImage path={img} defaultImage={noPicture} />}
      foot={
        <Text style={styles.series} numberOfLines={1}>
          {seriesName}
        </Text>
      }
      likeCount={MarkStore.likesOfIssue(id, likeCount) ?? undefined}
    >
      {!!title && <FeedTitle title={title} />}
    </FeedCard>
  );
});

const styles = scaled({ series: { flex: 1, fontSize: 28, lineHeight: 44, color: colors.textFaint } });
