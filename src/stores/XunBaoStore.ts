import { makeAutoObservable } from 'mobx';

import type { RequestCallback, SiteRecord } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { get } from '@/services/client';
import { siteIdentity } from '@/services/siteIdentity';

import { attempt } from './attempt';
import { lastForumId } from './SingletonStore';

/** What the Treasure tab finds: sites and guarantee platforms. */
class Treasures {
  /** The recommended forum. */
  forumId = '';
  websiteList: SiteRecord[] = [];
  guaranteeList: SiteRecord[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  setForumId(id: string) {
    this.forumId = id;
  }

  setWebsiteList(list: SiteRecord[]) {
    this.websiteList = list;
  }

  setGuaranteeList(list: SiteRecord[]) {
    this.guaranteeList = list;
  }

  async requestForumList() {
    const url = entryUrl('forumListRequest', siteIdentity.manageSiteId, 'recommend/detail');
    const id = await lastForumId(url).catch(() => undefined);
    if (id) this.setForumId(id);
  }

  async requestWebsiteList(done?: (ok: boolean) => void) {
    await this.requestXunBaoWebsiteList(ok => done?.(ok));
  }

  async requestXunBaoWebsiteList(done?: RequestCallback<SiteRecord[]>) {
    const sites = await directory(entryUrl('websiteListRequest', siteIdentity.manageSiteId));
    this.setWebsiteList(sites ?? []);
    if (sites?.length) done?.(true, sites);
    else done?.(false, []);
  }

  /** A failed request keeps the platforms that are known. */
  async requestGuaranteeList(done?: RequestCallback<SiteRecord[]>) {
    const platforms = await directory(entryUrl('guaranteeListRequest', siteIdentity.manageSiteId));
    if (platforms) this.setGuaranteeList(platforms);
    if (platforms?.length) done?.(true, platforms);
    else done?.(false, []);
  }
}

/** The entries of a directory; nothing when the request failed. */
async function directory(url: string) {
  const outcome = await attempt(() => get<SiteRecord[]>(url));
  if (!outcome.ok) return undefined;
  return Array.isArray(outcome.data) ? outcome.data : [];
}

export const XunBaoStore = new Treasures();
