import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const chatScreens: Partial<Record<RouteName, ComponentType>> = {
  ChatRoomMainView: later(() => import('./room/ChatRoomMainView')),
};
