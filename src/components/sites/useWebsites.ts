import { XunBaoStore } from '@/stores';
import { useSecondChance } from '@/ui/hooks/useSecondChance';
import { useLoad } from '@/ui/lists/useLoad';

/** The directory of sites. The first screen that needs it loads it for all; one that came empty is asked for again. */
export function useWebsites() {
  const { websiteList } = XunBaoStore;
  const websites = useLoad(XunBaoStore.requestXunBaoWebsiteList, '', websiteList.length ? websiteList : undefined);
  useSecondChance(websites.data?.length === 0, websites.reload);
  return websites;
}
