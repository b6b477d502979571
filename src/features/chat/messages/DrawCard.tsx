/*
 * Shows the result of one draw as a card that is a single button: issue and day above, the balls
 * below. The day is worked out from `openTime` by `drawTime`, and a draw without `openCode` hands
 * `DrawRow` an empty list.
 */
import { View } from 'react-native';

import { DrawRow } from '@/components/lotteries/DrawRow';
import { colors } from '@/lib/colors';
import type { ChatLotteryMsg } from '@/lib/records';
import { chineseDate, drawTime } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { draw: ChatLotteryMsg; onPress: () => void };

/** A shared draw. */
export const DrawCard = ({ draw: { issue, openTime, openCode = [] }, onPress }: Props) => (
  <Touchable still exact style={styles.card} role="button" aria-label={`第${issue ?? ''}期开奖结果`} onPress={onPress}>
    <View style={styles.head}>
      <Text style={styles.title}>第 {issue} 期开奖结果</Text>
      <Text style={styles.day}>{chineseDate(new Date(drawTime(openTime)))}</Text>
    </View>
    <DrawRow balls={openCode} size={56} style={styles.balls} />
  </Touchable>
);

/**
 * The card is 590 wide but gives way where its parent is narrower; the balls are spread over what
 * the paddings leave.
 */
const styles = scaled({
  card: {
    width: 590,
    maxWidth: '100%',
    paddingHorizontal: 24,
    paddingTop: 16,
    paddingBottom: 12,
    gap: 14,
    borderWidth: pt(1),
    borderColor: colors.line,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 24, lineHeight: 34, fontWeight: '600', color: colors.textSoft },
  day: { fontSize: 20, lineHeight: 34, color: colors.textFaint },
  balls: { justifyContent: 'space-between' },
});
