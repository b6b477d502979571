import { type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { Button } from '../buttons/Button';
import { SearchIcon } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';
import { TextInput } from '../TextInput';

type Props = {
  placeholder?: string;
  value?: string;
  onChangeText?: (text: string) => void;
  /** The button, or the keyboard's return key; whoever places the bar knows the text. */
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
        returnKeyType="search"
        onSubmitEditing={onPress}
      />
    </View>
    <Button title="搜索" onPress={onPress} style={styles.button} />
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
  button: { height: 80, paddingHorizontal: 36 },
});
