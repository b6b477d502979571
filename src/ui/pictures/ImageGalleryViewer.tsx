import { useCallback, useEffect, useRef, useState } from 'react';

import { processImageData } from '@/services/pictureQueue';

import { SCREEN_WIDTH } from '../sizing';
import { PictureViewer } from './PictureViewer';

type Props = {
  /** Stored paths of enciphered pictures. */
  imagesArr: { uri: string }[];
  /** The place of the picture that is shown first. */
  selIndex: number;
  isShowViewer: boolean;
  onClose?: () => void;
};

const SIZE = { width: SCREEN_WIDTH, height: SCREEN_WIDTH };

/**
 * The pictures of a post or a comment over the whole screen. Each is asked for once, when it or its neighbour comes up.
 * Mount it for each opening again:
 *
 *     {gallery && <ImageGalleryViewer {...gallery} isShowViewer onClose={() => setGallery(undefined)} />}
 */
export function ImageGalleryViewer({ imagesArr, selIndex, isShowViewer, onClose }: Props) {
  const [images] = useState(imagesArr);
  const [pictures, setPictures] = useState(() => images.map(() => ''));
  const asked = useRef(new Set<number>());

  const preloadImages = useCallback(
    async (index: number) => {
      const places = [index, index - 1, index + 1].filter(place => images[place] && !asked.current.has(place));
      if (!places.length) return;
      for (const place of places) asked.current.add(place);
      const found = await processImageData(
        places.map(place => images[place]!),
        undefined,
        SIZE,
      );
      setPictures(known => known.map((uri, place) => found[places.indexOf(place)]?.uri ?? uri));
    },
    [images],
  );

  const isOpen = isShowViewer && images.length > 0;
  useEffect(() => {
    if (isOpen) void preloadImages(selIndex);
  }, [isOpen, selIndex, preloadImages]);

  return (
    <PictureViewer
      visible={isOpen}
      pictures={pictures}
      startIndex={selIndex}
      onShow={index => void preloadImages(index)}
      onClose={() => onClose?.()}
    />
  );
}
