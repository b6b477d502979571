import type { PropsWithChildren } from 'react';
import { Modal as PlatformModal, type ModalProps } from 'react-native';

import { PhoneFrame } from '@/platform/PhoneFrame';

/** A layer above the app, as wide as the app. Toasts stay beneath it: one that shows toasts holds a `ToastContainer`. */
export const Modal = ({ children, ...props }: PropsWithChildren<ModalProps>) => (
  <PlatformModal transparent animationType="fade" statusBarTranslucent {...props}>
    <PhoneFrame>{children}</PhoneFrame>
  </PlatformModal>
);
