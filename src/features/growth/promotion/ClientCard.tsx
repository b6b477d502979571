/*
 * Shows one invited customer as a card that can be pressed as a whole: picture, nickname with the
 * number of invitations below it, and the binding date at the right. It keeps no state; a press
 * hands the same record back through onPress, so the list that renders it decides what opens.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { CustomerRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Somebody who has joined through the user. */
export const ClientCard = ({ item, onPress }: { item: CustomerRecord; onPress: (item: CustomerRecord) => void }) => (
  <Touchable style={styles.card} exact onPress={() => onPress(item)} role="button">
    <Avatar path={item.avatar} size={92} defaultImage={headshot} />
    <View style={styles.words}>
      <Text style={styles.name} numberOfLines={1}>
        {item.nickname}
      </Text>
      <Text style={styles.line}>
        邀请数: <Text style={styles.count}>{item.cnt}</Text>
      </Text>
    </View>
    <Text style={styles.line}>{item.bindDate}</Text>
  </Touchable>
);

/**
 * The words take the width left between picture and date, so a long nickname is cut instead of
 * pushing the date out.
 */
const styles = scaled({
  card: {
    marginHorizontal: 24,
    padding: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  words: { flex: 1, gap: 6 },
  name: { fontSize: 30, lineHeight: 42, fontWeight: '500', color: colors.text },
  line: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  count: { fontWeight: '600', color: colors.accent },
});
