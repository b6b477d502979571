import type { DomainChangeRecord, DomainEntry, SiteConfigRecord } from '@/lib/records';

import { entryUrl } from './apiTable';
import { get } from './client';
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
      const reply = await get<SiteConfigRecord>(BASE_URL_DOMAIN + packageId);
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
    await this.load<Record<string, DomainEntry>>(entryUrl('domainListRequest', domain), '请求域名列表失败:', data =>
      this.setDomainList(Object.values(data).filter(entry => entry?.url)),
    );
  }

  async requestDomainDetail(webDomain: string) {
    await this.load<{ onlineServiceCode?: string }>(
      entryUrl('domainDetailRequest', webDomain),
      '请求域名详情失败:',
      data => setPkServiceUrl(data.onlineServiceCode),
    );
  }

  async requestDomainChange(websiteId: string) {
    await this.load<DomainChangeRecord>(entryUrl('domainChangeRequest', websiteId), '请求域名变更失败:', data =>
      this.setDomainChange(data),
    );
  }

  private async load<T extends object>(url: string, warning: string, take: (data: T) => void) {
    try {
      const { success, data } = await get<T>(url);
      if (success && data && typeof data === 'object') take(data);
    } catch (error) {
      console.error(warning, error);
    }
  }
}

/** Whether a reply (or what was kept of one) names a site. */
export function hasSiteId(reply?: { success?: boolean; data?: SiteConfigRecord } | null) {
  const id = reply?.success === true && reply.data?.manageSiteId;
  return typeof id === 'string' && id !== '';
}

export const DomainSimpleStore = new SiteStore();
