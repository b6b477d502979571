import type { TextProps } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Says beneath the fields what to do; without words it takes no room. */
export const ErrorLine = ({ children, style, ...props }: TextProps & { children: string }) =>
  children.trim() ? (
    <Text role="alert" {...props} style={[styles.line, style]}>
      {children}
    </Text>
  ) : null;

const styles = scaled({
  line: { paddingHorizontal: 24, fontSize: 26, lineHeight: 36, color: colors.accent },
});
