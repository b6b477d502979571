/*
 * Draws one purchase as a card with two press targets: the card itself calls `onPress`, and the
 * avatar inside it calls `onSellerPress`. It keeps no state and doesn't navigate, so both actions
 * are up to the parent.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { PurchaseRecord } from '@/lib/records';
import { DateUtils } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Neither callback gets an argument, so the parent has to bind them to the record that it passes
 * as `item`.
 */
type Props = { item: PurchaseRecord; onPress: () => void; onSellerPress: () => void };

/** A prediction that the user has bought. */
export function PurchaseRow({ item, onPress, onSellerPress }: Props) {
  // `payStatus` is compared with the string '1' and decides only the colour, while the words come
  // from `payStatusName`. The mark beside the name needs exactly 'y'.
  const { saleAvatar, saleNickname, guaranteed, point, payStatus, payStatusName, createTime } = item;
  // Without a `createTime`, or with 0, the date is an empty text rather than the start of the
  // epoch.
  return (
    <Touchable exact style={styles.card} role="button" testID="purchase" onPress={onPress}>
      <Touchable role="button" aria-label="专家主页" onPress={onSellerPress}>
        <Avatar path={saleAvatar} size={88} defaultImage={headshot} />
      </Touchable>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text style={styles.name} numberOfLines={1}>
            {saleNickname}
          </Text>
          {guaranteed === 'y' && (
            <View style={styles.mark}>
              <Text style={styles.markText}>保</Text>
            </View>
          )}
        </View>
        <View style={styles.line}>
          <Text style={styles.text}>积分:{point}</Text>
          <Text style={[styles.text, payStatus === '1' ? styles.paid : styles.other]}>{payStatusName}</Text>
          <Text style={[styles.text, styles.date]}>{createTime ? DateUtils.timestampToDate(createTime) : ''}</Text>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * `name` takes the width that the mark leaves, so a long nickname is cut to its one line and
 * doesn't push the mark out of the card.
 */
const styles = scaled({
  card: {
    marginTop: 16,
    marginHorizontal: 20,
    padding: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  words: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  name: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  mark: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.danger,
  },
  markText: { fontSize: 22, lineHeight: 30, color: colors.white },
  text: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  paid: { color: colors.primary },
  other: { color: '#FC7E7E' },
  date: { flex: 1, textAlign: 'right', color: colors.textFaint },
});
