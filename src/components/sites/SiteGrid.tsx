import type { ReactElement } from 'react';
import { FlatList } from 'react-native';

import { CommonString } from '@/lib/constants';
import type { SiteRecord } from '@/lib/records';
import { imageIcons } from '@/ui/icons/imageIcons';
import { Empty } from '@/ui/lists/Empty';
import { ListEnd } from '@/ui/lists/ListEnd';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { SiteCard } from './SiteCard';

type Props = {
  sites: SiteRecord[];
  loading: boolean;
  emptyText?: string;
  /** Scrolls with the sites. */
  header?: ReactElement;
  /** In place of opening a site. */
  onSitePress?: (site: SiteRecord) => void;
};

const ROW_HEIGHT = calculateResponsiveWidth(170);

/** Sites, four in a row. */
export const SiteGrid = ({ sites, loading, emptyText = CommonString.NoDataText, header, onSitePress }: Props) => (
  <FlatList
    data={sites}
    numColumns={4}
    keyExtractor={({ siteId, id }, index) => String(siteId ?? id ?? index)}
    renderItem={({ item }) => <SiteCard site={item} onPress={onSitePress} />}
    getItemLayout={(_, row) => ({ length: ROW_HEIGHT, offset: row * ROW_HEIGHT, index: row })}
    initialNumToRender={8}
    maxToRenderPerBatch={8}
    windowSize={5}
    removeClippedSubviews
    showsVerticalScrollIndicator={false}
    style={styles.list}
    columnWrapperStyle={styles.row}
    ListHeaderComponent={header}
    ListEmptyComponent={
      loading ? <Spinner style={styles.spinner} /> : <Empty icon={imageIcons('mine_staremptyt')} tips={emptyText} />
    }
    ListFooterComponent={sites.length ? <ListEnd /> : null}
  />
);

const styles = scaled({
  list: { flex: 1 },
  row: { gap: 5, paddingHorizontal: 7.5 },
  spinner: { marginTop: 120 },
});
