import { type PropsWithChildren, useEffect } from 'react';
import { KeyboardProvider, useKeyboardController } from 'react-native-keyboard-controller';

import { onLayerClosed } from './layers';

/** Tells what stands in it how the phone's keyboard moves. */
export const KeyboardFollower = ({ children }: PropsWithChildren) => (
  <KeyboardProvider>
    {children}
    <Waker />
  </KeyboardProvider>
);

/** A dialog or a sheet puts all followers beneath it to rest, and wakes only one of them when it closes. */
function Waker() {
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
