/*
 * Draws a picture tile of a given size with an optional label on it; it handles no taps itself.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** A picture among the newspapers, with its height in points. */
export type PictureTile = { itemType: 'imageBtn'; url: string; height: number; showBtn?: boolean };

type Props = { imageUrl: string; width: number; height: number; showBtn?: boolean };

/**
 * The size comes from the caller as it is, outside `scaled`. `fill` stretches the picture to it,
 * so another ratio distorts it.
 */
export const ImageBtn = ({ imageUrl, width, height, showBtn }: Props) => (
  <View style={[styles.tile, { width, height }]}>
    <Image source={imageUrl} style={styles.picture} contentFit="fill" />
    {showBtn && (
      <View style={styles.button}>
        <Text style={styles.text}>測試</Text>
      </View>
    )}
  </View>
);

/**
 * The margin adds to the given size. `picture` is taken out of the layout, and the label, drawn
 * after it, lies on top.
 */
const styles = scaled({
  tile: { margin: 7, borderRadius: 8, overflow: 'hidden', justifyContent: 'center', backgroundColor: '#E0E0E0' },
  picture: { position: 'absolute', inset: 0 },
  button: {
    alignSelf: 'flex-end',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: colors.textFaint,
  },
  text: { fontSize: 24, color: colors.white },
});
