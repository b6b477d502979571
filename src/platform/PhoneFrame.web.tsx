import './phoneFont';
import './shownSizes';
import './stillFocus';

import type { PropsWithChildren } from 'react';
import { InteractionManager, StyleSheet, View } from 'react-native';

import { windowWidth } from './window';

// A swipe or pull belongs to the app: the browser would leave the page or load it again.
document.documentElement.style.overscrollBehavior = 'none';

// So that lists draw their next rows at once, as on a phone: they would wait until the browser has nothing else to do.
InteractionManager.setDeadline(16);

/**
 * React passes the events of a dialog on to the card that opened it: a tap in the dialog would count as a tap on the
 * card.
 */
const keepsTaps = { onClick: (event: Event) => event.stopPropagation() };

/** Stands as a phone in the middle of a wide window. */
export const PhoneFrame = ({ children }: PropsWithChildren) => (
  // A dialog that opens gives the focus to its frame, not to its first button.
  <View style={styles.window} tabIndex={-1} {...keepsTaps}>
    <View style={styles.phone}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', outlineStyle: 'solid', outlineWidth: 0 },
  phone: { flex: 1, width: '100%', maxWidth: windowWidth, overflow: 'hidden' },
});
