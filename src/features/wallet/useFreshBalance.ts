import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { loadBalance } from '@/stores';

/** Keeps the balance fresh: it may have changed on another screen. */
export const useFreshBalance = () => useFocusEffect(useCallback(() => void loadBalance(), []));
