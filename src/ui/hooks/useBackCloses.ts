import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { takeBackKey } from '@/platform/backKey';

import { useLatest } from './useLatest';

/** While a panel of the screen is open, the back key closes that panel and not the screen. */
export function useBackCloses(isOpen: boolean, close: () => void) {
  const current = useLatest(close);
  useFocusEffect(useCallback(() => (isOpen ? takeBackKey(() => current.current()) : undefined), [isOpen, current]));
}
