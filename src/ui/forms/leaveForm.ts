import { CommonActions } from '@react-navigation/native';

import type { RouteName } from '@/lib/routes';

import { afterTransitions, navigationRef } from '../screens/navigation';

type Options = {
  /** What comes next, in place of what the form was opened from. */
  next?: RouteName;
  /** Forms that led to this one and have done their work too: "back" must not lead into them. */
  earlier?: readonly RouteName[];
};

/**
 * Closes a form that has done its work, once the screens have stopped moving. What it was opened from shows again, or the
 * tabs when there is nothing.
 */
export async function leaveForm(form: { key: string }, { next, earlier = [] }: Options = {}) {
  await new Promise<void>(afterTransitions);
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  // The user has already left the form.
  if (!state?.routes.some(({ key }) => key === form.key)) return;
  const isOver = new Set<string>(next ? [next, ...earlier] : earlier);
  const below = state.routes.filter(({ key, name }) => key !== form.key && !isOver.has(name));
  const opened = next ?? (below.length ? undefined : 'MainTab');
  const routes: { name: string }[] = opened ? [...below, { name: opened }] : below;
  navigationRef.dispatch({
    ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }),
    target: state.key,
  });
}
