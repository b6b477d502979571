import type { DomainEntry, SiteConfigRecord } from '@/lib/records';

export const SITE = {
  templateId: 't1',
  sketchCode: 's1',
  websiteId: 'w1',
  domain: 'xinghe.example',
  userId: '1',
  manageSiteId: '88',
} satisfies SiteConfigRecord;

/** The site's web addresses by type. */
export const DOMAINS: DomainEntry[] = [
  { type: 'p', url: 'xinghe88.example' },
  { type: 'p', url: 'xinghe66.example' },
  { type: 'b', url: 'xh-backup.example' },
  { type: 'i', url: 'invite.xinghe.example' },
];

export const CONTACT = 'help@xinghe.example';

/** The forum whose posts stand beside the live draw. */
export const LOTTERY_FORUM = 'f-lottery';
export const RECOMMENDED_FORUM = 'recommend';

/** The keys of enciphered pictures by the id that stands in their paths. */
export const PICTURE_KEYS: Record<string, string> = { '351971': '9c2d80fa71b4e0d3' };
