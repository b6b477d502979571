import { requireNativeView } from 'expo';
import type { ViewProps } from 'react-native';

/** Two fingers on this area belong to its content; a scroll view around it gets only what one finger does. */
export const PinchArea = requireNativeView<ViewProps>('PinchArea');
