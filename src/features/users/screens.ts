/*
 * Maps screen names to components that are imported through functions, not at start.
 */
import { later, ownScreen, type Screens } from '@/ui/screens/later';

/**
 * The check of FollowFans holds for a missing or empty targetUserId and for the owner's id; String
 * lets a numeric 42 match the owner "42".
 */
export const userScreens: Screens = {
  PersonalCenter: later(() => import('./center/PersonalCenter')),
  // Everybody's relations show on the same screen.
  FollowFans: ownScreen(
    () => import('./relations/FollowFansScreen'),
    ({ targetUserId = '' }, owner) => ['', owner].includes(String(targetUserId)),
  ),
  MineContentPage: ownScreen(() => import('./own/MineContentPage')),
  MyComment: ownScreen(() => import('./own/MyComment')),
};
