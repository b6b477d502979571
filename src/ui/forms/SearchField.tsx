import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { SearchIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Text } from '../Text';
import { TextInput } from '../TextInput';

export type SearchFieldProps = {
  placeholder?: string;
  value?: string;
  onChangeText?: (text: string) => void;
  /** The keyboard's return key. */
  onSubmit?: () => void;
  /** Offers to empty the field while something is in it. */
  canClear?: boolean;
  /** Lower, for a field among others. */
  compact?: boolean;
  /** In place of the magnifying glass. */
  start?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Where the words of a search are typed. `VelSearchBar` has a button beside it. */
export const SearchField = ({
  placeholder,
  value,
  onChangeText,
  onSubmit,
  canClear,
  compact,
  start = <SearchIcon size={calculateResponsiveWidth(compact ? 44 : 60)} />,
  style,
}: SearchFieldProps) => (
  <View style={[styles.field, compact && styles.lowField, style]}>
    {start}
    <TextInput
      style={[styles.input, compact && styles.smallText]}
      placeholder={placeholder}
      value={value}
      onChangeText={onChangeText}
      returnKeyType="search"
      onSubmitEditing={onSubmit}
    />
    {canClear && !!value && (
      <Touchable style={styles.clear} onPress={() => onChangeText?.('')} role="button" aria-label="清除">
        <Text style={styles.cross}>✕</Text>
      </Touchable>
    )}
  </View>
);

const styles = scaled({
  field: {
    height: 80,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 40,
    backgroundColor: colors.page,
  },
  lowField: { height: 66, gap: 8, paddingLeft: 16, backgroundColor: colors.field },
  input: { flex: 1, height: '100%', color: colors.text, fontSize: 32 },
  smallText: { fontSize: 28 },
  clear: { width: 56, height: '100%', alignItems: 'center', justifyContent: 'center' },
  cross: { fontSize: 26, color: colors.textFaint },
});
