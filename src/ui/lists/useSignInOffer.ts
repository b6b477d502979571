import { useContext } from 'react';

import type { Failure } from '@/lib/records';

import { SignInContext } from '../screens/SignInContext';

/** Returns how to open the sign-in if that may help, which is after a refusal. After a lost answer it doesn't. */
export function useSignInOffer(failure?: Failure) {
  const signIn = useContext(SignInContext);
  return failure?.errCode ? signIn : undefined;
}
