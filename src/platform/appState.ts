import { AppState } from 'react-native';

/** Calls back each time the user comes back to the app. */
export const onReturnToApp = (action: () => void) =>
  AppState.addEventListener('change', state => {
    if (state === 'active') action();
  });
