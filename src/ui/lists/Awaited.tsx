import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Spinner } from '../Spinner';
import { RetryLine } from './RetryLine';

type Props = { part: { failed: boolean; reload: () => unknown }; style?: StyleProp<ViewStyle> };

/** Stands in the place of a small part of a screen that is on its way, or could not be had. */
export const Awaited = ({ part: { failed, reload }, style }: Props) => (
  <View style={[styles.area, style]}>{failed ? <RetryLine onRetry={() => void reload()} /> : <Spinner />}</View>
);

const styles = StyleSheet.create({ area: { justifyContent: 'center' } });
