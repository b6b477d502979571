import { useCallback } from 'react';

import { MasonryPageList } from '@/ui/lists/MasonryPageList';
import { calculateResponsiveWidth } from '@/ui/sizing';

import type { SearchResultRow } from './rows';
import { searches } from './searches';
import { SearchGridItem } from './SearchGridItem';
import { type SearchProps, useSearchPages } from './useSearchPages';

type Props = SearchProps & {
  kind: 'all' | 'newspapers';
  /** Keep it the same function, or every card is drawn again. */
  onItemPress: (row: SearchResultRow) => void;
};

/** The newspapers that a search finds, and among all results the posts between them. */
export function SearchGridView({ kind, onItemPress, ...props }: Props) {
  const results = useSearchPages(props, searches[kind], ({ type, id }) => id && `${type} ${id}`);
  const renderItem = useCallback(
    (row: SearchResultRow) => <SearchGridItem row={row} onPress={onItemPress} />,
    [onItemPress],
  );
  return <MasonryPageList {...results} renderItem={renderItem} usualHeight={USUAL_HEIGHT} />;
}

const USUAL_HEIGHT = calculateResponsiveWidth(620);
