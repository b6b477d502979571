/*
 * Draws the card of a contest entry: a tab with issue and name, the predictions with a stamp
 * beside them, and a closing sentence. Stamp and Result both choose by isHit, where "i" is
 * waiting, "y" won and "n" lost. Any other value leaves both of them out, while the predictions
 * still show.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ForumPostRecord, PostPredictions } from '@/lib/records';
import { getIndexesOfOnes } from '@/lib/texts';
import { DateUtils, drawTime } from '@/lib/times';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * An omitted shortIssue becomes an empty string, which keeps the word "undefined" out of the tab.
 */
type Props = { contest: PostPredictions; shortIssue?: ForumPostRecord['shortIssue'] };

/** What a post of a contest predicts, and what came of it. */
export const PostContest = ({ contest, shortIssue = '' }: Props) => (
  <View style={styles.card}>
    <View style={styles.tab}>
      <Text style={styles.title}>{`参赛贴 第${shortIssue}期${contest.name ?? ''}`}</Text>
    </View>
    <View style={styles.content}>
      <View style={styles.lines}>
        {contest.predictionDTOList?.map((line, index) => (
          <Prediction key={index} {...line} />
        ))}
      </View>
      <Stamp isHit={contest.isHit} />
    </View>
    <Result {...contest} />
  </View>
);

/**
 * The list may be absent, so NonNullable comes off before the type of one element is taken.
 */
type Line = NonNullable<PostPredictions['predictionDTOList']>[number];

/**
 * The dash between two values stands in the outer Text, so it keeps the colour of a miss even in
 * front of a hit.
 */
function Prediction({ name = '', predict = [], hitDetail }: Line) {
  // These places are compared with the index in predict, so hitDetail has to follow the same
  // order.
  const hits = getIndexesOfOnes(hitDetail);
  return (
    <Text style={styles.line} numberOfLines={2}>
      {name}：
      {predict.map((value, index) => (
        <Text key={index} style={styles.miss}>
          {index > 0 && '-'}
          <Text style={hits.includes(index) && styles.hit}>{value}</Text>
        </Text>
      ))}
    </Text>
  );
}

/**
 * The keys are values of isHit. Result has a case for each, so a new outcome needs an entry here
 * and a case there.
 */
const stamps = {
  i: { text: '待开奖', color: colors.accent },
  y: { text: '已中奖', color: colors.danger },
  n: { text: '未中奖', color: colors.textFaint },
};

function Stamp({ isHit }: Pick<PostPredictions, 'isHit'>) {
  // An absent isHit and one without an entry both end as a falsy stamp.
  const stamp = isHit && stamps[isHit];
  if (!stamp) return null;
  return (
    <View style={[styles.stamp, { borderColor: stamp.color }]}>
      <View style={[styles.stampText, { borderColor: stamp.color }]}>
        <Text style={[styles.stampWord, { color: stamp.color }]}>{stamp.text}</Text>
      </View>
    </View>
  );
}

function Result({ isHit, nextOpenTime, point = 0, pointType }: PostPredictions) {
  switch (isHit) {
    case 'i': {
      // NaN means that there is no usable time; the sentence then ends after 为 instead of showing
      // a broken date.
      const time = drawTime(nextOpenTime);
      const text = `开奖时间为${Number.isNaN(time) ? '' : DateUtils.formatToChineseDateTime(time)}`;
      return <Text style={[styles.result, styles.waiting]}>{text}</Text>;
    }
    // Any pointType but "star", even a missing one, reads as 积分: a point of 50 without a type
    // gives 恭喜您获得50积分!
    case 'y':
      return (
        <Text
          style={[styles.result, styles.won]}
        >{`恭喜您获得${point}${pointType === 'star' ? '星星' : '积分'}!`}</Text>
      );
    case 'n':
      return <Text style={styles.result}>很遗憾本期未中奖，下期再接再厉吧！</Text>;
    default:
      return null;
  }
}

/**
 * The stamp's radius of 60 is half its side, which makes it a circle. The result line is centred
 * in height by a lineHeight equal to its height.
 */
const styles = scaled({
  card: {
    borderWidth: 2,
    borderRadius: 16,
    borderColor: colors.accent,
    backgroundColor: '#FFEED0',
    overflow: 'hidden',
  },
  tab: {
    alignSelf: 'flex-start',
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderBottomRightRadius: 16,
    backgroundColor: colors.accent,
  },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '700', color: colors.white },
  content: { minHeight: 150, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 20 },
  lines: { width: 480, gap: 10 },
  line: { fontSize: 30, lineHeight: 44, color: '#434343' },
  miss: { fontWeight: '600', color: colors.accent },
  hit: { color: colors.primary },
  stamp: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 5,
    borderRadius: 60,
    opacity: 0.85,
    transform: [{ rotate: '-18deg' }],
  },
  stampText: { borderTopWidth: 3, borderBottomWidth: 3, paddingVertical: 4 },
  stampWord: { fontSize: 28, lineHeight: 36, fontWeight: '700' },
  result: { height: 50, textAlign: 'center', fontSize: 26, lineHeight: 50, color: '#656565' },
  waiting: { color: colors.white, backgroundColor: '#FFC758' },
  won: { fontWeight: '700', color: colors.white, backgroundColor: colors.accent },
});
