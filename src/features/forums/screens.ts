import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const forumScreens: Partial<Record<RouteName, ComponentType>> = {
  BBSUserPublicDetail: later(() => import('./posts/BBSUserPublicDetail')),
};
