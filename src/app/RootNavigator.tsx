/*
 * Builds the app's single native stack from two fixed routes and a table of screens whose keys
 * serve as route names. Each screen from the table is wrapped in PersonalScreen, which gets the
 * screen and the route's parameters to decide whether it must be covered or started again.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import type { RootStackParamList, RouteName } from '@/lib/routes';
import { useBackKey } from '@/platform/backKey';
import { useQuickTaps } from '@/platform/quickTaps';
import { findTopScreen, stepBack, transitionListeners } from '@/ui/screens/navigation';

import { PersonalScreen } from './PersonalScreen';
import { screens } from './screens';
import { WelcomeScreen } from './start/WelcomeScreen';
import { TabNavigator } from './tabs/TabNavigator';

const Stack = createNativeStackNavigator<RootStackParamList>();

/** Every screen of the app: the start, the tabs, and all that opens above them. */
export function RootNavigator() {
  useBackKey(stepBack);
  useQuickTaps(findTopScreen);
  // The welcome and tab routes stay outside that wrapper, so a change of user does not restart
  // them through it. They fade, while the table's screens keep the slide set for the whole stack.
  return (
    <Stack.Navigator
      initialRouteName="Welcome"
      screenOptions={{ headerShown: false, animation: 'slide_from_right' }}
      screenListeners={transitionListeners}
    >
      <Stack.Screen name="Welcome" component={WelcomeScreen} options={{ animation: 'fade' }} />
      <Stack.Screen name="MainTab" component={TabNavigator} options={{ animation: 'fade' }} />
      {Object.entries(screens).map(([name, screen]) => (
        <Stack.Screen
          key={name}
          name={name as RouteName}
          component={screen}
          layout={({ route, children }) => (
            <PersonalScreen screen={screen} params={route.params}>
              {children}
            </PersonalScreen>
          )}
        />
      ))}
    </Stack.Navigator>
  );
}
