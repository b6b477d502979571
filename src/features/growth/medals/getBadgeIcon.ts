import { medalPicture } from '@/components/people/medalPictures';
import { getImage } from '@/ui/icons/getImage';

/** Only the number 1 says that a medal was earned. */
export const isEarned = (flag: unknown) => flag === 1;

/** A medal that the app doesn't know yet looks like one that still waits. */
export function getBadgeIcon(id: string, flag: unknown) {
  const picture = medalPicture(id, isEarned(flag));
  if (!picture) console.warn(`No medal has the id ${id}`);
  return picture ?? getImage('mine/icon_badge_master_off.png');
}
