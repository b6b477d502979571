import * as SplashScreen from 'expo-splash-screen';
import { useEffect } from 'react';

import { PhoneFrame } from '@/platform/PhoneFrame';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { TopView } from '@/ui/overlays/TopView';
import { ErrorBoundary } from '@/ui/screens/ErrorBoundary';

import { App } from './App';

/** The app, with the loading layer above all of it. What throws outside of any screen can only start it anew. */
export const Root = () => (
  <PhoneFrame>
    <ErrorBoundary instead={restart => <Broken restart={restart} />}>
      <TopView>
        <App />
      </TopView>
    </ErrorBoundary>
  </PhoneFrame>
);

function Broken({ restart }: { restart: () => void }) {
  // It may not have come as far as hiding the start picture.
  useEffect(() => void SplashScreen.hideAsync().catch(() => {}), []);
  return <LoadErrorView onRetry={restart} />;
}
