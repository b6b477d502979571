import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useState } from 'react';

import { SiteGrid } from '@/components/sites/SiteGrid';
import { openSite, sitesFor } from '@/components/sites/sites';
import type { SiteRecord } from '@/lib/records';
import { XunBaoStore } from '@/stores';

type Props = {
  gameType: number;
  header: ReactElement;
  /** A site is about to open. */
  onLeave: () => void;
};

/** The sites that serve a lottery. */
export const ReplayWebsites = observer(function ReplayWebsites({ gameType, header, onLeave }: Props) {
  const [loading, setLoading] = useState(!XunBaoStore.websiteList.length);
  useEffect(() => {
    if (!XunBaoStore.websiteList.length) void XunBaoStore.requestWebsiteList(() => setLoading(false));
  }, []);

  const open = (site: SiteRecord) => {
    onLeave();
    void openSite(site);
  };
  return (
    <SiteGrid
      sites={sitesFor(gameType, XunBaoStore.websiteList)}
      loading={loading}
      emptyText="暂无数据～"
      header={header}
      onSitePress={open}
    />
  );
});
