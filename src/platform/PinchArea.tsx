import { requireNativeView } from 'expo';
import type { ViewProps } from 'react-native';

/** Two fingers on it belong to its content; whatever scrolls around it gets only what one finger does. */
export const PinchArea = requireNativeView<ViewProps>('PinchArea');
