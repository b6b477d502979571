import { type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { ColorConfig } from '../colors';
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
        placeholderTextColor="#9D9DA3"
        value={value}
        onChangeText={onChangeText}
      />
    </View>
    <TouchableOpacity activeOpacity={0.7} style={styles.button} onPress={onPress} role="button">
      <Text style={styles.label}>搜索</Text>
    </TouchableOpacity>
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
    backgroundColor: '#F5F5F5',
  },
  input: { flex: 1, height: '100%', padding: 0, color: '#333333', fontSize: 32 },
  button: {
    paddingHorizontal: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: ColorConfig.findColor('btn_border_chose'),
  },
  label: { color: '#FFFFFF', fontSize: 32, fontWeight: '600' },
});
