/*
 * Shows a horizontal row of newspaper issues, each with its first picture and its title. The
 * lottery code is settled once at mount and goes into the request together with the site's id, and
 * the `issueList` of the result fills the `Strip`. A tap on a card calls the caller's handler or,
 * without one, `openIssue`.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { useState } from 'react';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode, NewspaperIssueItem } from '@/lib/records';
import { DomainSimpleStore, LotteryStore, SingletonStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useLoad } from '@/ui/lists/useLoad';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { formatGalleryData } from '../newspapers/galleryFields';
import { openIssue } from '../newspapers/openIssue';
import { Strip } from './Strip';

type Props = {
  /** Whose newspapers they are; an empty text means the chosen lottery. */
  dataLotteryType?: LotteryTypeCode;
  /** In place of opening the issue. */
  onTabChanged?: (issue: NewspaperIssueItem) => void;
};

/** Newspapers that the site recommends for a lottery. */
export function RecommendedNewspaperStrip({ dataLotteryType = 'a6', onTabChanged }: Props) {
  // The default stands in only for a prop that is left out, which gives 'a6'. An empty text falls
  // through to the chosen lottery, and to 'a6' if there is none. Being initial state, the code
  // stays the same while the strip is mounted, even if the prop or the chosen lottery changes.
  const [code] = useState(() => dataLotteryType || LotteryStore.choseLotteryType || 'a6');
  // Without data the strip gets no rows, so it holds its space during loading and vanishes
  // afterwards.
  const { data, loading } = useLoad(() => SingletonStore.requestKvTkRecommend(DomainSimpleStore.manageSiteId, code));
  const open = onTabChanged ?? openIssue;
  return (
    <Strip
      title="推荐图纸"
      loading={loading}
      height={210}
      rows={data?.issueList ?? []}
      keyOf={({ targetId = '' }) => String(targetId)}
      renderRow={issue => (
        <Touchable exact style={styles.card} role="button" aria-label={issue.title} onPress={() => open(issue)}>
          <VelAsyncImage
            imagePath={formatGalleryData(issue).imgSrc?.[0]}
            defaultImage={noPicture}
            contentPosition="top"
            style={styles.picture}
          />
          <Text style={styles.title} numberOfLines={1}>
            {issue.title}
          </Text>
        </Touchable>
      )}
    />
  );
}

const styles = scaled({
  card: { width: 180, height: 210, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.white },
  picture: { width: 180, height: 162 },
  title: { paddingHorizontal: 10, textAlign: 'center', fontSize: 24, lineHeight: 46, color: colors.text },
});
