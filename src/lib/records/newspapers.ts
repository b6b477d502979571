import type { YesNoFlag } from './reply';

/**
 * One issue of a tip newspaper in the picture lists. The key-value lists and the business search name some members
 * differently; readers take the first that is present.
 */
export type NewspaperIssueItem = {
  targetId?: string;
  issueId?: string;
  title?: string;
  newspaperName?: string;
  newspaperCode?: string;
  annotateContent?: string;
  img?: { url: string }[] | string[];
  imgPath?: string;
  totalLikeCount?: number;
  likeCount?: number;
  likeNum?: number;
  serialName?: string;
  seriesName?: string;
  thumbnailImages?: { imgPath: string }[];
  issue?: number;
  year?: number;
  gameType?: number;
  seriesCode?: string;
  /** "no1" selects the other corner badge. */
  iconType?: string;
  isTop?: YesNoFlag;
  isSelected?: YesNoFlag;
  isRecommended?: YesNoFlag;
  isBloom?: YesNoFlag;
  isHot?: YesNoFlag;
  /** "a" marks an advert among the issues. */
  type?: string;
  siteUrl?: string;
};

/** One series of a lottery's picture library; the fixed menus have the same shape. */
export type NewspaperSeries = {
  seriesCode: string;
  seriesName: string;
  seriesShortName?: string;
  icon?: string | null;
  gameType?: number;
};

export type IssueEntry = { issue: number; issueShort: string; text: string };

/** The issues of one year. */
export type IssueYearGroup = { year: number; issues: IssueEntry[] };

/** What a newspaper search asks for. */
export type NewspaperIssueSearchParams = {
  page?: number;
  size?: number;
  seriesCode?: string;
  gameType?: number;
  issue?: number;
  year?: number;
  isColorful?: YesNoFlag;
  likeCount?: number;
  isBloom?: YesNoFlag;
  isRecommended?: YesNoFlag;
  isSelected?: YesNoFlag;
  isTop?: YesNoFlag;
  isHot?: YesNoFlag;
};

/** One post of the lottery forum. */
export type LotteryBettingPost = {
  id?: string;
  title?: string;
  postContent?: string;
  gameTypeName?: string;
  postYear?: number | string;
  postIssue?: number | string;
};
