import { createContext } from 'react';

/** Opens the sign-in. Set only where that helps: the session has ended, or a guest sees what only members have. */
export const SignInContext = createContext<(() => void) | undefined>(undefined);
