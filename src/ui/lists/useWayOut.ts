import { useContext } from 'react';

import type { Failure } from '@/lib/records';

import { SignInContext } from '../screens/SignInContext';

/** The way to the sign-in, where a service has refused something that it gives after one. A lost request needs none. */
export function useWayOut(failure?: Failure) {
  const signIn = useContext(SignInContext);
  return failure?.errCode ? signIn : undefined;
}
