import {
  type DomainChangeRecord,
  type DomainEntry,
  domainList,
  siteConfig,
  type SiteConfigRecord,
} from '@/lib/records';

import { askAt, get } from './client';
import { BACKUP_DOMAINS, BASE_URL_DOMAIN, setPkServiceUrl } from './settings';
import { siteIdentity } from './siteIdentity';
import { load, save } from './storage';

const DOMAIN_LIST = 'domainList';

/**
 * The site that this installation belongs to, and its addresses. They may change, so read them when they are needed.
 */
class SiteStore {
  domainSimple: SiteConfigRecord | null = null;
  domainList: DomainEntry[] = [];
  domainChange: DomainChangeRecord = {};

  get manageSiteId() {
    return siteIdentity.manageSiteId;
  }
  get websiteId() {
    return siteIdentity.websiteId;
  }
  get domain() {
    return siteIdentity.domain;
  }

  setData(record: SiteConfigRecord) {
    this.domainSimple = record;
    // Some sites name their domain with a scheme.
    const domain = (record.domain ?? '').replace(/^https?:\/\//, '');
    Object.assign(siteIdentity, record, { domain });
  }

  setDomainList(list: DomainEntry[]) {
    this.domainList = list;
  }

  setDomainChange(record: DomainChangeRecord) {
    this.domainChange = record;
  }

  /** Asks which site this app serves, and keeps the answer for every later start. */
  async requestDomainSimple(packageId: string, done: (ok: boolean) => void) {
    let found = false;
    try {
      const reply = await get(BASE_URL_DOMAIN + packageId, undefined, siteConfig);
      // Any server can answer 200, such as the log-in page of a hotel's network: only a site id makes it a site.
      found = hasSiteId(reply);
      if (found) {
        this.setData(reply.data!);
        void save('DomainSimple', JSON.stringify(reply));
      }
    } catch (error) {
      console.error('请求域名配置失败:', error);
    }
    done(found);
  }

  /** Loads the list that an earlier start has kept, for the day on which the site can't be reached. */
  async recallDomainList() {
    const kept = await keptDomainList();
    if (!this.domainList.length) this.setDomainList(kept);
  }

  async requestDomainList(domain: string) {
    const outcome = await askAt('domainListRequest', domain);
    if (outcome.ok && outcome.data?.length) {
      this.setDomainList(outcome.data);
      void save(DOMAIN_LIST, JSON.stringify(outcome.data));
    }
    return outcome;
  }

  /** Where the site can be found when others of its addresses fail. */
  get backupAddresses() {
    const shown = this.domainList.filter(({ type }) => type === 'p' || type === 'b').map(({ url }) => url);
    return shown.length ? shown : BACKUP_DOMAINS;
  }

  async requestDomainDetail(webDomain: string) {
    const outcome = await askAt('domainDetailRequest', webDomain);
    if (outcome.ok) setPkServiceUrl(outcome.data?.onlineServiceCode);
    return outcome;
  }

  async requestDomainChange(websiteId: string) {
    const outcome = await askAt('domainChangeRequest', websiteId);
    if (outcome.ok && outcome.data) this.setDomainChange(outcome.data);
    return outcome;
  }
}

/** What can't be read counts as nothing. */
async function keptDomainList() {
  try {
    return domainList(JSON.parse((await load(DOMAIN_LIST)) ?? 'null')) ?? [];
  } catch {
    return [];
  }
}

/** Whether a reply (or what was kept of one) names a site. */
export function hasSiteId(reply?: { success?: boolean; data?: SiteConfigRecord } | null) {
  const id = reply?.success === true && reply.data?.manageSiteId;
  return typeof id === 'string' && id !== '';
}

export const DomainSimpleStore = new SiteStore();
