import type { SiteConfigRecord } from '@/lib/records';

/** Who this site is. The start fills it; addresses and headers read it at the moment of each request. */
export const siteIdentity: Required<SiteConfigRecord> = {
  templateId: '',
  sketchCode: '',
  websiteId: '',
  domain: '',
  userId: '',
  manageSiteId: '',
};
