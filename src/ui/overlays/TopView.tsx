import { createContext, type PropsWithChildren, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { addEventListener, emitEvent, removeAllListeners } from '@/lib/events';

const LOADING_KEY = 'rrc-rn-loading-key';

/** Whether the loading layer shows. It has a spinner, so the buttons below it show none. */
export const IsCovered = createContext(false);

/** Stands around the whole app and draws the loading layer above it. While that shows, it takes all touches. */
export function TopView({ children }: PropsWithChildren) {
  const [loading, setLoading] = useState<ReactNode>(null);

  useEffect(() => {
    addEventListener('addOverlay-Loading', payload => setLoading(payload?.element));
    addEventListener('removeOverlay-Loading', () => setLoading(null));
    return () => {
      removeAllListeners('addOverlay-Loading');
      removeAllListeners('removeOverlay-Loading');
    };
  }, []);

  return (
    <View style={styles.host}>
      <IsCovered value={!!loading}>{children}</IsCovered>
      {loading && <View style={styles.layer}>{loading}</View>}
    </View>
  );
}

TopView.addLoading = (element: ReactNode) => {
  emitEvent('addOverlay-Loading', { key: LOADING_KEY, element });
  return LOADING_KEY;
};

TopView.removeLoading = () => emitEvent('removeOverlay-Loading');

const styles = StyleSheet.create({
  host: { flex: 1 },
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
