/*
 * Gives React Native's activity indicator the primary colour and a spoken label, which a caller's
 * props can replace because they are spread last.
 */
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { colors } from '@/lib/colors';

export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator color={colors.primary} aria-label="加载中" {...props} />
);
