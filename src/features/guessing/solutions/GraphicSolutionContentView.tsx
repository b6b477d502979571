/*
 * Draws the card of a graphic solution: the newspaper picture, the HTML text and the counts. All
 * of it comes from `detail`, into which the page has already put the current like and favourite
 * counts, so this view needs no access to the marks.
 */
import type { Ref } from 'react';
import { View } from 'react-native';

import { bodyStyles } from '@/components/issues/bodyStyles';
import { IssueCounts } from '@/components/issues/IssueCounts';
import { IssuePicture, type PictureHandle } from '@/components/issues/IssuePicture';
import type { GraphicSolutionRecord } from '@/lib/records';
import { HTML_STYLE_CHANG } from '@/ui/html/htmlStyles';
import { HtmlText } from '@/ui/html/HtmlText';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

type Props = { ref?: Ref<PictureHandle>; detail: GraphicSolutionRecord };

/** The text of a graphic solution, below the newspaper itself. */
export function GraphicSolutionContentView({ ref, detail }: Props) {
  // Favourites are called totalFavoriteCount on this record, unlike favoriteCount on an issue.
  // issueDTO may be absent, and the picture then gets no path.
  const { postContent = '', issueDTO, totalLikeCount, replyCount, totalFavoriteCount, readCount } = detail;
  return (
    <View style={bodyStyles.card}>
      <IssuePicture ref={ref} path={issueDTO?.imgPath} missingText="没有可下载的图片" />
      <View style={styles.words}>
        <HtmlText html={postContent} width={TEXT_WIDTH} fontSize={16} lineHeight={24} tagStyles={HTML_STYLE_CHANG} />
      </View>
      <IssueCounts
        counts={{ like: totalLikeCount, comment: replyCount, favourite: totalFavoriteCount, read: readCount }}
      />
    </View>
  );
}

const TEXT_WIDTH = calculateResponsiveWidth(670);

const styles = scaled({ words: { paddingTop: 20, paddingHorizontal: 20 } });
