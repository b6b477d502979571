import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Button } from '../buttons/Button';
import { scaled } from '../sizing';
import { SearchField, type SearchFieldProps } from './SearchField';

type Props = Pick<SearchFieldProps, 'placeholder' | 'value' | 'onChangeText' | 'canClear'> & {
  /** A tap on the button, or on the keyboard's return key. The parent knows the text. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A field for a search, and the button that begins it. */
export const VelSearchBar = ({ placeholder = '搜索', onPress, style, ...field }: Props) => (
  <View style={[styles.bar, style]}>
    <SearchField {...field} placeholder={placeholder} onSubmit={onPress} style={styles.field} />
    <Button title="搜索" onPress={onPress} style={styles.button} />
  </View>
);

const styles = scaled({
  bar: { height: 80, paddingHorizontal: 20, flexDirection: 'row' },
  field: { flex: 1, marginRight: 20 },
  button: { height: 80, paddingHorizontal: 36 },
});
