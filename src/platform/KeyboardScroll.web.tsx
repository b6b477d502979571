/*
 * Leaves scrolling to the focused field to the browser, and scrolls to a field itself when asked.
 */
import { ScrollView, type View } from 'react-native';

import type { KeyboardScrollProps } from './KeyboardScroll';

/** A browser brings the field in use into view by itself. */
export const KeyboardScroll = (props: KeyboardScrollProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} {...props} />
);

export const useRaised = () => undefined;

export const useBringIntoView = () => bringIntoView;

function bringIntoView(field: View) {
  const element = field as unknown as HTMLElement;
  // The margin keeps 16 pixels free beside the field where the scrolling stops.
  element.style.scrollMargin = '16px';
  element.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
}
