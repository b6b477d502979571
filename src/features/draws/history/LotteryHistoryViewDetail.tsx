/*
 * Lays out a single draw on three cards: the balls, the size and parity of the special number and
 * of the total, and the readings of each normal number. The draw comes whole with the navigation,
 * so nothing is loaded here. Its last ball is taken as the special one and those before it as the
 * normal ones.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { DrawRow } from '@/components/lotteries/DrawRow';
import { drawDay, drawTitle } from '@/components/lotteries/drawTexts';
import { colors } from '@/lib/colors';
import type { DrawBall } from '@/lib/records';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Looked up by a ball's index, so index 0 reads "正一". The six characters cover six normal balls; a
 * seventh would find no name here.
 */
const PLACES = [...'一二三四五六'];
/**
 * A colour that isn't listed is shown by its own name, through the fallback in attributesOf.
 */
const WAVES: Record<string, string> = { red: '红波', blue: '蓝波', green: '绿波' };

/** One past draw with everything that people read into its numbers. */
export default observer(function LotteryHistoryViewDetail() {
  const { data: draw } = useParams<'LotteryHistoryViewDetail'>();
  // Opened without a draw, the screen shows an empty layout instead of failing on the fields read
  // below.
  if (!draw) return <CommonPageLayout />;

  const title = drawTitle(draw.issue);
  // Depends on the order of the balls as they were drawn: a list sorted for display would make the
  // wrong ball special.
  const special = draw.openCode?.at(-1);
  // Of seven balls, the first six. Without any balls this is an empty list, so the lines for
  // single numbers disappear while the fixed lines keep their labels with no value.
  const normal = draw.openCode?.slice(0, -1) ?? [];

  return (
    <CommonPageLayout title={title} contentContainerStyle={styles.content}>
      <View style={styles.card}>
        <View style={styles.header}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.day}>{drawDay(draw.openTime)}</Text>
        </View>
        <DrawRow balls={draw.openCode ?? []} style={styles.balls} />
      </View>

      <View style={styles.card}>
        <View style={styles.pair}>
          <Line label="特码单双">{special?.parity}</Line>
          <Line label="特码大小">{special?.size}</Line>
        </View>
        <View style={styles.pair}>
          <Line label="总和大小">{draw.totalSize}</Line>
          <Line label="总和单双">{draw.totalParity}</Line>
        </View>
      </View>

      <View style={styles.card}>
        <Line label="特码">{special?.value}</Line>
        <Line label="正码">{normal.map(({ value }) => value).join(', ')}</Line>
        {normal.map((ball, index) => (
          <Line key={index} label={`正${PLACES[index]}`}>
            {attributesOf(ball)}
          </Line>
        ))}
        {normal.map(({ value }, index) => (
          <Line key={index} label={`正${index + 1}特`}>
            {value}
          </Line>
        ))}
      </View>
    </CommonPageLayout>
  );
});

/**
 * A missing value leaves the label and its colon standing.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <Text style={styles.line}>
    {label}: <Text style={styles.value}>{children}</Text>
  </Text>
);

/** "小单, 合单, 尾大, 红波" */
const attributesOf = ({ size, parity, combinedParity, tailSize, color }: DrawBall) =>
  [size + parity, combinedParity, tailSize, WAVES[color] ?? color].join(', ');

/**
 * The flex of a line lets the two lines in a pair share its width equally.
 */
const styles = scaled({
  content: { paddingHorizontal: 20, paddingTop: 20, gap: 20 },
  card: { padding: 24, borderRadius: 16, backgroundColor: colors.white },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 30, fontWeight: '600', color: colors.text },
  day: { fontSize: 26, color: colors.textFaint },
  balls: {
    marginTop: 20,
    marginHorizontal: -8,
    padding: 14,
    borderWidth: pt(1),
    borderRadius: 16,
    borderColor: colors.line,
  },
  pair: { flexDirection: 'row' },
  line: { flex: 1, fontSize: 28, lineHeight: 56, color: colors.textSoft },
  value: { fontWeight: '700', color: colors.text },
});
