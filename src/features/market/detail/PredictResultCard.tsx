/*
 * Draws a card with the title, period and creation time of a prediction, and below them a ball for
 * each predicted value. The colour of a ball comes from its value together with isHit, so the same
 * value can look different before and after the draw.
 */
import { View } from 'react-native';

import { Ball } from '@/components/lotteries/ColorfulBall';
import { getBallIcon, getShortPeriod } from '@/components/predictions/resultBalls';
import { colors } from '@/lib/colors';
import type { PredictionDetail } from '@/lib/records';
import { formatDateTime } from '@/lib/times';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** What a prediction says. Values that were drawn have the colour of their wave. */
export function PredictResultCard({ data }: { data: PredictionDetail }) {
  // Without predictIsHit the card has just its head and no balls, which lets the detail screen
  // pass an empty object. Each ball has a label for screen readers, because a hit is otherwise
  // shown by colour alone: a value of 12 is read as "12，中" when it hit and as "12" when it didn't.
  const { predictTitle, period, createTime, predictIsHit = [] } = data;
  const { date, time } = formatDateTime(createTime);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title} numberOfLines={1} role="heading">
          {predictTitle}
        </Text>
        <View style={styles.issue}>
          <Text style={styles.period}>第{getShortPeriod(period)}期</Text>
          <Text style={styles.time}>{`${date} ${time}`}</Text>
        </View>
      </View>
      <View style={styles.balls}>
        {predictIsHit.map(({ value, isHit }, index) => (
          <View key={index} role="img" aria-label={`${value}${isHit ? '，中' : ''}`}>
            <Ball text={value} color={getBallIcon(value, isHit)} size={80} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The title takes the space that the period and time leave, and is cut to one line. Hiding the
 * overflow clips the tinted head to the round corners of the card.
 */
const styles = scaled({
  card: { overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingVertical: 16,
    paddingHorizontal: 24,
    backgroundColor: '#EFFFE5',
  },
  title: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  issue: { alignItems: 'flex-end' },
  period: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.primary },
  time: { fontSize: 22, lineHeight: 30, color: colors.textFaint },
  balls: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 24 },
});
