import startPicture from '@assets/nembra_bg.png';
import { CommonActions, StackActions } from '@react-navigation/native';
import { Image } from 'expo-image';
import * as SplashScreen from 'expo-splash-screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import { navigationRef } from '@/ui/screens/navigation';

import { checkAppUpdate } from '../update/checkAppUpdate';
import { initializeApp } from './boot';

/** The start picture, for as long as the app looks for its services. */
export function WelcomeScreen() {
  const [pictureReady, setPictureReady] = useState(false);

  useEffect(() => {
    initializeApp(startHome);
    const timer = setTimeout(() => setPictureReady(true), 50);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!pictureReady) return;
    const timer = setTimeout(() => SplashScreen.hideAsync().catch(() => {}), 200);
    return () => clearTimeout(timer);
  }, [pictureReady]);

  return (
    <View style={styles.screen}>
      <Image
        source={startPicture}
        style={styles.picture}
        contentFit="cover"
        onLoad={() => setPictureReady(true)}
        onError={() => setPictureReady(true)}
      />
    </View>
  );
}

/** Takes the place of the start picture, so that "back" never leads to it. */
function startHome() {
  setTimeout(() => {
    navigationRef.dispatch(StackActions.replace('MainTab'));
    setTimeout(() => void checkAppUpdate(), 1000);
  }, 500);
  // Loads the tabs behind the start picture, so that they open at once.
  navigationRef.dispatch(CommonActions.preload('MainTab'));
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  picture: { flex: 1 },
});
