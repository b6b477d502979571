import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { LogBox, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { colors } from '@/lib/colors';
import { zhCN } from '@/lib/languages';
import { pause } from '@/lib/times';
import { warmUpRiskToken } from '@/services/identity';
import { AlertProvider } from '@/ui/dialogs/AlertProvider';
import { LanguageProvider } from '@/ui/LanguageProvider';
import { ToastContainer } from '@/ui/overlays/Toast';
import { initFastImageCacheManager } from '@/ui/pictures/ImageCacheTracker';
import { navigationRef } from '@/ui/screens/navigation';

import { RootNavigator } from './RootNavigator';

LogBox.ignoreAllLogs();
// Only warnings and errors reach the device's log.
console.log = console.info = console.debug = () => {};

const hideSplash = () => SplashScreen.hideAsync().catch(() => {});

SplashScreen.preventAutoHideAsync().catch(() => {});

/** A browser tab shows the app's name, not the route's. */
const title = { formatter: () => zhCN.tabs.home };

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.white } };

export function App() {
  const [ready, setReady] = useState(false);

  useEffect(() => {
    void prepare()
      .catch(error => console.warn('The app could not prepare itself:', error))
      .then(() => setReady(true));
  }, []);

  if (!ready) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <LanguageProvider>
        <AlertProvider>
          <View style={styles.window} onLayout={hideSplash}>
            <NavigationContainer ref={navigationRef} documentTitle={title} theme={theme} onUnhandledAction={ignore}>
              <StatusBar style="auto" />
              <RootNavigator />
              <ToastContainer />
            </NavigationContainer>
          </View>
        </AlertProvider>
      </LanguageProvider>
    </SafeAreaProvider>
  );
}

async function prepare() {
  warmUpRiskToken();
  initFastImageCacheManager(120);
  await pause(500);
}

/** A tap that leads to a screen which does not exist yet does nothing. */
function ignore() {}

const styles = StyleSheet.create({ window: { flex: 1 } });
