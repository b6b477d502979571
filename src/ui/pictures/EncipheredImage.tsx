import noPicture from '@assets/common/icon_Nopicture_3.png';
import { NavigationContext } from '@react-navigation/native';
import type { ImageProps } from 'expo-image';
import { memo, useContext, useEffect, useState } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';

import { DataPicture } from '@/platform/DataPicture';
import { keptPicture } from '@/services/encipheredPictures';
import { keepTrying } from '@/services/keepTrying';
import { fetchImageWithLimit } from '@/services/pictureQueue';

import { trackImageUsage } from './ImageCacheTracker';
import { useShape } from './useShape';

type Props = Pick<ImageProps, 'style' | 'contentFit' | 'alt'> & {
  /** The path under which the picture is stored. */
  path?: string | null;
  /** How wide it is shown, in points, where the style does not say it. */
  width?: number;
  /** Takes the picture's own height, or the usual one until that is known. */
  ownShape?: boolean;
  /** Shown until the picture is there, and when it can't be loaded. */
  defaultImage?: number;
};

/** The finest resolution that lists ask for: more would only take longer. */
const DENSITY = Math.min(PixelRatio.get(), 2);
const COLUMN_WIDTH = 187;

/** Loads and shows a picture that is stored encrypted. It is made for long lists. */
export const EncipheredImage = memo(function EncipheredImage(props: Props) {
  const { path: storedPath, width, ownShape, defaultImage = noPicture, contentFit = 'cover', style, ...view } = props;
  const path = storedPath ?? '';
  const shownWidth = width ?? widthIn(style);
  const picture = usePicture(path, shownWidth);
  // Rarer formats tell their size only when they are drawn.
  const [shape, learnShape, expected] = useShape(path, 1, picture?.shape);

  useEffect(() => trackImageUsage(picture ? path : ''), [picture, path]);

  return (
    <DataPicture
      {...view}
      picture={picture?.address ?? ''}
      defaultImage={defaultImage}
      style={ownShape ? [{ height: Math.round(shownWidth * (shape ?? expected)) }, style] : style}
      contentFit={picture || !ownShape ? contentFit : 'cover'}
      recyclingKey={path}
      onLoad={ownShape && !picture?.shape ? learnShape : undefined}
    />
  );
});

function widthIn(style: Props['style']) {
  const width = StyleSheet.flatten(style)?.width;
  return typeof width === 'number' ? width : COLUMN_WIDTH;
}

/** The picture once it is there, for a width in points. One that is kept is there at once. */
export function usePicture(path: string, shownWidth: number) {
  const width = Math.ceil(shownWidth * DENSITY);
  const screen = useContext(NavigationContext);
  const find = () => ({ path, picture: keptPicture({ path, encrypt: true, width }) });
  const [state, setState] = useState(find);
  let shown = state;
  if (state.path !== path) setState((shown = find()));

  const missing = !!path && !shown.picture;
  useEffect(() => {
    if (!missing) return;
    const controller = new AbortController();
    const ask = async () => {
      await fetchImageWithLimit(path, controller, { width, whileKept: true }).catch(() => {});
      const picture = keptPicture({ path, encrypt: true, width });
      if (picture && !controller.signal.aborted) setState({ path, picture });
      return !!picture;
    };
    const stop = keepTrying(ask, { screen });
    return () => {
      // A reason of our own is cheaper: for each abort without one the browser builds an error with its whole stack.
      controller.abort('gone');
      stop();
    };
  }, [path, width, missing, screen]);

  return shown.picture;
}
