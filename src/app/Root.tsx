import { PhoneFrame } from '@/platform/PhoneFrame';
import { TopView } from '@/ui/overlays/TopView';

import { App } from './App';

/** The app, with the loading layer above all of it. */
export const Root = () => (
  <PhoneFrame>
    <TopView>
      <App />
    </TopView>
  </PhoneFrame>
);
