/*
 * Draws one promoter as a card, leaving out the VIP level, the introduction and the date when they
 * have no value. It serves both for the user's inviter and for a candidate found by code.
 */
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { PromoterRecord } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** Somebody who invites others, and since when they are the user's own inviter. */
export function PromoterCard({ promoter }: { promoter: PromoterRecord }) {
  // `vipLevel` is compared as a number: '2' shows VIP2, while '0' or a missing level shows
  // nothing, since NaN is not above 0. Without a `bindDate` the line about the successful
  // invitation is absent.
  const { avatar, nickname, vipLevel, userMemo, bindDate } = promoter;
  return (
    <View style={styles.card}>
      <Avatar path={avatar} size={120} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
          {Number(vipLevel) > 0 && <Text style={styles.level}>VIP{vipLevel}</Text>}
        </View>
        {!!userMemo && (
          <Text style={styles.text} numberOfLines={1}>
            {userMemo}
          </Text>
        )}
        {!!bindDate && <Text style={styles.text}>邀请成功：{bindDate}</Text>}
      </View>
    </View>
  );
}

/**
 * `lines` takes the width beside the avatar, and `name` may shrink, so a long name is cut and
 * leaves room for the level.
 */
const styles = scaled({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    padding: 28,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  lines: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  level: {
    paddingHorizontal: 14,
    borderRadius: 16,
    fontSize: 22,
    lineHeight: 32,
    fontWeight: '700',
    color: colors.white,
    backgroundColor: '#E0A93B',
  },
  text: { fontSize: 26, lineHeight: 38, color: colors.textFaint },
});
