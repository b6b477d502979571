/*
 * Shows the given pictures in a row that scrolls sideways and hands each addition or removal to
 * the caller as a whole new list. It keeps no copy, so a change shows only once the caller passes
 * the new list back in. Picking goes through PhotoHandler, which turns a failure into a message;
 * nothing is uploaded here.
 */
import { Image } from 'expo-image';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import type { PickedPhoto } from '@/lib/records';
import { confirmed } from '@/platform/confirmed';
import { getFullImageUrl } from '@/services/pictureUrls';
import { Touchable } from '@/ui/buttons/Touchable';
import { useBusy } from '@/ui/hooks/useBusy';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { PhotoHandler } from './PhotoHandler';

type Props = {
  /**
   * Freshly picked pictures show from their uri; those without one show from imgPath.
   */
  photos: PickedPhoto[];
  onChange: (photos: PickedPhoto[]) => void;
  /** How many can be added. */
  most?: number;
  /** Asks before it removes a picture. */
  asksFirst?: boolean;
};

/** The pictures of what is being written, side by side, with a place for the next one. */
export function PictureStrip({ photos, onChange, most = 1, asksFirst = false }: Props) {
  const strip = useRef<ScrollView>(null);
  const [isChoosing, run] = useBusy();

  // Nothing comes back when the choice is cancelled or fails, and then the list stays as it is.
  const add = async () => {
    const photo = await PhotoHandler.openImagePicker();
    if (photo) onChange([...photos, photo]);
  };
  // Removes by place and not by value, so that of two equal pictures only the tapped one goes.
  const remove = async (index: number) => {
    if (asksFirst && !(await confirmed('删除图片', '您确定要删除此图片？'))) return;
    onChange(photos.filter((_, place) => place !== index));
  };

  // The content's width changes with each picture, and scrolling to the end then keeps the newest
  // one and the add button in view. The index in the key keeps two equal pictures apart. With
  // `most` at 3, the add button shows beside two pictures and is gone at three.
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.row}
      onContentSizeChange={() => strip.current?.scrollToEnd()}
    >
      {photos.map(({ uri, imgPath }, index) => (
        <View key={`${index} ${uri || imgPath}`} style={styles.tile}>
          <Image
            source={uri || getFullImageUrl(imgPath)}
            style={styles.picture}
            contentFit="cover"
            accessibilityLabel={`图片${index + 1}`}
          />
          <Touchable exact style={styles.remove} role="button" aria-label="删除图片" onPress={() => void remove(index)}>
            <CloseIcon size={calculateResponsiveWidth(28)} color={colors.white} />
          </Touchable>
        </View>
      ))}
      {photos.length < most && (
        <Touchable
          style={[styles.tile, styles.add]}
          role="button"
          aria-label="添加图片"
          busy={isChoosing}
          onPress={() => void run(add)}
        >
          <Svg width="36%" height="36%" viewBox="0 0 24 24">
            <Path d="M12 3v18M3 12h18" stroke={colors.placeholder} strokeWidth={2} strokeLinecap="round" />
          </Svg>
        </Touchable>
      )}
    </ScrollView>
  );
}

/**
 * A ScrollView grows to fill its parent by default; flexGrow 0 holds the strip to its height. The
 * tile's hidden overflow also rounds the outer corner of the remove button.
 */
const styles = scaled({
  strip: { height: 160, flexGrow: 0 },
  row: { alignItems: 'center', gap: 20, paddingHorizontal: 30 },
  tile: { width: 140, height: 140, borderRadius: 10, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 10,
    backgroundColor: colors.shade,
  },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.field },
});
