/*
 * Puts a name on one line with the level badge behind it; the name is the part that shrinks when
 * room is short.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { VipLevelBadge } from './VipLevelBadge';

type Props = {
  name?: string;
  /**
   * A number or its text, such as 3 or "3". Text that isn't a number becomes NaN, and NaN > 0 is
   * false, so no badge shows.
   */
  level?: string | number;
  style?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
};

/** A person's name and level. New members have no level yet. */
export const PersonName = ({ name, level = 0, style, nameStyle }: Props) => (
  <View style={[styles.line, style]}>
    <Text style={[styles.name, nameStyle]} numberOfLines={1}>
      {name}
    </Text>
    {Number(level) > 0 && <VipLevelBadge level={String(level)} />}
  </View>
);

const styles = scaled({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
