import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Lets the phone's back key do what the page's own back button does. */
export function useSystemBack(goBack?: () => void) {
  const navigation = useNavigation();
  useEffect(() => {
    if (!goBack) return;
    return navigation.addListener('beforeRemove', event => {
      if (event.data.action.type !== 'GO_BACK') return;
      event.preventDefault();
      goBack();
    });
  }, [navigation, goBack]);
}
