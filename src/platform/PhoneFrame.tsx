import type { PropsWithChildren } from 'react';

/** On a phone the app fills the window. */
export const PhoneFrame = ({ children }: PropsWithChildren) => children;
