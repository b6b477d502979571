/*
 * Loads the recommended forum, the sites and the guarantee platforms of the managed site into one
 * observable store. Each request stores its result through a setter and then returns or reports
 * how it went. The two lists treat a failure differently: the sites are emptied, the platforms
 * stay.
 */
import { makeAutoObservable } from 'mobx';

import { complete, type RequestCallback, type SiteRecord } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { askAt } from '@/services/client';
import { siteIdentity } from '@/services/siteIdentity';

import { lastForumId } from './SingletonStore';

/** What the Treasure tab finds: sites and guarantee platforms. */
class Treasures {
  /** The recommended forum. */
  forumId = '';
  websiteList: SiteRecord[] = [];
  guaranteeList: SiteRecord[] = [];

  constructor() {
    // Only replacing a list is observed, because its contents are not made observable; pushing
    // into it would update no observer.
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
    const url = entryUrl('forumListRequest', siteIdentity.manageSiteId, 'recommend', 'detail');
    // A failed lookup counts as no forum, so the earlier id stays.
    const id = await lastForumId(url).catch(() => undefined);
    if (id) this.setForumId(id);
  }

  async requestWebsiteList(done?: (ok: boolean) => void) {
    const outcome = await this.requestXunBaoWebsiteList();
    // The inner call has already replaced the list, so this tells whether the new one has entries.
    done?.(this.websiteList.length > 0);
    return outcome;
  }

  async requestXunBaoWebsiteList(done?: RequestCallback<SiteRecord[]>) {
    const outcome = await askAt('websiteListRequest', siteIdentity.manageSiteId);
    const sites = (outcome.ok && outcome.data) || [];
    this.setWebsiteList(sites);
    complete(done, sites.length > 0, sites);
    // The service answers nothing for a site without a directory.
    return outcome.ok ? { ...outcome, data: sites } : outcome;
  }

  /** A failed request keeps the platforms that are known. */
  async requestGuaranteeList(done?: RequestCallback<SiteRecord[]>) {
    const outcome = await askAt('guaranteeListRequest', siteIdentity.manageSiteId);
    // An empty list from a successful call replaces the known platforms, while undefined marks a
    // failure and leaves them.
    const platforms = outcome.ok ? (outcome.data ?? []) : undefined;
    if (platforms) this.setGuaranteeList(platforms);
    complete(done, !!platforms?.length, platforms || []);
    return outcome;
  }
}

export const XunBaoStore = new Treasures();
