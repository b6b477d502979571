/*
 * Draws a medal as a square picture: the id picks a name, the name gives the path, and an id
 * without a name draws nothing.
 */
import { Image } from 'expo-image';

import { getImage } from '@/ui/icons/getImage';
import { calculateResponsiveWidth } from '@/ui/sizing';

/** The pictures of the medals "001" to "017". */
const MEDALS = [
  'master',
  'collect',
  'creation',
  'newcollect',
  'hot',
  'rabbit',
  'dog',
  'horse',
  'snake',
  'dragon',
  'chicken',
  'monkey',
  'sheep',
  'pig',
  'mouse',
  'Tiger',
  'cow',
] as const;

type Props = {
  medalId: string;
  /** In design units. */
  size?: number;
};

export function MedalIcon({ medalId, size = 44 }: Props) {
  // Ids count from one: "001" reads index 0, while "000" (-1) and "018" (17) fall outside the list
  // and give undefined.
  const name = /^\d{3}$/.test(medalId) ? MEDALS[Number(medalId) - 1] : undefined;
  if (!name) return null;
  const side = calculateResponsiveWidth(size);
  return <Image source={getImage(`mine/icon_badge_${name}.png`)} style={{ width: side, height: side }} />;
}
