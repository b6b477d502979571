/*
 * Lists the user's comments from the loader it is given, a page at a time, as cards. A press on a
 * card goes to the item's target; a press on its picture stores the path, which brings up the
 * viewer. A return to the screen is left to the pages' own revisit.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { ImageGalleryViewer } from '@/ui/pictures/ImageGalleryViewer';
import { scaled } from '@/ui/sizing';

import type { MyCommentItem } from './formatData';
import { MyCommentItemCell } from './MyCommentItemCell';
import type { LoadOwnComments } from './ownComments';

/** The user's comments of one kind, the latest first. */
export function OwnCommentList({ load }: { load: LoadOwnComments }) {
  const navigation = useNavigation();
  // The viewer is mounted only while this holds a path, so it starts afresh for each picture.
  const [picture, setPicture] = useState('');
  const pages = usePages(load);
  useOnReturn(pages.revisit);

  // Throttled so that a quick double press navigates once. A comment whose kind has no screen
  // carries no target, and its card does nothing.
  const open = useThrottle(({ target }: MyCommentItem) => {
    if (target) navigation.dispatch(CommonActions.navigate(target.route, target.params));
  });
  return (
    <>
      <PageList
        pages={pages}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <MyCommentItemCell
            item={item}
            onPress={() => open(item)}
            onPicturePress={() => setPicture(item.me.imgPath)}
          />
        )}
      />
      {!!picture && (
        <ImageGalleryViewer isShowViewer imagesArr={[{ uri: picture }]} selIndex={0} onClose={() => setPicture('')} />
      )}
    </>
  );
}

const styles = scaled({ list: { gap: 20, paddingTop: 20 } });
