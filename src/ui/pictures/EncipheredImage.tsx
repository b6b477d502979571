import noPicture from '@assets/common/icon_Nopicture_3.png';
import type { ImageProps } from 'expo-image';
import { memo, useEffect, useReducer, useState } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';

import { pictureShape } from '@/lib/pictureShape';
import { DataPicture } from '@/platform/DataPicture';
import { keptPicture } from '@/services/encipheredPictures';
import { fetchImageWithLimit } from '@/services/pictureQueue';

import { trackImageUsage } from './ImageCacheTracker';

type Props = Pick<ImageProps, 'style' | 'contentFit' | 'alt'> & {
  /** The path under which the picture is stored. */
  path?: string | null;
  /** How wide it is shown, in points, where the style does not say it. */
  width?: number;
  /** As high as the picture is at its width; square until that is known. */
  ownShape?: boolean;
  /** Shown until the picture is there, and when it can't be had. */
  defaultImage?: number;
};

/** Finer than this, nobody sees a difference in a list, but everybody waits for it. */
const DENSITY = Math.min(PixelRatio.get(), 2);
const COLUMN_WIDTH = 187;
/** Milliseconds until a picture that could not be had is asked for again; each further pause is twice as long. */
const FIRST_PAUSE = 10_000;

/** A picture that its host keeps enciphered. It asks for itself, and is at home in long lists. */
export const EncipheredImage = memo(function EncipheredImage(props: Props) {
  const { path: storedPath, width, ownShape, defaultImage = noPicture, contentFit = 'cover', style, ...view } = props;
  const path = storedPath ?? '';
  const shownWidth = width ?? widthIn(style);
  const picture = usePicture(path, Math.ceil(shownWidth * DENSITY));
  const [shape, learnShape] = useShape(path, ownShape ? picture : '');

  useEffect(() => trackImageUsage(picture && path), [picture, path]);

  return (
    <DataPicture
      {...view}
      picture={picture}
      defaultImage={defaultImage}
      style={ownShape ? [{ height: Math.round(shownWidth * (shape ?? 1)) }, style] : style}
      contentFit={contentFit}
      recyclingKey={path}
      onLoad={ownShape && !shape ? learnShape : undefined}
    />
  );
});

function widthIn(style: Props['style']) {
  const width = StyleSheet.flatten(style)?.width;
  return typeof width === 'number' ? width : COLUMN_WIDTH;
}

/** Heights by width of the pictures seen so far: one that comes back takes its room at once. */
const shapes = new Map<string, number>();

function useShape(path: string, picture: string) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const shape = shapes.get(path) ?? (picture ? pictureShape(picture) : undefined);
  if (shape) shapes.set(path, shape);

  // Rarer formats tell their size only when they are drawn.
  const learn = (size: { width: number; height: number }) => {
    shapes.set(path, size.height / size.width);
    redraw();
  };
  return [shape, learn] as const;
}

/** The picture as a source, empty until it is there. One that is kept is there at once. */
function usePicture(path: string, width: number) {
  const begin = () => ({ path, picture: keptPicture({ path, encrypt: true, width }) ?? '' });
  const [state, setState] = useState(begin);
  let shown = state;
  if (state.path !== path) setState((shown = begin()));

  const missing = !!path && !shown.picture;
  useEffect(() => {
    if (!missing) return;
    const controller = new AbortController();
    let retry: ReturnType<typeof setTimeout>;

    const ask = async (pause: number) => {
      const picture = await fetchImageWithLimit(path, controller, { width }).catch(() => '');
      if (controller.signal.aborted) return;
      if (!picture) retry = setTimeout(ask, pause, 2 * pause);
      else setState({ path, picture });
    };
    void ask(FIRST_PAUSE);

    return () => {
      controller.abort();
      clearTimeout(retry);
    };
  }, [path, width, missing]);

  return shown.picture;
}
