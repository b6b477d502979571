import { CommonActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { FlatList } from 'react-native';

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
  const list = useRef<FlatList<MyCommentItem>>(null);
  const [picture, setPicture] = useState('');
  const pages = usePages(load);
  useOnReturn(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    void pages.refresh();
  });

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
      {!!picture && (
        <ImageGalleryViewer isShowViewer imagesArr={[{ uri: picture }]} selIndex={0} onClose={() => setPicture('')} />
      )}
    </>
  );
}

const styles = scaled({ list: { gap: 20, paddingTop: 20 } });
