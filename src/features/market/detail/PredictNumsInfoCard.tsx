/*
 * Draws a card with the date and period of a draw above a row of balls. Once numsInfo has entries,
 * these fill the row with three captions under each ball; until then the characters of a waiting
 * text take their place. Both go through the same loop, so the row looks alike before and after
 * the draw.
 */
import { Fragment } from 'react';
import { View } from 'react-native';

import { Ball } from '@/components/lotteries/ColorfulBall';
import { formatBallNumber, getIcon, getShortPeriod } from '@/components/predictions/resultBalls';
import { colors } from '@/lib/colors';
import type { DrawnNumber, PredictionDetail } from '@/lib/records';
import { formatTimestampShorten } from '@/lib/times';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Spreading the string gives one entry for each of its 7 characters, so the waiting row has a
 * seventh ball after the plus as well.
 */
const WAITING: DrawnNumber[] = [...'开奖日敬请关注'].map(num => ({ num }));
/**
 * A zero-based index: the plus stands before the seventh ball, after those at 0 to 5.
 */
const SPECIAL = 6;

/** The draw that a prediction is about. */
export function PredictNumsInfoCard({ data }: { data: PredictionDetail }) {
  const { openDate = '', period, numsInfo = [] } = data;
  // A missing and an empty numsInfo both mean that there is no result yet. The captions depend on
  // this too, because the entries of WAITING have nothing but num.
  const isDrawn = numsInfo.length > 0;
  return (
    <View style={styles.card}>
      <Text style={styles.head}>
        {formatTimestampShorten(openDate)} 第{getShortPeriod(period)}期
      </Text>
      <View style={styles.balls}>
        {(isDrawn ? numsInfo : WAITING).map((number, index) => (
          <Fragment key={index}>
            {index === SPECIAL && <Text style={styles.plus}>+</Text>}
            <View style={styles.number}>
              <Ball text={formatBallNumber(number.num)} color={getIcon(number.num)} size={76} />
              {isDrawn && (
                <>
                  <Text style={styles.caption}>{number.shengxiao}</Text>
                  <Text style={styles.caption}>{number.size === 'b' ? '大' : '小'}</Text>
                  <Text style={styles.caption}>{number.oddEven === 'o' ? '单' : '双'}</Text>
                </>
              )}
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * The line height of plus equals the ball size of 76, which centres the sign on the balls and not
 * on the taller columns with captions.
 */
const styles = scaled({
  card: { padding: 24, gap: 24, borderRadius: 20, backgroundColor: colors.white },
  head: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.text },
  balls: { flexDirection: 'row', justifyContent: 'space-between' },
  number: { alignItems: 'center' },
  plus: { fontSize: 40, lineHeight: 76, color: colors.textFaint },
  caption: { marginTop: 4, fontSize: 24, lineHeight: 34, color: colors.textSoft },
});
