/*
 * Shows the campaigns of one lottery below a bar of lottery tabs. The bar and the list are not
 * wired to each other here: CampaignList reads the chosen lottery from LotteryStore, so no prop
 * carries the choice. The header button leads to the campaigns that the user has entered.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { GameTypeTabBar } from '@/components/lotteries/GameTypeTabBar';
import { colors } from '@/lib/colors';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { CampaignList } from './CampaignList';
import { OwnEntriesButton } from './OwnEntriesButton';

/** The campaigns of a lottery, in which members earn the standing of an expert. */
export default function CampaignExpert() {
  const navigation = useNavigation();
  // Built by OwnEntriesButton, which hands the navigation to whenSignedIn instead of running it at
  // once.
  const ownCampaigns = <OwnEntriesButton title="我的竞选" onPress={() => navigation.navigate('MyCampaign')} />;
  return (
    <CommonPageLayout title="竞选专家" rightComponent={ownCampaigns} scrollEnabled={false}>
      <View style={styles.lotteries}>
        <GameTypeTabBar containerBackgroundColor={colors.white} />
      </View>
      <CampaignList call="CampaignExpertListRequest" tagColor={colors.danger} />
    </CommonPageLayout>
  );
}

const styles = scaled({
  lotteries: { borderBottomWidth: 10, borderBottomColor: colors.line, backgroundColor: colors.white },
});
