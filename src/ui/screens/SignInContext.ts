import { createContext } from 'react';

/**
 * Opens the sign-in. Set only where that helps: after an expired session, or where a guest sees what only members have.
 */
export const SignInContext = createContext<(() => void) | undefined>(undefined);
