/*
 * Puts two views of one lottery behind tabs: its draws of a year, and the calendar of draw days.
 * The state of both lives in this screen, so the year and the toggled elements outlast a change of
 * tab. The year picker is opened from the title bar, takes its choices from useHistoryYears and
 * hands the picked one to the draws. Draw days are requested here, but the calendar reads them
 * from the store.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView } from 'react-native';

import { DrawRecords } from '@/components/lotteries/DrawRecords';
import { FlatNumberSortSheet } from '@/components/lotteries/FlatNumberSortSheet';
import { useDrawYear } from '@/components/lotteries/useDrawYear';
import { colors } from '@/lib/colors';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { BottomPicker } from '@/ui/dialogs/BottomPicker';
import { CalendarIcon } from '@/ui/icons/icons';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';
import { Text } from '@/ui/Text';

import { DrawDateCalendar } from './DrawDateCalendar';
import { useHistoryYears } from './useHistoryYears';

type Tab = 'records' | 'dates';

/**
 * The keys are compared with the chosen tab below; the titles are just for show.
 */
const TABS: { key: Tab; title: string }[] = [
  { key: 'records', title: '开奖记录' },
  { key: 'dates', title: '开奖日期' },
];

/** The chosen lottery's past draws year by year, and the calendar of its draw days. */
export default observer(function LotteryHistory() {
  const navigation = useNavigation();
  // Falls back to "a6" while no lottery is chosen, so the hooks below get a code in any case.
  const code = LotteryStore.choseLotteryType ?? 'a6';
  const [tab, setTab] = useState<Tab>('records');
  const [showElements, setShowElements] = useState(true);
  const [isPickingYear, setPickingYear] = useState(false);
  const draws = useDrawYear(code);
  const { years, reload: reloadYears } = useHistoryYears(code);
  // Just the failure and the reload are used from this, for the calendar's retry line.
  const drawDays = useLoad(() => LotteryStore.requestLotteryOpenTime(code), code);

  // The empty dependency list keeps the callback the same between renders. With a new function
  // each time, the effect would run again on each render and close the picker as soon as it
  // opened.
  useFocusEffect(
    useCallback(() => {
      // The sort type lives in the store and would otherwise carry over from an earlier visit.
      LotteryStore.setHistoryColorBallSortType('默认');
      setPickingYear(false);
    }, []),
  );

  // The sheet opens without waiting for the years; its list fills once they are loaded.
  const pickYear = () => {
    setPickingYear(true);
    // The years may have failed to load without network.
    if (!years.length) void reloadYears();
  };
  // Shown with the records alone, since the calendar has no year to pick.
  const yearButton = (
    <Touchable onPress={pickYear} role="button" aria-label="选择年份">
      <CalendarIcon size={calculateResponsiveWidth(56)} />
    </Touchable>
  );

  return (
    <CommonPageLayout
      title="历史开奖"
      scrollEnabled={false}
      rightComponent={tab === 'records' ? yearButton : undefined}
    >
      <Tabs tabs={TABS} chosen={tab} onPress={setTab} />

      {tab === 'records' ? (
        <DrawRecords
          code={code}
          draws={draws}
          showElements={showElements}
          onToggleElements={() => setShowElements(!showElements)}
          onPress={data => navigation.navigate('LotteryHistoryViewDetail', { data })}
        />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false}>
          <Text style={styles.hint}>开奖日期对照表，可查看当月及下一个月的开奖日期</Text>
          <DrawDateCalendar code={code} onRetry={drawDays.failed ? drawDays.reload : undefined} />
          <SystemBarRoom />
        </ScrollView>
      )}

      <BottomPicker
        visible={isPickingYear}
        title="选择年份"
        data={years.map(year => `${year}年`)}
        selectedValue={draws.year && `${draws.year}年`}
        onCancel={() => setPickingYear(false)}
        onConfirm={text => {
          setPickingYear(false);
          // The sheet shows and returns years with their suffix, so "2024年" has to become "2024"
          // again.
          draws.pickYear(text.replace('年', ''));
        }}
      />
      <FlatNumberSortSheet />
    </CommonPageLayout>
  );
});

const styles = scaled({
  hint: { paddingVertical: 24, textAlign: 'center', fontSize: 26, color: colors.textSoft },
});
