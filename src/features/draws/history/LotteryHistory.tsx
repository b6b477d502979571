import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { FlatNumberSortSheet } from '@/components/lotteries/FlatNumberSortSheet';
import { colors } from '@/lib/colors';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { BottomPicker } from '@/ui/dialogs/BottomPicker';
import { CalendarIcon } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { DrawDateCalendar } from './DrawDateCalendar';
import { DrawRecords } from './DrawRecords';
import { useDrawYear } from './useDrawYear';
import { useHistoryYears } from './useHistoryYears';

const TABS = ['开奖记录', '开奖日期'] as const;

/** The chosen lottery's past draws year by year, and the calendar of its draw days. */
export default observer(function LotteryHistory() {
  const code = LotteryStore.choseLotteryType ?? 'a6';
  const [tab, setTab] = useState<(typeof TABS)[number]>('开奖记录');
  const [showElements, setShowElements] = useState(true);
  const [isPickingYear, setPickingYear] = useState(false);
  const draws = useDrawYear(code);
  const { years, loadYears } = useHistoryYears(code);

  useFocusEffect(
    useCallback(() => {
      LotteryStore.setHistoryColorBallSortType('默认');
      setPickingYear(false);
      void loadYears();
      void LotteryStore.requestLotteryOpenTime(code);
    }, [code, loadYears]),
  );

  const pickYear = () => {
    setPickingYear(true);
    // They may have been missed without network.
    if (!years.length) void loadYears();
  };
  const yearButton = (
    <Touchable onPress={pickYear} role="button" aria-label="选择年份">
      <CalendarIcon size={calculateResponsiveWidth(56)} />
    </Touchable>
  );

  return (
    <CommonPageLayout
      title="历史开奖"
      scrollEnabled={false}
      rightComponent={tab === '开奖记录' ? yearButton : undefined}
    >
      <View style={styles.tabs} role="tablist">
        {TABS.map(name => (
          <Touchable key={name} style={styles.tab} onPress={() => setTab(name)} role="tab" aria-selected={tab === name}>
            <Text style={[styles.tabText, tab === name && styles.selectedTabText]}>{name}</Text>
            <View style={[styles.underline, tab === name && styles.selectedUnderline]} />
          </Touchable>
        ))}
      </View>

      {tab === '开奖记录' ? (
        <DrawRecords
          code={code}
          draws={draws}
          showElements={showElements}
          onToggleElements={() => setShowElements(!showElements)}
        />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false}>
          <Text style={styles.hint}>开奖日期对照表，可查看当月及下一个月的开奖日期</Text>
          <DrawDateCalendar code={code} />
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
          draws.pickYear(text.replace('年', ''));
        }}
      />
      <FlatNumberSortSheet />
    </CommonPageLayout>
  );
});

const styles = scaled({
  tabs: { flexDirection: 'row', backgroundColor: colors.white },
  tab: { flex: 1, height: 84, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 30, fontWeight: '400', color: colors.text },
  selectedTabText: { fontWeight: '600', color: colors.primary },
  underline: { position: 'absolute', bottom: 0, width: 60, height: 6, borderRadius: 3 },
  selectedUnderline: { backgroundColor: colors.primary },
  hint: { paddingVertical: 24, textAlign: 'center', fontSize: 26, color: colors.textSoft },
});
