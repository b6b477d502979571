import { CommonActions } from '@react-navigation/native';

import type { RouteName } from '@/lib/routes';
import { afterTransitions, navigationRef } from '@/ui/screens/navigation';

/** The forms that lead to each other until somebody is signed in. */
const SIGN_IN_FORMS = new Set<string>([
  'Signin',
  'SigninOld',
  'PasswordLogin',
  'Register',
  'PhoneVerification',
  'ResetPassword',
] satisfies RouteName[]);

/**
 * Closes a form that has done its work, once the screens have stopped moving. The sign-in forms beneath it have done
 * theirs too: "back" must not lead into them. What they were opened from shows again, the tabs when there is nothing, or
 * the screen that comes next.
 */
export function leaveForm(form: { key: string }, next?: RouteName) {
  afterTransitions(() => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    // Whoever has left the form meanwhile stays where they are.
    if (!state?.routes.some(({ key }) => key === form.key)) return;
    const below = state.routes.filter(({ key, name }) => key !== form.key && name !== next && !SIGN_IN_FORMS.has(name));
    const opened = next ?? (below.length ? undefined : 'MainTab');
    const routes: { name: string }[] = opened ? [...below, { name: opened }] : below;
    navigationRef.dispatch({
      ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }),
      target: state.key,
    });
  });
}
