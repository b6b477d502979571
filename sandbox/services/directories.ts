/** Lists of other sites, and the official channels. */
import type { SiteRecord } from '@/lib/records';

import { value } from '../calls';
import { lotteries } from '../draws';
import { FORUM_SITES, GUARANTEE_SITES, WEBSITE_SITES } from '../seeds/directories';
import { addressOf } from '../server';

/**
 * Each site is copied, so the seed records stay as they are. The two addresses come after the
 * spread and so replace any the record has.
 */
const withAddress = (sites: SiteRecord[]) =>
  sites.map(site => ({ ...site, siteUrl1: `${addressOf('web')}/partner/${site.siteId}`, siteUrl: '' }));

value('/tk/bbsSiteList/:site', () => withAddress(FORUM_SITES));
value('/tk/websiteList/:site', () => withAddress(WEBSITE_SITES));
value('/tk/guarantee/:site', () => withAddress(GUARANTEE_SITES));

// One channel for each lottery, keyed by its code, so a lottery added to the list gets its entry
// here too.
value('/chat/telegramUrlList', () =>
  Object.fromEntries(lotteries.map(({ gameTypeCode }) => [gameTypeCode, `https://t.me/example_${gameTypeCode}`])),
);
