/*
 * Shows a balance above the list of its changes, narrowed by a tab and a period. Both choices go
 * into the request that pagesOf builds, and visit is the key that usePages gets along with it.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { BalancePanel, type Unit } from '../BalancePanel';
import { NumberedTabs } from '../NumberedTabs';
import { PeriodBar } from '../PeriodBar';
import { boundsOf } from '../periods';
import type { PointButtonType } from '../PointButton';
import { RecordScroll } from '../RecordScroll';
import { useChosenList } from '../useChosenList';
import { useFreshBalance } from '../useFreshBalance';
import { ScoreChangeRecordItem } from './ScoreChangeRecordItem';

type Props = {
  title: string;
  unit: Unit;
  call: 'userScoreListRequest' | 'userScoreStarListRequest';
  /** What was gained, and what was spent. */
  tabs: readonly [string, string];
  button: PointButtonType;
  onButtonPress: () => void;
  /** A tap on the chosen tab or period loads the list again. */
  reloads?: boolean;
};

/**
 * Only the chosen position reaches boundsOf, not the title, so the order here has to fit the one
 * that boundsOf expects.
 */
const PERIODS = ['全部', '近一个月', '近半年', '近一个年'];

/** The user's points or stars, and every change of them. */
export function LedgerScreen({ title, unit, call, tabs, button, onButtonPress, reloads = false }: Props) {
  const { tab, period, visit, openTab, choosePeriod } = useChosenList(0);
  const load = pagesOf(call, now => {
    // Missing bounds become empty strings, so both fields are in the request for each period. Tabs
    // count from 0 but the request's type from 1: the first tab asks for type 1, the second for
    // type 2.
    const [startTime = '', endTime = ''] = boundsOf(period, now);
    return { type: tab + 1, startTime, endTime };
  });
  const pages = usePages(load, { key: visit });
  useFreshBalance();
  useOnReturn(pages.revisit);

  // Without reloads, a tap on what is already chosen stops at the condition: with tab 0 open,
  // pressing 0 gives false and openTab isn't called.
  const bar = (
    <View>
      <NumberedTabs titles={tabs} chosen={tab} onPress={pressed => (reloads || pressed !== tab) && openTab(pressed)} />
      <PeriodBar
        titles={PERIODS}
        chosen={period}
        onPress={pressed => (reloads || pressed !== period) && choosePeriod(pressed)}
      />
    </View>
  );

  return (
    <CommonPageLayout title={title} scrollEnabled={false} contentBackgroundColor={colors.white}>
      <RecordScroll
        pages={pages}
        head={<BalancePanel unit={unit} button={button} onPress={onButtonPress} />}
        bar={bar}
        renderRow={item => <ScoreChangeRecordItem item={item} tabIndex={tab} />}
      />
    </CommonPageLayout>
  );
}
