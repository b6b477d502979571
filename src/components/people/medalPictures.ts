import { getImage } from '@/ui/icons/getImage';

/** By id, from "001" to "017". */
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

/** The picture of a medal, which is pale until it is earned. */
export function medalPicture(id: string, isEarned = true) {
  const name = /^\d{3}$/.test(id) ? MEDALS[Number(id) - 1] : undefined;
  return name && getImage(isEarned ? `mine/icon_badge_${name}.png` : `mine/icon_badge_${name}_off.png`);
}
