/*
 * Draws the rows for a lottery, a series and a newspaper, and keeps none of the choices itself:
 * values come in as props, taps go out through callbacks, and the owner must pass the new values
 * back. The series is picked in a filter sheet that this component opens, the newspaper wherever
 * `onNewspaper` leads. The lottery is different, as the selector stores it for the rooms' pages
 * before `onLottery` hears of it.
 */
import type { Ref } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { LotteryTypeCode, NewspaperSeries } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useFilterSheet } from '../newspapers/useFilterSheet';
import { RequiredLabel } from './RequiredLabel';
import { type RoomLotteryHandle, RoomLotteryTypeSelector } from './RoomLotteryTypeSelector';

type Props = {
  labels: { lottery: string; series: string; newspaper: string };
  seriesName: string;
  /**
   * Handed to the filter sheet when it opens; may be missing.
   */
  seriesCode?: string;
  /** Empty while no newspaper is chosen. */
  newspaperName: string;
  onLottery?: (code: LotteryTypeCode) => void;
  onSeries: (series: NewspaperSeries) => void;
  /** Leads to where a newspaper is chosen. */
  onNewspaper: () => void;
  /**
   * Can only be called while there is a newspaper name, since its button is drawn only then.
   */
  onClear: () => void;
  /**
   * Lets the owner choose a lottery from code with `clickType`, which skips the throttle that taps
   * go through.
   */
  lotteries?: Ref<RoomLotteryHandle>;
};

/** What a voice room talks about: a lottery, a newspaper series and, if wanted, one newspaper. */
export function RoomPaperFields(props: Props) {
  const { labels, seriesName, seriesCode, newspaperName, onLottery, onSeries, onNewspaper, onClear, lotteries } = props;
  // The sheet can also report null, for no filter. That is ignored, so the series stays as it was.
  const filter = useFilterSheet({
    searchList: found => found && onSeries(found.seriesCodeData),
    whichShowParams: ONLY_SERIES,
  });
  // The clear button lies beside the newspaper row and not in it, so a tap on it doesn't call
  // `onNewspaper` too. `!!` turns an empty name into false, which keeps a bare string out of the
  // View.
  return (
    <>
      <View style={styles.lotteries}>
        <View style={styles.label}>
          <RequiredLabel text={labels.lottery} />
        </View>
        <RoomLotteryTypeSelector ref={lotteries} selectedAction={onLottery} />
      </View>
      <Touchable exact throttle={1000} style={styles.row} role="button" onPress={() => filter.open(seriesCode)}>
        <RequiredLabel text={labels.series} />
        <Text style={[styles.value, styles.chosen]} numberOfLines={2}>
          {seriesName}
        </Text>
        <ChevronIcon size={ARROW} />
      </Touchable>
      <View>
        <Touchable exact throttle={1000} style={styles.row} role="button" onPress={onNewspaper}>
          <Text style={styles.name}>{labels.newspaper}</Text>
          <Text style={[styles.value, !!newspaperName && styles.chosen]} numberOfLines={2}>
            {newspaperName || '请选择'}
          </Text>
          <ChevronIcon size={ARROW} />
        </Touchable>
        {!!newspaperName && (
          <Button look="plain" title="清除" style={styles.clear} titleStyle={styles.clearText} onPress={onClear} />
        )}
      </View>
      {filter.sheet}
    </>
  );
}

/**
 * Outside the component, so that each render passes the same object.
 */
const ONLY_SERIES = { issue: false, color: false, tag: false, showAllSeries: true };
const ARROW = calculateResponsiveWidth(40);

/**
 * Rows have a minimum height because values may take two lines: one line needs 42 + 2 × 16 = 74
 * and gets 100, two need 84 + 32 = 116 and make the row grow.
 */
const styles = scaled({
  lotteries: { paddingVertical: 24, gap: 20, borderRadius: 20, backgroundColor: colors.white },
  label: { paddingHorizontal: 28 },
  row: {
    minHeight: 100,
    paddingVertical: 16,
    paddingLeft: 28,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  name: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  value: { flex: 1, textAlign: 'right', fontSize: 30, lineHeight: 42, color: colors.textFaint },
  chosen: { fontWeight: '700', color: colors.primary },
  clear: { height: 60, paddingHorizontal: 16, alignSelf: 'flex-end' },
  clearText: { fontSize: 28, fontWeight: '400', color: ColorConfig.findColor('alertView_confirm_color') },
});
