import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { NewspaperSeries } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  tabData: NewspaperSeries[];
  selectedTab: NewspaperSeries;
  /** Called for the selected tab too. */
  onTabPress: (tab: NewspaperSeries) => void;
};

export const LiveLotteryDetailTabView = ({ tabData, selectedTab, onTabPress }: Props) => (
  <View style={styles.row} role="tablist">
    {tabData.map(tab => {
      const isSelected = tab.seriesCode === selectedTab.seriesCode;
      return (
        <Touchable
          key={tab.seriesCode}
          style={styles.tab}
          role="tab"
          aria-selected={isSelected}
          onPress={() => onTabPress(tab)}
        >
          <Text style={[styles.name, isSelected && styles.selectedName]}>{tab.seriesName}</Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = scaled({
  row: { height: 69, flexDirection: 'row', marginBottom: 10 },
  tab: { justifyContent: 'center', paddingHorizontal: 20 },
  name: { fontSize: 36, fontWeight: '400', color: colors.textFaint },
  selectedName: { fontWeight: '600', color: colors.text },
});
