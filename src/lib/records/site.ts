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

/** The site's hosts: business services and enciphered pictures. */
export type RouteList = { biz: string[]; msecret: string[] };

/** A web address of the site; types "p" and "b" are shown to users. */
export type DomainEntry = { type: string; url: string };

export type DomainChangeRecord = { contactType?: string };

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
