/*
 * Two picture components over expo-image that resolve a path with `getFullImageUrl`; the first
 * also reports the loaded picture's width and height.
 */
import { Image } from 'expo-image';
import { getFullImageUrl } from '@/services/pictureUrls';
export const EncipheredImage = ({ path, style, contentFit, onLoad }: any) => (
  <Image source={getFullImageUrl(path)} style={style} contentFit={contentFit} onLoad={e => onLoad?.({ width: e.source.width, height: e.source.height })} />
);
export const VelAsyncImage = ({ imagePath, style }: any) => <Image source={getFullImageUrl(imagePath)} style={style} />;
