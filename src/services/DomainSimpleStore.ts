import { type DomainChangeRecord, type DomainEntry, siteConfig, type SiteConfigRecord } from '@/lib/records';

import { askAt, get } from './client';
import { BASE_URL_DOMAIN, setPkServiceUrl } from './settings';
import { siteIdentity } from './siteIdentity';
import { save } from './storage';

/** The site that this installation belongs to, and its addresses. Readers take the values of the moment. */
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

  async requestDomainList(domain: string) {
    const outcome = await askAt('domainListRequest', domain);
    if (outcome.ok && outcome.data) this.setDomainList(outcome.data);
    return outcome;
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

/** Whether a reply (or what was kept of one) names a site. */
export function hasSiteId(reply?: { success?: boolean; data?: SiteConfigRecord } | null) {
  const id = reply?.success === true && reply.data?.manageSiteId;
  return typeof id === 'string' && id !== '';
}

export const DomainSimpleStore = new SiteStore();
