import * as Clipboard from 'expo-clipboard';

import { VelToast } from '../overlays/Toast';

/** Puts a text on the clipboard, and says so once it is there: a browser may refuse. */
export const copyText = (text: string, message: string) =>
  Clipboard.setStringAsync(text).then(
    () => VelToast.success(message),
    error => console.warn('Nothing could be copied:', error),
  );
