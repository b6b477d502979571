import { useCallback } from 'react';
import { View } from 'react-native';

import { newspaperId, type NewspaperIssueItem } from '@/lib/records';
import { useLatest } from '@/ui/hooks/useLatest';
import { ChoiceBadge } from '@/ui/lists/ChoiceBadge';
import { MasonryColumns } from '@/ui/lists/MasonryColumns';
import type { OrderedChoice } from '@/ui/lists/OrderedChoice';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { AdvertTile } from './AdvertTile';
import { ComponentGalleryCard, type GalleryScene } from './ComponentGalleryCard';
import { ImageBtn, type PictureTile } from './ImageBtn';

type Entry = NewspaperIssueItem | PictureTile;

type Props = {
  listData: Entry[];
  onGalleryClick?: (item: NewspaperIssueItem) => void;
  sceneType?: GalleryScene;
  onCreateGalleryClick?: (item: NewspaperIssueItem) => void;
  /** The cards show no issue. */
  isRecommendTab?: boolean;
  /** For a list to pick from: the cards tell their places in it, and adverts lead nowhere. */
  choice?: OrderedChoice<NewspaperIssueItem>;
};

/**
 * Newspapers, adverts among them and plain pictures in two columns. It neither scrolls nor pages: put it right under the
 * header of a `WindowedScroll`, and only the cards near the window are mounted.
 */
export function ComponentMasonryList({
  listData,
  onGalleryClick,
  sceneType = 'home',
  onCreateGalleryClick,
  isRecommendTab = false,
  choice,
}: Props) {
  // These functions never change, so that the cards aren't drawn again with their parent.
  const handlersRef = useLatest({ onGalleryClick, onCreateGalleryClick });
  const open = useCallback((item: NewspaperIssueItem) => handlersRef.current.onGalleryClick?.(item), [handlersRef]);
  const create = useCallback(
    (item: NewspaperIssueItem) => handlersRef.current.onCreateGalleryClick?.(item),
    [handlersRef],
  );

  const renderItem = useCallback(
    (entry: Entry) => {
      if ('itemType' in entry) return <ImageBtn imageUrl={entry.url} {...entry} width={TILE_WIDTH} />;
      if (entry.type === 'a') return <AdvertTile advert={entry} isStill={!!choice} />;
      const card = (
        <ComponentGalleryCard
          data={entry}
          sceneType={sceneType}
          isRecommendTab={isRecommendTab}
          onGalleryClick={open}
          onCreateGalleryClick={create}
        />
      );
      if (!choice) return card;
      return (
        <View>
          {card}
          <ChoiceBadge choice={choice} item={entry} />
        </View>
      );
    },
    [sceneType, isRecommendTab, choice, open, create],
  );

  return (
    <View style={styles.list}>
      <MasonryColumns items={listData} renderItem={renderItem} keyOf={keyOf} usualHeight={USUAL_HEIGHT} />
    </View>
  );
}

/** The index makes keys unique: adverts have no id, and a recommended newspaper appears again in the full list. */
function keyOf(entry: Entry, index: number) {
  const id = 'itemType' in entry ? entry.url : newspaperId(entry);
  return `${index} ${id ?? 'advert'}`;
}

const TILE_WIDTH = calculateResponsiveWidth(351);
const USUAL_HEIGHT = calculateResponsiveWidth(620);

const styles = scaled({ list: { paddingHorizontal: 10, paddingTop: 10 } });
