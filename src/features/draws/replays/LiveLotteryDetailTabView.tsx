/*
 * Draws a strip of tabs from a list of series and hands the pressed one back as a whole record.
 * Tabs works with keys and titles, so seriesCode serves as the key on the way in and is looked up
 * in tabData on the way out. A code that isn't found there falls back to selectedTab.
 */
import { colors } from '@/lib/colors';
import type { NewspaperSeries } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

type Props = {
  tabData: NewspaperSeries[];
  selectedTab: NewspaperSeries;
  /** Called for the selected tab too. */
  onTabPress: (tab: NewspaperSeries) => void;
};

export const LiveLotteryDetailTabView = ({ tabData, selectedTab, onTabPress }: Props) => (
  <Tabs
    tabs={tabData.map(({ seriesCode, seriesName }) => ({ key: seriesCode, title: seriesName }))}
    chosen={selectedTab.seriesCode}
    onPress={code => onTabPress(tabData.find(tab => tab.seriesCode === code) ?? selectedTab)}
    packed
    looks={styles}
  />
);

const styles = scaled({
  row: { height: 69, marginBottom: 10, backgroundColor: 'transparent' },
  tab: { paddingHorizontal: 20 },
  title: { fontSize: 36, color: colors.textFaint },
  chosenTitle: { color: colors.text },
  line: { display: 'none' },
});
