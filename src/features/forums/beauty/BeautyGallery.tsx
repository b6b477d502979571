/*
 * Shows the gallery as a masonry list with a search bar above and a menu of series as its header.
 * The search text lives here and goes into useGallery, which returns the menu, the chosen series
 * and the pages to show. Pressing a card opens the detail screen of that post.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { MasonryPageList } from '@/ui/lists/MasonryPageList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth } from '@/ui/sizing';

import { BeautyGalleryCard } from './BeautyGalleryCard';
import { BeautySearchBar } from './BeautySearchBar';
import { GalleryMenu } from './GalleryMenu';
import type { GalleryRow } from './galleryRows';
import { useGallery } from './useGallery';

/** Pictures of people, by series. */
export default function BeautyGallery() {
  const navigation = useNavigation();
  const [text, setText] = useState('');
  const { menu, series, choose, pages, failedText } = useGallery(text);
  const page = useRef<ScrollView>(null);
  // Another search shows other posts, so the list jumps to its top. This also runs after mounting,
  // when the ref may still be empty.
  useEffect(() => page.current?.scrollTo({ y: 0, animated: false }), [text]);

  // Stays the same function while navigation does, so typing in the search bar doesn't hand the
  // list a new renderItem.
  const renderItem = useCallback(
    (row: GalleryRow) => {
      // The row's id travels as postId. An empty or missing forumId is replaced by 'userPublic'.
      const open = ({ id, postUserId, forumId }: GalleryRow) =>
        navigation.navigate('BeautyGalleryDetail', { postId: id, postUserId, forumId: forumId || 'userPublic' });
      return <BeautyGalleryCard data={row} onItemClick={open} />;
    },
    [navigation],
  );

  return (
    <CommonPageLayout scrollEnabled={false} headerComponent={<BeautySearchBar text={text} onSearch={setText} />}>
      <MasonryPageList
        ref={page}
        pages={pages}
        header={<GalleryMenu menuList={menu} chosen={series?.seriesCode} onChoose={choose} />}
        renderItem={renderItem}
        usualHeight={USUAL_HEIGHT}
        failedText={failedText}
      />
    </CommonPageLayout>
  );
}

/**
 * Scaled once, when the module loads. It may stand below the component because it is read only
 * during rendering.
 */
const USUAL_HEIGHT = calculateResponsiveWidth(560);
