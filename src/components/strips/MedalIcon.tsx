/*
 * Draws a medal's picture as a square scaled from design units, or nothing when medalPicture finds
 * none for the id.
 */
import { Image } from 'expo-image';

import { calculateResponsiveWidth } from '@/ui/sizing';

import { medalPicture } from '../people/medalPictures';

type Props = {
  medalId: string;
  /** In design units. */
  size?: number;
};

export function MedalIcon({ medalId, size = 44 }: Props) {
  const picture = medalPicture(medalId);
  if (!picture) return null;
  const side = calculateResponsiveWidth(size);
  return <Image source={picture} style={{ width: side, height: side }} />;
}
