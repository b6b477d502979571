/*
 * Lists comments from the given source page by page and opens the screen where a pressed one was
 * written. The rows go from load through usePages into PageList, and one picture viewer below the
 * list serves them all. On a return, the list jumps to its top and loads again.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { FlatList } from 'react-native';

import { getFullImageUrl } from '@/services/pictureUrls';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { scaled } from '@/ui/sizing';

import type { MyCommentItem } from './formatData';
import { MyCommentItemCell } from './MyCommentItemCell';
import type { CommentSource } from './ownComments';

/** The user's comments of one kind, the latest first. */
export function CommentList({ load }: { load: CommentSource }) {
  const navigation = useNavigation();
  // Serves only to move the list from the return handler; it is null until the list is mounted.
  const list = useRef<FlatList<MyCommentItem>>(null);
  // Path of the picture on view, where empty means that the viewer is closed.
  const [picture, setPicture] = useState('');
  const pages = usePages(load);
  useOnReturn(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    void pages.refresh();
  });

  // Throttled so that a quick second press does not navigate again. A comment without a target
  // stays put.
  const open = useThrottle(({ target }: MyCommentItem) => {
    if (target) navigation.dispatch(CommonActions.navigate(target.route, target.params));
  });
  return (
    <>
      <PageList
        ref={list}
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
      <PictureViewer visible={!!picture} pictures={[getFullImageUrl(picture)]} onClose={() => setPicture('')} />
    </>
  );
}

const styles = scaled({ list: { gap: 20, paddingTop: 20 } });
