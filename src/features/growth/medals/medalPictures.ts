/*
 * Finds the picture for a medal's id and flag: the map gives the name within the file, and
 * isEarned chooses between the plain file and the one ending in _off.
 */
import { getImage } from '@/ui/icons/getImage';

/** The pictures of the medals by id. */
const badgeMap = new Map([
  ['001', 'master'],
  ['002', 'collect'],
  ['003', 'creation'],
  ['004', 'newcollect'],
  ['005', 'hot'],
  ['006', 'rabbit'],
  ['007', 'dog'],
  ['008', 'horse'],
  ['009', 'snake'],
  ['010', 'dragon'],
  ['011', 'chicken'],
  ['012', 'monkey'],
  ['013', 'sheep'],
  ['014', 'pig'],
  ['015', 'mouse'],
  ['016', 'Tiger'],
  ['017', 'cow'],
] as const);

type MedalId = Parameters<typeof badgeMap.get>[0];

/** Only the number 1 says that a medal was earned. */
export const isEarned = (flag: unknown) => flag === 1;

export function getBadgeIcon(id: string, flag: unknown) {
  // The cast merely lets a plain string be looked up; an unknown id finds nothing and goes on to
  // the warning and the fallback.
  const name = badgeMap.get(id as MedalId);
  if (name) return getImage(isEarned(flag) ? `mine/icon_badge_${name}.png` : `mine/icon_badge_${name}_off.png`);
  console.warn(`No medal has the id ${id}`);
  return getImage('mine/icon_badge_master_off.png');
}
