import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const guessingScreens: Partial<Record<RouteName, ComponentType>> = {
  VotingRecords: later(() => import('./VotingRecords')),
};
