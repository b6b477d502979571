import { XunBaoStore } from '@/stores';
import { useRetry } from '@/ui/hooks/useRetry';
import { useLoad } from '@/ui/lists/useLoad';

/** The directory of sites. The first screen that needs it loads it for all; one that came empty is asked for again. */
export function useWebsites() {
  const { websiteList } = XunBaoStore;
  const websites = useLoad(XunBaoStore.requestXunBaoWebsiteList, '', websiteList.length ? websiteList : undefined);
  useRetry(websites.data?.length === 0, websites.reload);
  return websites;
}
