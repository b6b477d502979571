/*
 * Shows the campaigns that the user has joined, for the lottery chosen in the bar. As on
 * CampaignExpert, that choice reaches the list through LotteryStore.
 */
import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { colors } from '@/lib/colors';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { CampaignList } from './CampaignList';

/** The campaigns that the user has entered. */
export default function MyCampaign() {
  return (
    <CommonPageLayout title="我的竞选" scrollEnabled={false}>
      <GameTypeBar look="chips" />
      <CampaignList call="getJoinCampaignWithUserRequest" tagColor={colors.primary} />
    </CommonPageLayout>
  );
}
