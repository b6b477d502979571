import { list, record, text, values } from '../read';
import type { YesNoFlag } from './reply';

/** The site that this app serves. */
export type SiteConfigRecord = {
  templateId?: string;
  sketchCode?: string;
  websiteId?: string;
  domain?: string;
  userId?: string;
  manageSiteId?: string;
};

export const siteConfig = record<SiteConfigRecord>({
  templateId: text,
  sketchCode: text,
  websiteId: text,
  domain: text,
  userId: text,
  manageSiteId: text,
});

/** The site's hosts: business services and enciphered pictures. */
export type RouteList = { biz: string[]; msecret: string[] };

export const routeList = record<RouteList>({ biz: list(text), msecret: list(text) }, 'biz', 'msecret');

/** A web address of the site; types "p" and "b" are shown to users. */
export type DomainEntry = { type: string; url: string };

export const domainList = values(record<DomainEntry>({ type: text, url: text }, 'url'));

export type DomainChangeRecord = { contactType?: string };

export const domainChange = record<DomainChangeRecord>({ contactType: text });

/** One entry of a site directory. */
export type SiteRecord = {
  id?: number | string;
  siteId?: string;
  siteName?: string;
  siteLogo?: string;
  siteUrl1?: string;
  siteUrl?: string;
  /** The numeric game types that the site serves. */
  focusGameType?: string | (string | number)[];
  isHot?: YesNoFlag;
  isSelected?: YesNoFlag;
  isRecommended?: YesNoFlag;
};

export const site = record<SiteRecord>({
  siteId: text,
  siteName: text,
  siteLogo: text,
  siteUrl1: text,
  siteUrl: text,
});

export type AnnouncementRecord = {
  announcementId?: number | string | null;
  id?: number | string;
  title?: string;
  /** Short HTML text. */
  announcementDesc?: string;
  sort?: number;
  startTime?: string | number;
  endTime?: string | number;
  anStatus?: YesNoFlag;
  anTargets?: string[];
  /** Team announcements only: the member of the user's path that it is meant for. */
  anTeamUserId?: string | number;
};

export const announcement = record<AnnouncementRecord>({
  title: text,
  announcementDesc: text,
  anTargets: list(text),
});

/** One advert of a lottery. */
export type AdRecord = {
  id?: number | string;
  logo?: string;
  url?: string;
  sort?: number;
  status?: YesNoFlag;
  isDelete?: YesNoFlag;
  startTime?: string | number;
  endTime?: string | number;
};

export const advert = record<AdRecord>({ logo: text, url: text });
