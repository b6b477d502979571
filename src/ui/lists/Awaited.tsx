import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Spinner } from '../Spinner';
import { RetryLine } from './RetryLine';

type Props = { part: { loading: boolean; failed: boolean; reload: () => unknown }; style?: StyleProp<ViewStyle> };

/** Stands in the place of a small part of a screen that is on its way, or could not be had. It is bare when there is none. */
export const Awaited = ({ part: { loading, failed, reload }, style }: Props) => (
  <View style={[styles.area, style]}>
    {loading && <Spinner />}
    {failed && <RetryLine onRetry={() => void reload()} />}
  </View>
);

const styles = StyleSheet.create({ area: { justifyContent: 'center' } });
