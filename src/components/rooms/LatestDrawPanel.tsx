/*
 * Draws a card over a room with the chosen lottery's name, its latest issue and its balls, plus
 * buttons to switch the lottery and to fold the balls away. The choice lives in LotteryStore, and
 * the panel hands its code down to the heading and the balls. The heading reads the draw straight
 * from the store, while the balls get theirs from useLatestDraw, so folding the balls leaves the
 * heading in place.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { RetryLine } from '@/ui/lists/RetryLine';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { DrawRow } from '../lotteries/DrawRow';
import { LotterySwitchModal } from '../lotteries/LotterySwitchModal';
import { useLatestDraw } from '../lotteries/useLatestDraw';

type Props = {
  /** Hide the panel with this and keep it mounted, so that it stays folded or open. */
  visible: boolean;
  /** Points from the top of the page. */
  topOffset?: number;
};

/** The latest draw of the chosen lottery over a room, live while it is being made. */
export const LatestDrawPanel = observer(function LatestDrawPanel({ visible, topOffset = 0 }: Props) {
  // Both states belong to the panel and not to what it draws, so they survive while `visible` is
  // false.
  const [isOpen, setOpen] = useState(true);
  const [isSwitching, setSwitching] = useState(false);
  const { choseGameType, choseLotteryType } = LotteryStore;
  // Must stay below the hooks, since React needs the same hooks in each render. Nothing is drawn
  // before a lottery is chosen either.
  if (!visible || !choseLotteryType) return null;
  // The outer View spans the whole width, so "box-none" lets touches beside the card reach the
  // room below. `key` mounts new Balls for another lottery, so nothing of the previous one's state
  // carries over. Folding unmounts Balls, and its hook with it.
  return (
    <View style={[styles.place, { top: topOffset }]} pointerEvents="box-none">
      <View style={styles.card} role="region" aria-label="最新开奖">
        <View style={styles.head}>
          <Text style={styles.lottery} numberOfLines={1}>
            {choseGameType?.gameTypeLongName || choseGameType?.gameTypeShortName}
          </Text>
          <DrawnIssue code={choseLotteryType} />
          <Touchable role="button" onPress={() => setSwitching(true)}>
            <Text style={styles.change}>⟳ 平台切换</Text>
          </Touchable>
        </View>
        {isOpen && <Balls key={choseLotteryType} code={choseLotteryType} />}
        <Touchable
          style={styles.fold}
          role="button"
          aria-label={isOpen ? '收起' : '展开'}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
        >
          <ChevronIcon size={calculateResponsiveWidth(40)} direction={isOpen ? 'up' : 'down'} />
        </Touchable>
      </View>
      <LotterySwitchModal visible={isSwitching} onClose={() => setSwitching(false)} />
    </View>
  );
});

type DrawProps = { code: LotteryTypeCode };

const DrawnIssue = observer(function DrawnIssue({ code }: DrawProps) {
  // Without a draw for this code the text is just 开奖结果, with no issue number.
  const draw = LotteryStore.latest.of(code);
  return (
    <Text style={styles.text}>
      {draw ? (
        <>
          第<Text style={styles.issue}>{getShortIssue(draw.issue, code)}</Text>期开奖结果
        </>
      ) : (
        '开奖结果'
      )}
    </Text>
  );
});

const Balls = observer(function Balls({ code }: DrawProps) {
  const { draw, failed, reload } = useLatestDraw(code);
  // Balls win over a failure: if a draw is there and `failed` is set too, the balls stay and no
  // retry line shows. A draw whose openCode is still empty counts as missing, so it shows the
  // spinner, or the retry line after a failure.
  return (
    <View style={styles.balls}>
      {draw?.openCode.length ? (
        <DrawRow balls={draw.openCode} live size={72} />
      ) : failed ? (
        <RetryLine onRetry={reload} />
      ) : (
        <Spinner />
      )}
    </View>
  );
});

/**
 * `place` is absolute, so the panel covers the page and doesn't push its content down.
 */
const styles = scaled({
  place: { position: 'absolute', left: 0, right: 0, zIndex: 100, paddingHorizontal: 20, paddingTop: 10 },
  card: {
    paddingTop: 15,
    borderWidth: pt(1),
    borderColor: colors.line,
    borderRadius: 16,
    backgroundColor: colors.white,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.12)',
  },
  head: { paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  lottery: { flexShrink: 1, fontSize: 28, lineHeight: 40, fontWeight: '500', color: colors.text },
  text: { fontSize: 28, lineHeight: 40, color: colors.text },
  issue: { fontWeight: '700', color: colors.accent },
  change: { fontSize: 26, lineHeight: 40, color: colors.primary },
  balls: { marginTop: 14, marginHorizontal: 20 },
  fold: { alignSelf: 'center', paddingVertical: 6 },
});
