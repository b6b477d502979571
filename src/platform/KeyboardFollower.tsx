import { type PropsWithChildren, useEffect } from 'react';
import { KeyboardProvider, useKeyboardController } from 'react-native-keyboard-controller';

import { onLayerClosed } from './layers';

/** Lets the components inside it follow the keyboard of the phone as it opens and closes. */
export const KeyboardFollower = ({ children }: PropsWithChildren) => (
  <KeyboardProvider>
    {children}
    <RestartAfterDialogs />
  </KeyboardProvider>
);

/**
 * A dialog or a sheet that opens stops everything beneath it from following the keyboard, and when it closes only one
 * component is started again. So all are started again here.
 */
function RestartAfterDialogs() {
  const { setEnabled } = useKeyboardController();
  useEffect(
    () =>
      onLayerClosed(() => {
        setEnabled(false);
        requestAnimationFrame(() => setEnabled(true));
      }),
    [setEnabled],
  );
  return null;
}
