import { useRoute } from '@react-navigation/native';

import { afterTransitions, closeScreen } from './navigation';

/** The way back from a screen: it closes just that one, however often it is taken. */
export function useGoBack() {
  const route = useRoute();
  return () => afterTransitions(() => closeScreen(route));
}
