import { createContext } from 'react';

/** The way to the sign-in, where that helps: somebody's session has ended, or a guest sees what only members have. */
export const SignInContext = createContext<(() => void) | undefined>(undefined);
