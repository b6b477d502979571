import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLatest } from '@/ui/hooks/useLatest';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { Spinner } from '@/ui/Spinner';

/** By path. */
export type Heights = ReadonlyMap<string, number>;

type Props = {
  images: string[];
  /** In points. */
  width: number;
  usualHeight: number;
  onMeasured: (heights: Heights) => void;
};

/** How long the post waits for the slowest of its pictures. */
const LONGEST_WAIT = 5000;

/**
 * Loads pictures invisibly to measure their heights at a given width. One that fails or is slow gets the usual height.
 */
export function PictureMeasure({ images, width, usualHeight, onMeasured }: Props) {
  const heights = useRef(new Map<string, number>());
  const learn = (path: string, height: number) => {
    heights.current.set(path, height || usualHeight);
    if (images.every(image => heights.current.has(image))) onMeasured(heights.current);
  };
  const giveUp = useLatest(() => images.forEach(path => heights.current.has(path) || learn(path, usualHeight)));
  useEffect(() => {
    const timer = setTimeout(() => giveUp.current(), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [giveUp]);
  return (
    <View style={[styles.place, { width, height: usualHeight }]}>
      {images.map((path, index) => (
        <VelAsyncImage
          key={index}
          imagePath={path}
          style={styles.unseen}
          onLoad={size => learn(path, size.width && (width * size.height) / size.width)}
          onError={error => {
            console.warn('A picture has no size:', path, error);
            learn(path, usualHeight);
          }}
        />
      ))}
      <Spinner size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'center' },
  unseen: { position: 'absolute', inset: 0, opacity: 0 },
});
