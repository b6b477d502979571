import { useFocusEffect } from '@react-navigation/native';
import { startTransition, useCallback, useState } from 'react';

import { afterTransitions } from '@/ui/screens/navigation';

/** Becomes true, for good, once the screen has been seen. What may come later waits for it: the screen is there sooner. */
export function useSeen() {
  const [seen, setSeen] = useState(false);
  useFocusEffect(useCallback(() => afterTransitions(() => startTransition(() => setSeen(true))), []));
  return seen;
}
