import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { SearchIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { Text } from '../Text';
import { TextInput } from '../TextInput';

type Props = {
  placeholder?: string;
  value?: string;
  onChangeText?: (text: string) => void;
  /** The button; whoever places the bar knows the text. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export const VelSearchBar = ({ placeholder = '搜索', value, onChangeText, onPress, style }: Props) => (
  <View style={[styles.bar, style]}>
    <View style={styles.field}>
      <SearchIcon size={calculateResponsiveWidth(60)} />
      <TextInput
        style={styles.input}
        placeholder={placeholder}
        placeholderTextColor={colors.placeholder}
        value={value}
        onChangeText={onChangeText}
      />
    </View>
    <Touchable style={styles.button} onPress={onPress} role="button">
      <Text style={styles.label}>搜索</Text>
    </Touchable>
  </View>
);

const styles = scaled({
  bar: { height: 80, paddingHorizontal: 20, flexDirection: 'row' },
  field: {
    flex: 1,
    marginRight: 20,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 40,
    backgroundColor: colors.page,
  },
  input: { flex: 1, height: '100%', padding: 0, color: colors.text, fontSize: 32 },
  button: {
    paddingHorizontal: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: colors.primary,
  },
  label: { color: colors.white, fontSize: 32, fontWeight: '600' },
});
