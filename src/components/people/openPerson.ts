import { StackActions } from '@react-navigation/native';

import { throttled } from '@/ui/hooks/useThrottle';
import { navigationRef } from '@/ui/screens/navigation';

/**
 * Opens a person's public page, but not twice for a double tap. Without an id it does nothing. The page first shows
 * what is `known` of the person.
 */
export const openPerson = throttled((targetUserId?: string | number, known: Known = {}) => {
  if (!targetUserId || !navigationRef.isReady()) return;
  const { nickname, avatar } = known;
  const params = { targetUserId: String(targetUserId), nickname, avatar };
  navigationRef.dispatch(StackActions.push('PersonalCenter', params));
});

type Known = { nickname?: string; avatar?: string };
