import { type PropsWithChildren, useEffect, useState } from 'react';
import { Modal as PlatformModal, type ModalProps } from 'react-native';

import { layerClosed } from '@/platform/layers';
import { PhoneFrame } from '@/platform/PhoneFrame';

import { ToastContainer } from '../overlays/Toast';

/** A layer above the app, as wide as the app. The app's own toasts lie beneath it, so it shows them too. */
export function Modal({
  visible = true,
  onRequestClose,
  onDismiss,
  children,
  ...props
}: PropsWithChildren<ModalProps>) {
  // In a browser the layer that opens last must also come last into the page, or it opens behind the others.
  const [isThere, setThere] = useState(visible);
  if (visible && !isThere) setThere(true);
  useEffect(() => (visible ? layerClosed : undefined), [visible]);
  if (!isThere) return null;

  return (
    <PlatformModal
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      visible={visible}
      // While it fades out, the back key is for the screen below.
      onRequestClose={visible ? onRequestClose : undefined}
      onDismiss={() => {
        setThere(false);
        onDismiss?.();
      }}
    >
      <PhoneFrame>
        {children}
        {visible && <ToastContainer />}
      </PhoneFrame>
    </PlatformModal>
  );
}
