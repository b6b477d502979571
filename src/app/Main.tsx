import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { WebSocketProvider } from '@/components/rooms/WebSocketProvider';
import { homeTabs } from '@/features/home/screens';
import { colors } from '@/lib/colors';
import { zhCN } from '@/lib/languages';
import { warmUpRiskToken } from '@/services/identity';
import { openSignIn, UserStore } from '@/stores';
import { AlertProvider } from '@/ui/dialogs/AlertProvider';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { ToastContainer } from '@/ui/overlays/Toast';
import { initFastImageCacheManager } from '@/ui/pictures/ImageCacheTracker';
import { ErrorBoundary } from '@/ui/screens/ErrorBoundary';
import { navigationRef } from '@/ui/screens/navigation';
import { SignInContext } from '@/ui/screens/SignInContext';

import { LanguageProvider } from './LanguageProvider';
import { RootNavigator } from './RootNavigator';
import { OverlayButton } from './routing/OverlayButton';
import { RtcView } from './RtcView';

warmUpRiskToken();
initFastImageCacheManager(120);
void homeTabs.Home.preload();

const hideSplash = () => void SplashScreen.hideAsync().catch(() => {});

/** A browser tab shows the app's name, not the route's. */
const title = { formatter: () => zhCN.tabs.home };

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.white } };

/**
 * The whole app inside the providers that its screens share. After an error outside of any screen it can only restart.
 */
export const Main = () => (
  <ErrorBoundary instead={restart => <Broken restart={restart} />}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <LanguageProvider>
        <AlertProvider>
          <WebSocketProvider>
            <View style={styles.window} onLayout={hideSplash}>
              <NavigationContainer ref={navigationRef} documentTitle={title} theme={theme} onUnhandledAction={ignore}>
                <StatusBar style="auto" />
                <SignInWay>
                  <RootNavigator />
                </SignInWay>
                <ToastContainer />
              </NavigationContainer>
              <OverlayButton />
              <RtcView />
            </View>
          </WebSocketProvider>
        </AlertProvider>
      </LanguageProvider>
    </SafeAreaProvider>
  </ErrorBoundary>
);

/** After an expired session, everything that fails to load offers to sign in again. */
const SignInWay = observer(({ children }: { children: ReactNode }) => (
  <SignInContext value={UserStore.isExpired ? openSignIn : undefined}>{children}</SignInContext>
));

function Broken({ restart }: { restart: () => void }) {
  // The error may have come before the start picture was hidden.
  useEffect(hideSplash, []);
  return <LoadErrorView onRetry={restart} />;
}

/** A tap that leads to a screen which does not exist yet does nothing. */
function ignore() {}

const styles = StyleSheet.create({ window: { flex: 1 } });
