import { NavigationContext } from '@react-navigation/native';
import { Image, type ImageProps } from 'expo-image';
import { useContext, useEffect, useState } from 'react';

import { keepTrying } from '@/services/keepTrying';
import { getFullImageUrl } from '@/services/pictureUrls';

import { trackImageUsage } from './ImageCacheTracker';

type Props = Pick<
  ImageProps,
  'style' | 'contentFit' | 'placeholderContentFit' | 'contentPosition' | 'blurRadius' | 'alt'
> & {
  /** The path under which the picture is stored. */
  imagePath?: string | null;
  /** Shown without a path, until the picture is there, and when it can't be loaded. */
  defaultImage?: ImageProps['placeholder'];
  /** Gets the picture's own size. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: (error: Error) => void;
  /** "immutable" asks for a picture once and keeps it, "web" asks each time, "cacheOnly" never asks. */
  cacheControl?: 'immutable' | 'web' | 'cacheOnly';
  /** The same as "web". */
  disableCache?: boolean;
  /** Another value loads the picture again. */
  reloadKey?: string | number;
  /** The view's key, where there is no `reloadKey`. */
  index?: string | number;
};

/** A picture from the plain picture host. After a failure it is requested until it loads. */
export function VelAsyncImage({
  imagePath,
  defaultImage,
  contentFit = 'cover',
  placeholderContentFit = contentFit,
  onLoad,
  onError,
  cacheControl = 'immutable',
  disableCache = false,
  reloadKey,
  index,
  ...view
}: Props) {
  const address = getFullImageUrl(imagePath);
  const asksNobody = cacheControl === 'cacheOnly' && !disableCache;
  const file = useKeptFile(asksNobody ? address : '');
  const [attempt, lose] = useAttempts(asksNobody ? '' : address);

  useEffect(() => trackImageUsage(address), [address]);

  return (
    <Image
      {...view}
      // In the browser `alt` names only the picture that stands in.
      accessibilityLabel={view.alt}
      key={`${reloadKey ?? index} ${attempt}`}
      source={(asksNobody ? file : address) || null}
      placeholder={defaultImage}
      contentFit={contentFit}
      placeholderContentFit={placeholderContentFit}
      cachePolicy={disableCache || cacheControl === 'web' ? 'none' : 'memory-disk'}
      recyclingKey={address}
      onLoad={({ source }) => {
        trackImageUsage(address);
        onLoad?.(source);
      }}
      onError={() => {
        lose();
        onError?.(new Error('Failed to load image'));
      }}
    />
  );
}

/** Returns how often a picture was loaded again after a failure, and a function that reports a failure. */
function useAttempts(address: string) {
  const screen = useContext(NavigationContext);
  const [attempt, setAttempt] = useState(0);
  const [lost, setLost] = useState('');
  useEffect(() => {
    if (!address || lost !== address) return;
    return keepTrying(
      async () => {
        const isHere = await Image.prefetch(address);
        if (isHere) {
          setLost('');
          setAttempt(count => count + 1);
        }
        return isHere;
      },
      { screen },
    );
  }, [address, lost, screen]);
  return [attempt, () => setLost(address)] as const;
}

/** The file of a picture that was loaded earlier. Browsers keep theirs to themselves, and refuse. */
function useKeptFile(address: string) {
  const [file, setFile] = useState('');
  useEffect(() => {
    if (!address) return;
    let wanted = true;
    Image.getCachePathAsync(address).then(
      path => wanted && path && setFile(`file://${path}`),
      () => {},
    );
    return () => {
      wanted = false;
      setFile('');
    };
  }, [address]);
  return file;
}
