import { useState } from 'react';

/** A choice that the user can change. Whenever `given` changes, the choice takes that value. */
export function useChoice<T>(given: T | null | undefined, initial: T) {
  const [choice, setChoice] = useState(given ?? initial);
  const [followed, setFollowed] = useState(given);
  if (given !== followed) {
    setFollowed(given);
    if (given) setChoice(given);
  }
  return [choice, setChoice] as const;
}
