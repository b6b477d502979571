import { useCallback, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { toTop } from '@/platform/toTop';

/** For a page that begins at its top again when other things are chosen. */
export function useToTop() {
  const page = useRef<ScrollView>(null);
  return { page, toTop: useCallback((animated?: boolean) => toTop(page.current, animated), []) };
}
