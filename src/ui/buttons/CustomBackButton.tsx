import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';

import { BackArrow } from '../icons/icons';
import { calculateResponsiveWidth, scaled } from '../sizing';

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle> };

/** The back arrow for headers that a screen draws itself. */
export const CustomBackButton = ({ onPress, style }: Props) => (
  <TouchableOpacity
    activeOpacity={0.7}
    onPress={onPress}
    style={[styles.button, style]}
    role="button"
    aria-label="返回"
  >
    <BackArrow size={calculateResponsiveWidth(60)} />
  </TouchableOpacity>
);

const styles = scaled({
  button: { width: 60, height: 60, marginLeft: 20, alignItems: 'center', justifyContent: 'center' },
});
