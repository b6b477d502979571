/*
 * Draws one post of the gallery as a card that can be pressed: picture, title, category and likes.
 * The texts come straight from the row, while the like count is read through MarkStore, which the
 * card observes. A post without a picture gets a placeholder of fixed height, and one without a
 * title simply has no title line.
 */
import noPicture from '@assets/common/icon_Nopicture_3.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { likeText } from '@/components/newspapers/galleryFields';
import { TagIcon } from '@/components/newspapers/tagIcons';
import { colors } from '@/lib/colors';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { GalleryRow } from './galleryRows';

type Props = { data: GalleryRow; onItemClick: (row: GalleryRow) => void };

/** A post of the gallery: its first picture, what it is called and how many like it. */
export const BeautyGalleryCard = observer(function BeautyGalleryCard({ data, onItemClick }: Props) {
  const { imgPath, nickname, categoryName } = data;
  // An empty title falls back to the nickname as well, not just a missing one. If both are empty,
  // the label for screen readers is the category.
  const title = data.title || nickname;
  // Taken from what applyTo returns and not from data, so the card shows the count as the store
  // has it. The 0 covers only an undefined count.
  const { likeCount = 0 } = MarkStore.applyTo(data);
  return (
    <Touchable
      exact
      style={styles.card}
      throttle={1000}
      role="button"
      aria-label={title || categoryName}
      onPress={() => onItemClick(data)}
    >
      {imgPath ? (
        <ShapedImage path={imgPath} isPhoto />
      ) : (
        <Image source={noPicture} style={styles.noPicture} contentFit="contain" />
      )}
      {!!title && (
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
      )}
      <View style={styles.foot}>
        <Text style={styles.category} numberOfLines={1}>
          {categoryName}
        </Text>
        <TagIcon name="heart" size={30} />
        <Text style={styles.likes}>{likeText(likeCount)}</Text>
      </View>
    </Touchable>
  );
});

/**
 * A margin of 7 on each side leaves 14 between neighbouring cards. The hidden overflow cuts the
 * picture to the card's round corners.
 */
const styles = scaled({
  card: { margin: 7, overflow: 'hidden', borderRadius: 12, backgroundColor: colors.white },
  noPicture: { width: '100%', height: 346, backgroundColor: colors.page },
  title: { marginTop: 14, marginHorizontal: 16, fontSize: 30, lineHeight: 42, fontWeight: '700', color: colors.text },
  foot: { marginVertical: 14, marginHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  category: { flex: 1, fontSize: 24, lineHeight: 34, color: colors.textFaint },
  likes: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
});
