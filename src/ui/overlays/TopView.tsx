import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { addEventListener, emitEvent, removeAllListeners } from '@/lib/events';

const LOADING_KEY = 'rrc-rn-loading-key';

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
      {children}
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
