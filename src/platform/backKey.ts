import { BackHandler } from 'react-native';

/** Whether the back key works in web pages too: then a page needs no button of the app's to be left. */
export const leavesPages = true;

/** The stack navigator handles the phone's back key itself. */
export function useBackKey(_goBack: () => boolean) {}

/**
 * Lets the back key close something that lies on a screen, such as a panel, before the screen itself. Call what it
 * returns when that has closed.
 */
export function takeBackKey(close: () => void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    close();
    return true;
  });
  return () => subscription.remove();
}
