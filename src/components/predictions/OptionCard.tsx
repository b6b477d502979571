import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Failure } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { NoContent } from '@/ui/lists/NoContent';
import { scaled } from '@/ui/sizing';

import { OptionGrid } from './OptionGrid';

type Props = Omit<ComponentProps<typeof OptionGrid>, 'options'> & {
  /** Undefined until the types of play have loaded. */
  options?: string[];
  onClear: () => void;
  /** The loading state of the types of play. */
  source: { loading: boolean; failed: boolean; failure?: Failure; reload: () => void };
};

/** The values to pick from, with a button that clears the picks. */
export const OptionCard = ({ options, onClear, source: { loading, failed, failure, reload }, ...grid }: Props) => (
  <View style={styles.card}>
    {options ? (
      <OptionGrid options={options} {...grid} />
    ) : (
      <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />
    )}
    <Button look="plain" title="清空" style={styles.clear} titleStyle={styles.clearTitle} onPress={onClear} />
  </View>
);

const styles = scaled({
  card: { padding: 24, gap: 16, borderRadius: 20, backgroundColor: colors.white },
  clear: { alignSelf: 'flex-end', height: 48, paddingHorizontal: 0 },
  clearTitle: { fontSize: 28, lineHeight: 38, color: colors.danger },
});
