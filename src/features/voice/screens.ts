import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const voiceScreens: Partial<Record<RouteName, ComponentType>> = {
  VChatRoomMainView: later(() => import('./room/VChatRoomMainView')),
};
