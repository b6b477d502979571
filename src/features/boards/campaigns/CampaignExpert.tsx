import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { View } from 'react-native';

import own from '@assets/taoliao/taoliao_apply_expert.png';
import { GameTypeTabBar } from '@/components/lotteries/GameTypeTabBar';
import { whenSignedIn } from '@/components/people/whenSignedIn';
import { colors } from '@/lib/colors';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { HeaderButton } from '../HeaderButton';
import { CampaignList } from './CampaignList';

/** The campaigns of a lottery, in which members earn the standing of an expert. */
export default function CampaignExpert() {
  const navigation = useNavigation();
  const ownCampaigns = (
    <HeaderButton
      icon={<Image source={own} style={styles.icon} />}
      title="我的竞选"
      onPress={() => whenSignedIn(() => navigation.navigate('MyCampaign'))}
    />
  );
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
  icon: { width: 40, height: 40 },
  lotteries: { borderBottomWidth: 10, borderBottomColor: colors.line, backgroundColor: colors.white },
});
