import { navigationRef } from '@/ui/screens/navigation';

import { UserStore } from './UserStore';

export function openSignIn() {
  if (navigationRef.isReady()) navigationRef.navigate('Signin');
}

/** Runs an action for people who are signed in; a guest is sent to sign in instead. */
export function whenSignedIn(action: () => void) {
  if (UserStore.isLogin) action();
  else openSignIn();
}

/**
 * The first thing that a form for members looks at: a guest is sent to sign in, and what was typed stays.
 *
 *     check: () => signInFirst() ?? missing()
 */
export function signInFirst() {
  if (UserStore.isLogin) return undefined;
  openSignIn();
  return {};
}
