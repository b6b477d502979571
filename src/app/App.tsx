import * as SplashScreen from 'expo-splash-screen';
import { type ComponentType, useEffect, useState } from 'react';
import { LogBox } from 'react-native';

import { pause } from '@/lib/times';

LogBox.ignoreAllLogs();
// Only warnings and errors reach the device's log.
console.log = console.info = console.debug = () => {};

SplashScreen.preventAutoHideAsync().catch(() => {});

/** How long a browser without network waits before it asks again for the app's code. A phone has all code with it. */
const RETRY_AFTER = 3000;

/** The start takes at least half a second: most of the app's code is read meanwhile. */
const ready = Promise.all([pause(500), loadMain()]);

export function App() {
  const [Main, setMain] = useState<ComponentType>();

  useEffect(() => {
    void ready.then(([, loaded]) => setMain(() => loaded));
  }, []);

  return Main ? <Main /> : null;
}

async function loadMain(): Promise<ComponentType> {
  try {
    // Ask the services first: their answers take a while.
    (await import('./start/boot')).lookAhead();
    return (await import('./Main')).Main;
  } catch (error) {
    console.warn('The app could not be loaded:', error);
    await pause(RETRY_AFTER);
    return loadMain();
  }
}
