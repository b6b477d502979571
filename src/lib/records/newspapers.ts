import { line, list, number, type Reader, record, table, text, textOrNumber, values } from '../read';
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
  issue?: string;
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

/** The key-value lists and the search name it differently. */
export const newspaperId = ({ targetId, issueId }: NewspaperIssueItem) => targetId || issueId;

/** The paths of its pictures. */
export const newspaperPictures = ({ img }: Pick<NewspaperIssueItem, 'img'>) =>
  (img ?? []).map(picture => (typeof picture === 'string' ? picture : picture.url));

/** Some lists hold pictures as records, some as paths. */
const pictures = (value: unknown) =>
  list(text)(Array.isArray(value) ? value.map(each => (each as { url?: unknown } | null)?.url ?? each) : value);

export const newspaperIssue = record<NewspaperIssueItem>({
  targetId: text,
  issueId: text,
  title: text,
  newspaperName: text,
  newspaperCode: text,
  annotateContent: text,
  img: pictures,
  imgPath: text,
  serialName: text,
  seriesName: text,
  thumbnailImages: list(record<{ imgPath: string }>({ imgPath: text }, 'imgPath')),
  issue: text,
  year: number,
  seriesCode: text,
  siteUrl: text,
});

/** A newspaper among those that a user keeps, likes or has read. Some lists say `id`, `title` and `coverImg`. */
export type IssueSummaryRecord = {
  issueId?: string;
  id?: string;
  newspaperName?: string;
  title?: string;
  imgPath?: string;
  coverImg?: string;
  /** In milliseconds, or as a text. */
  createTime?: number | string;
  updateTime?: number | string;
  gameTypeCode?: string;
  gameType?: number | string;
};

export const issueSummary = record<IssueSummaryRecord>({
  issueId: text,
  id: text,
  newspaperName: text,
  title: text,
  imgPath: text,
  coverImg: text,
  createTime: textOrNumber,
  updateTime: textOrNumber,
  gameTypeCode: text,
  gameType: textOrNumber,
});

/** One series of a lottery's picture library; the fixed menus have the same shape. */
export type NewspaperSeries = {
  seriesCode: string;
  seriesName: string;
  seriesShortName?: string;
  icon?: string | null;
  gameType?: number;
};

export const newspaperSeries = record<NewspaperSeries>(
  { seriesCode: text, seriesName: text, seriesShortName: text, icon: text },
  'seriesCode',
  'seriesName',
);

/** How many newspapers a series has. */
type SeriesCount = { seriesCode: string; issueSize: number };

export const seriesCount = record<SeriesCount>({ seriesCode: text, issueSize: number }, 'seriesCode');

export type IssueEntry = { issue: string; issueShort: string; text: string };

export const issueEntry = record<IssueEntry>({ issue: text, issueShort: text, text }, 'issue', 'issueShort');

/** The issues of one year. */
export type IssueYearGroup = { year: number; issues: IssueEntry[] };

/** The years of a lottery, as a list or by any key; what has no issues is no year. */
export const issueYears = values(record<IssueYearGroup>({ year: number, issues: list(issueEntry) }, 'issues'));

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

/** One newspaper of the list by initial letters. */
export type NewspaperListItem = {
  id?: string;
  newspaperCode?: string;
  newspaperName?: string;
  /** The whole number of the issue that `issueId` opens. */
  issue?: string;
  issueId?: string;
  /** False for a newspaper that has not come out lately. */
  latestIssue?: boolean;
  title?: string;
  content?: string;
  seriesName?: string;
};

const newspaperListItem = record<NewspaperListItem>({
  id: text,
  newspaperCode: text,
  newspaperName: text,
  issue: text,
  issueId: text,
  title: text,
  content: text,
  seriesName: text,
});

/** The newspapers under one letter. */
export type LetterSection = { title: string; data: NewspaperListItem[] };

/** They come as `[{"A": […]}, {"B": […]}]`. */
export const letterSections: Reader<LetterSection[]> = value =>
  [value].flat().flatMap(group => {
    const letters = table(list(newspaperListItem))(group) ?? {};
    return Object.entries(letters).map(([title, data]) => ({ title, data }));
  });

/** One post of the lottery forum. */
export type LotteryBettingPost = {
  id?: string;
  title?: string;
  postContent?: string;
  gameTypeName?: string;
  postYear?: number;
  postIssue?: string;
};

export const bettingPost = record<LotteryBettingPost>({
  id: text,
  title: line,
  postContent: text,
  gameTypeName: text,
  postYear: number,
  postIssue: text,
});
