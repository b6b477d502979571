/*
 * Switches one screen between two lists, the withdrawals of stars and the top-ups of points. The
 * open tab decides the page loader, the balance panel and the row component together, while the
 * period narrows whichever list is open. A withdrawal row can hand up a reason, which is kept in
 * state here and shown in a sheet.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { WithdrawalRecord } from '@/lib/records';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useGoBack } from '@/ui/screens/useGoBack';
import { scaled } from '@/ui/sizing';

import { BalancePanel } from '../BalancePanel';
import { NumberedTabs } from '../NumberedTabs';
import { PeriodBar } from '../PeriodBar';
import { RecordScroll } from '../RecordScroll';
import { TextSheet } from '../TextSheet';
import { useChosenList } from '../useChosenList';
import { useFreshBalance } from '../useFreshBalance';
import { topUpPages, withdrawalPages } from './paymentPages';
import { TopUpRow } from './TopUpRow';
import { WithdrawalRow } from './WithdrawalRow';

const TABS = ['我的星星', '我的积分'];
/**
 * STARS and POINTS are positions in TABS, so reordering the titles means changing these numbers
 * too.
 */
const STARS = 0;
const POINTS = 1;
/**
 * The chosen position goes to withdrawalPages or topUpPages without its title, so the order of the
 * titles matters.
 */
const PERIODS = ['全部', '近一个月', '近半年', '近一年'];

/** The user's stars with their withdrawals, and the points with what was paid for them. */
export default function AccountCenterView() {
  const navigation = useNavigation();
  const goBack = useGoBack();
  // The screen opens with the points, although their tab stands second.
  const { tab, period, visit, openTab, choosePeriod } = useChosenList(POINTS);
  // The loader and renderRow must both follow this flag. If they differed, a row would be given
  // records of the other kind.
  const isStars = tab === STARS;
  // Top-ups have no fields that withdrawals lack, so one type is enough.
  const pages = usePages<WithdrawalRecord>(isStars ? withdrawalPages(period) : topUpPages(period), { key: visit });
  // Closing resets only isOpen. The last reason stays in state, so the sheet keeps its text until
  // another row replaces it.
  const [failure, setFailure] = useState({ isOpen: false, reason: '' });
  useFreshBalance();
  useOnReturn(pages.revisit);

  const header = (
    <View style={styles.header}>
      <CustomBackButton onPress={goBack} />
      <NumberedTabs titles={TABS} chosen={tab} onPress={openTab} packed looks={tabLooks} />
      <View style={styles.side} />
    </View>
  );

  return (
    <CommonPageLayout headerComponent={header} scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      <RecordScroll
        pages={pages}
        head={
          isStars ? (
            <BalancePanel unit="stars" button="withdrawcash" onPress={() => navigation.navigate('Withdraw')} />
          ) : (
            <BalancePanel unit="points" button="point" onPress={() => navigation.navigate('TopUpCenter')} />
          )
        }
        bar={<PeriodBar titles={PERIODS} chosen={period} onPress={choosePeriod} />}
        renderRow={item =>
          isStars ? (
            <WithdrawalRow item={item} onExplain={reason => setFailure({ isOpen: true, reason })} />
          ) : (
            <TopUpRow item={item} />
          )
        }
      />
      <TextSheet
        visible={failure.isOpen}
        onClose={() => setFailure({ ...failure, isOpen: false })}
        title="提现说明"
        text={failure.reason}
      />
    </CommonPageLayout>
  );
}

const styles = scaled({
  header: {
    height: 88,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: colors.white,
  },
  // As wide as the arrow's place, so that the tabs stand in the middle.
  side: { width: 80 },
});

/**
 * The row is as high as the header, 88, so the tabs take up its full height.
 */
const tabLooks = scaled({
  row: { height: 88, gap: 56 },
  title: { fontSize: 32, color: colors.textFaint },
  chosenTitle: { fontSize: 34, color: colors.text },
});
