import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Failure } from '@/lib/records';

import { Spinner } from '../Spinner';
import { RetryLine } from './RetryLine';

type Props = {
  part: { loading: boolean; failed: boolean; failure?: Failure; reload: () => unknown };
  style?: StyleProp<ViewStyle>;
};

/** Shows that a small part of a screen is loading or has failed, with a button to retry. Otherwise it shows nothing. */
export const LoadingPart = ({ part: { loading, failed, failure, reload }, style }: Props) => (
  <View style={[styles.area, style]}>
    {loading && <Spinner />}
    {failed && <RetryLine onRetry={() => void reload()} failure={failure} />}
  </View>
);

const styles = StyleSheet.create({ area: { justifyContent: 'center' } });
