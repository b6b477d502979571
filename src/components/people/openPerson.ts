import { StackActions } from '@react-navigation/native';

import { throttled } from '@/ui/hooks/useThrottle';
import { navigationRef } from '@/ui/screens/navigation';

/**
 * Opens somebody's public page, also from another one, but not twice for a double tap. Whoever has no id has no page.
 */
export const openPerson = throttled((targetUserId?: string | number) => {
  if (!targetUserId || !navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.push('PersonalCenter', { targetUserId: String(targetUserId) }));
});
