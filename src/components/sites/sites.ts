import type { SiteRecord } from '@/lib/records';
import { holds } from '@/lib/texts';
import { VelToast } from '@/ui/overlays/Toast';
import { openLink } from '@/ui/sharing/openLink';

/** The sites of a directory that serve a lottery; none while no lottery is known. */
export const sitesFor = (gameType: number | undefined, sites: SiteRecord[]) =>
  gameType ? sites.filter(({ focusGameType }) => holds(focusGameType, gameType)) : [];

export const siteKey = ({ siteId, id }: SiteRecord, index: number) => String(siteId ?? id ?? index);

/** Opens a site outside the app. */
export async function openSite({ siteUrl1 }: SiteRecord) {
  if (siteUrl1?.trim() && !(await openLink(siteUrl1))) VelToast.toast('无法打开链接');
}
