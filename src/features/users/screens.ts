import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const userScreens: Partial<Record<RouteName, ComponentType>> = {
  PersonalCenter: later(() => import('./center/PersonalCenter')),
  FollowFans: later(() => import('./relations/FollowFansScreen')),
  MineContentPage: later(() => import('./own/MineContentPage')),
  MyComment: later(() => import('./own/MyComment')),
};
