import { StackActions } from '@react-navigation/native';

import { navigationRef } from '@/ui/screens/navigation';

/** Opens somebody's public page, also from another one. Whoever has no id has no page. */
export function openPerson(targetUserId?: string | number) {
  if (!targetUserId || !navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.push('PersonalCenter', { targetUserId: String(targetUserId) }));
}
