/*
 * Lists campaigns through the request that the page names, for the lottery chosen in LotteryStore.
 * Being an observer, it renders again when that choice changes and hands ListView the new tab. A
 * press opens the campaign's detail page.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { ListView } from '@/components/predictions/ListView';
import { CommonString } from '@/lib/constants';
import type { CampaignRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { scaled } from '@/ui/sizing';

import { CampaignExpertItem } from './CampaignExpertItem';

/**
 * The request decides which campaigns appear: those on offer, or those the user has joined.
 */
type Props = { call: 'CampaignExpertListRequest' | 'getJoinCampaignWithUserRequest'; tagColor: string };

/** Campaigns of the lottery that is chosen for the whole app. */
export const CampaignList = observer(function CampaignList({ call, tagColor }: Props) {
  const navigation = useNavigation();
  // The state goes along with the id because the detail page picks its request by it before
  // anything has loaded.
  const open = ({ campaignId, isInProgress }: CampaignRecord) =>
    navigation.navigate('CampaignExpertDetail', { campaignId, isInProgress });
  return (
    <ListView
      call={call}
      tab={LotteryStore.choseGameType?.gameType}
      waiting={CommonString.LoadMoreList}
      keyOf={({ campaignId = '' }) => String(campaignId)}
      renderItem={({ item }) => <CampaignExpertItem item={item} onPress={open} tagColor={tagColor} />}
      contentContainerStyle={styles.list}
    />
  );
});

const styles = scaled({ list: { gap: 20, padding: 20 } });
