/*
 * Picks the pictures out of a post's attachments and shows the first one, with a viewer for all of
 * them and a way to save them to the album. The header and the download action use the same
 * selection, so what is saved from the bottom bar is the picture seen at the top.
 */
import noPicture from '@assets/ad_image/Default_Bg.png';
import nothing from '@assets/mine/starEmpty.png';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { getFullImageUrl } from '@/services/pictureUrls';
import { Touchable } from '@/ui/buttons/Touchable';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { downloadImageToAlbum } from '@/ui/sharing/saveToAlbum';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Keeps the order of the attachments. With one of type 'v', one with an empty url and one with url
 * 'a.png', the result is ['a.png']. A post without the attachments field gives an empty list.
 */
const picturesOf = ({ attachments = [] }: ForumPostRecord) =>
  attachments.filter(({ fileType, url }) => fileType !== 'v' && !isEmptyStr(url)).map(({ url }) => url);

/** Saves the picture with which a post begins; there may be none. */
export function downloadDiagram(post: ForumPostRecord) {
  // Undefined when the list is empty, and then nothing is downloaded.
  const [picture] = picturesOf(post);
  if (picture) void downloadImageToAlbum(getFullImageUrl(picture));
}

/** The picture with which a post of Discover begins, as wide as the page. */
export function PostDiagramHeader({ detail }: { detail: ForumPostRecord }) {
  // The state must stay above the early return below, because hooks have to run in the same order
  // whether or not there are pictures.
  const [isOpen, setOpen] = useState(false);
  const pictures = picturesOf(detail);
  if (!pictures.length) {
    return (
      <View style={[styles.frame, styles.empty]}>
        <Image source={nothing} style={styles.nothing} />
        <Text style={styles.text}>暂无图纸</Text>
      </View>
    );
  }
  // The shape is height by width: 330 / 710 is about 0.46, and the frame without a picture is 330
  // high as well. The viewer receives full addresses, so onSave passes its address on without
  // completing it again, unlike downloadDiagram.
  return (
    <View style={styles.frame}>
      <Touchable exact role="button" aria-label="查看图片" onPress={() => setOpen(true)}>
        <ShapedImage path={pictures[0]} defaultImage={noPicture} usualShape={330 / 710} />
      </Touchable>
      <PictureViewer
        visible={isOpen}
        pictures={pictures.map(getFullImageUrl)}
        onClose={() => setOpen(false)}
        onSave={address => void downloadImageToAlbum(address)}
      />
    </View>
  );
}

/**
 * Only the upper corners are round, and overflow cuts the picture to them. The body card follows
 * with square upper corners and no vertical margin, so the two look like one card.
 */
const styles = scaled({
  frame: {
    marginTop: 20,
    marginHorizontal: 20,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.white,
  },
  empty: {
    height: 330,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  nothing: { width: pt(96), height: pt(96) },
  text: { fontSize: pt(14), lineHeight: pt(20), color: '#BBBBBB' },
});
