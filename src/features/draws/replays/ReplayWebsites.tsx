/*
 * Shows the sites of one lottery in a grid below the given header. The directory comes from
 * useWebsites, sitesFor picks from it by gameType, and wholeList joins the result with the state
 * of the request for SiteGrid. Until there is data, the choice is made from an empty list.
 */
import type { ReactElement } from 'react';

import { SiteGrid } from '@/components/sites/SiteGrid';
import { openSite, sitesFor } from '@/components/sites/sites';
import { useWebsites } from '@/components/sites/useWebsites';
import type { SiteRecord } from '@/lib/records';
import { wholeList } from '@/ui/lists/wholeList';

type Props = {
  gameType: number;
  header: ReactElement;
  /** Called before a site opens. */
  onLeave: () => void;
};

/** The sites that serve a lottery. */
export function ReplayWebsites({ gameType, header, onLeave }: Props) {
  const websites = useWebsites();
  const open = (site: SiteRecord) => {
    onLeave();
    void openSite(site);
  };
  return (
    <SiteGrid
      sites={wholeList(sitesFor(gameType, websites.data ?? []), websites)}
      emptyText="暂无数据～"
      header={header}
      onSitePress={open}
    />
  );
}
