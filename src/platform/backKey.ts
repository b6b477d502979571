import { BackHandler } from 'react-native';

/** Whether the back key works in web pages too: then a page needs no button of the app's to be left. */
export const leavesPages = true;

/** The stack hears the phone's back key by itself. */
export function useBackKey(_goBack: () => boolean) {}

/** Takes the back key for something that closes before its screen does. Gives the way to leave it alone again. */
export function takeBackKey(close: () => void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    close();
    return true;
  });
  return () => subscription.remove();
}
