import { View } from 'react-native';

import { VipLevelBadge } from '@/components/people/VipLevelBadge';
import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Somebody's name with their level, in the room that the row leaves. Whoever is new has no level yet. */
export const PersonName = ({ name, level = 0 }: { name?: string; level?: string | number }) => (
  <View style={styles.line}>
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
    {Number(level) > 0 && <VipLevelBadge level={String(level)} />}
  </View>
);

const styles = scaled({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
