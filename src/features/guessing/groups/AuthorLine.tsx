/*
 * Draws one row for the cells of both group lists: the avatar, the nickname, a thin upright rule
 * and the formatted time.
 */
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { Count } from '@/lib/records';
import { formatTimestamp } from '@/lib/times';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { avatar?: string; nickname?: string; time?: Count };

/** Who has published something, and when, in one line. */
export const AuthorLine = ({ avatar, nickname, time = '' }: Props) => (
  <View style={styles.row}>
    <Avatar path={avatar} size={44} />
    <Text style={[styles.text, styles.name]} numberOfLines={1}>
      {nickname}
    </Text>
    <View style={styles.rule} />
    <Text style={[styles.text, styles.time]}>{formatTimestamp(time)}</Text>
  </View>
);

/**
 * The nickname may shrink and is cut after one line, while the time has flexShrink 0, so a long
 * nickname gives way and the time stays whole.
 */
const styles = scaled({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  text: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  name: { flexShrink: 1, color: colors.textSoft },
  time: { flexShrink: 0 },
  rule: { width: 2, height: 24, backgroundColor: colors.line },
});
