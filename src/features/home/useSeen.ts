import { useFocusEffect } from '@react-navigation/native';
import { startTransition, useCallback, useState } from 'react';

import { afterTransitions } from '@/ui/screens/navigation';

/**
 * Turns true once the screen has first shown, and stays so. Less urgent parts wait for it, so that the screen opens
 * faster.
 */
export function useSeen() {
  const [seen, setSeen] = useState(false);
  useFocusEffect(useCallback(() => afterTransitions(() => startTransition(() => setSeen(true))), []));
  return seen;
}
