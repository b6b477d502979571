import { UserStore } from '@/stores';
import { navigationRef } from '@/ui/screens/navigation';

/** Runs an action for people who are signed in; a guest is sent to sign in instead. */
export function whenSignedIn(action: () => void) {
  if (UserStore.isLogin) action();
  else if (navigationRef.isReady()) navigationRef.navigate('Signin');
}
