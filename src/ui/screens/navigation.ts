import { createNavigationContainerRef, type NavigationState, StackActions } from '@react-navigation/native';

import type { RootStackParamList, RouteName } from '@/lib/routes';

/** The navigation of the whole app, for code that is no screen. */
export const navigationRef = createNavigationContainerRef<RootStackParamList>();

/** Goes back to an open screen, or opens it. */
export function returnTo(name: RouteName, params?: object) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popTo(name, params));
}

export function goHome() {
  returnTo('MainTab', { screen: 'Home' });
}

/** The key of the screen or tab that is on top. */
export const findTopScreen = () => navigationRef.getCurrentRoute()?.key;

/** Does what the phone's back key does. Returns whether there was a screen to go back to. */
export function stepBack() {
  const canStep = navigationRef.isReady() && navigationRef.canGoBack();
  if (canStep) navigationRef.goBack();
  return canStep;
}

/**
 * Closes just the screen of this route, however often it is asked to and whatever lies above: a second tap on "back"
 * must not close the screen below too.
 */
export function closeScreen(route: { key: string }) {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const screen = state?.routes.find(candidate => holds(candidate, route.key));
  if (screen) navigationRef.dispatch({ ...StackActions.pop(), source: screen.key, target: state?.key });
}

/** Closes all screens above the latest one of this name. Returns whether there is one. */
export function uncover(name: RouteName) {
  const { routes = [], key: target } = navigationRef.getRootState() ?? {};
  const place = routes.map(route => route.name).lastIndexOf(name);
  const above = routes.length - 1 - place;
  if (place >= 0 && above) navigationRef.dispatch({ ...StackActions.pop(above), target });
  return place >= 0;
}

/** Closes the screen of this route with all that lies above it. */
export function closeFrom(route: { key: string }) {
  const { routes = [], key: target } = navigationRef.getRootState() ?? {};
  const place = routes.findIndex(({ key }) => key === route.key);
  if (place > 0) navigationRef.dispatch({ ...StackActions.pop(routes.length - place), target });
}

/** Puts another screen in the place of this route's, whatever lies above. */
export function replaceScreen<N extends RouteName>(route: { key: string }, name: N, params: RootStackParamList[N]) {
  const target = navigationRef.isReady() ? navigationRef.getRootState()?.key : undefined;
  if (target) navigationRef.dispatch({ ...StackActions.replace(name, params), source: route.key, target });
}

function holds(candidate: { key: string; state?: unknown }, key: string): boolean {
  const inner = candidate.state as NavigationState | undefined;
  return candidate.key === key || !!inner?.routes?.some(route => holds(route, key));
}

/** A movement that is cut short may never tell its end: nothing waits for it longer than this. */
const LONGEST_MOVEMENT = 1000;

let movement: ReturnType<typeof setTimeout> | undefined;
let waiting: (() => void)[] = [];

/** Runs an action once the screens have stopped moving. */
export function afterTransitions(action: () => void) {
  if (movement) waiting.push(action);
  else requestAnimationFrame(action);
}

/** The root stack tells here when its screens move. */
export const transitionListeners = {
  transitionStart: () => {
    clearTimeout(movement);
    movement = setTimeout(settle, LONGEST_MOVEMENT);
  },
  transitionEnd: settle,
};

function settle() {
  clearTimeout(movement);
  movement = undefined;
  const actions = waiting;
  waiting = [];
  for (const action of actions) action();
}
