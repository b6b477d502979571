import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Failure } from '@/lib/records';

import { Spinner } from '../Spinner';
import { RetryLine } from './RetryLine';

type Props = {
  part: { loading: boolean; failed: boolean; failure?: Failure; reload: () => unknown };
  style?: StyleProp<ViewStyle>;
};

/** Stands in the place of a small part of a screen that is on its way, or could not be had. It shows nothing otherwise. */
export const Awaited = ({ part: { loading, failed, failure, reload }, style }: Props) => (
  <View style={[styles.area, style]}>
    {loading && <Spinner />}
    {failed && <RetryLine onRetry={() => void reload()} failure={failure} />}
  </View>
);

const styles = StyleSheet.create({ area: { justifyContent: 'center' } });
