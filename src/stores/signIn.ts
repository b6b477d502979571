import { pause } from '@/lib/times';
import { load } from '@/services/storage';
import { Loading } from '@/ui/overlays/Loading';
import { VelToast } from '@/ui/overlays/Toast';
import { navigationRef } from '@/ui/screens/navigation';

import { UserStore } from './UserStore';

/** Milliseconds for which a tap waits for the session of an earlier start. */
const LONGEST_WAIT = 6000;

/**
 * Opens the sign-in for a guest. On a slow network the session of an earlier start may still be loading, so it waits
 * for that first. Returns whether somebody is signed in now.
 */
export async function openSignIn() {
  if (!UserStore.isLogin && (await load('accessToken'))) {
    const isKnown = await Loading.during(undefined, () => Promise.race([UserStore.restore(), pause(LONGEST_WAIT)]));
    if (!isKnown) {
      VelToast.toast('网络请求失败，请稍后重试');
      return false;
    }
  }
  if (!UserStore.isLogin && navigationRef.isReady()) navigationRef.navigate('Signin');
  return UserStore.isLogin;
}

/** Runs an action for people who are signed in; a guest is sent to sign in instead. */
export function whenSignedIn(action: () => void) {
  if (UserStore.isLogin) action();
  else void openSignIn().then(isSignedIn => isSignedIn && action());
}

/**
 * The first thing that a form for members looks at: a guest is sent to sign in, and what was typed stays.
 *
 *     check: () => signInFirst() ?? missing()
 */
export function signInFirst() {
  if (UserStore.isLogin) return undefined;
  void openSignIn();
  return {};
}
