/*
 * Lays out paged sites as a list of SiteCards, four to a row, with fixed row heights so that the
 * list needn't measure them.
 */
import type { ReactElement } from 'react';

import type { SiteRecord } from '@/lib/records';
import { PageList } from '@/ui/lists/PageList';
import type { Pages } from '@/ui/lists/usePages';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { SiteCard } from './SiteCard';
import { siteKey } from './sites';

type Props = {
  sites: Pages<SiteRecord>;
  emptyText?: string;
  /** Scrolls with the sites. */
  header?: ReactElement;
  /** In place of opening a site. */
  onSitePress?: (site: SiteRecord) => void;
};

/**
 * Must equal the card height in SiteCard, or rows are placed wrongly: row 3 starts at three times
 * this height.
 */
const ROW_HEIGHT = calculateResponsiveWidth(170);

/** Sites, four in a row. */
export const SiteGrid = ({ sites, emptyText, header, onSitePress }: Props) => (
  <PageList
    pages={sites}
    emptyText={emptyText}
    numColumns={4}
    keyExtractor={siteKey}
    renderItem={({ item }) => <SiteCard site={item} onPress={onSitePress} />}
    getItemLayout={(_, row) => ({ length: ROW_HEIGHT, offset: row * ROW_HEIGHT, index: row })}
    initialNumToRender={8}
    maxToRenderPerBatch={8}
    windowSize={5}
    removeClippedSubviews
    columnWrapperStyle={styles.row}
    ListHeaderComponent={header}
  />
);

/**
 * The gap lies between cards in a row, so it adds nothing to ROW_HEIGHT. A row is 4 × 175 + 3 × 16
 * = 748 units wide.
 */
const styles = scaled({ row: { gap: 16 } });
