import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext } from 'react';
import { View } from 'react-native';

import { VelUseInsets } from '../sizing';

/** Empty room at the end of what scrolls: its last line can be drawn out from under the system's buttons. */
export function SystemBarRoom() {
  const { bottom } = VelUseInsets();
  const isOverTabs = useContext(BottomTabBarHeightContext) !== undefined;
  return bottom && !isOverTabs ? <View style={{ height: bottom }} /> : null;
}
