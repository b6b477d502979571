import { CommonString } from '@/lib/constants';
import type { NewspaperIssueSearchParams, NewspaperSeries } from '@/lib/records';

export type TagIcon = 'love' | 'warmth' | 'recommend' | 'diamond' | 'top' | 'featured';
export type Tag = { text: string; icon: TagIcon; search: NewspaperIssueSearchParams };

/** The marks that a newspaper can be looked up by. */
export const TAGS: Tag[] = [
  { text: CommonString.TagLove, icon: 'love', search: { likeCount: 1 } },
  { text: CommonString.TagHot, icon: 'warmth', search: { isBloom: 'y' } },
  { text: CommonString.TagRecommend, icon: 'recommend', search: { isRecommended: 'y' } },
  { text: CommonString.TagFeatured, icon: 'diamond', search: { isSelected: 'y' } },
  { text: CommonString.TagTop, icon: 'top', search: { isTop: 'y' } },
  { text: CommonString.TagTrending, icon: 'featured', search: { isHot: 'y' } },
];

export const COLOURS = [CommonString.ColorAll, CommonString.ColorColorful, CommonString.ColorBW];

/** What the filter sheet hands over when a series is chosen. */
export type GalleryFilterParams = {
  page: number;
  size: number;
  /** The whole issue number. */
  issue?: number;
  year: number;
  /** One of `COLOURS`. */
  isColorfulType?: string;
  tagSelected?: Tag[];
  seriesCodeData: NewspaperSeries;
};

/** The search fields of a colour and of tags. */
export const searchOfLook = (colour?: string, tags: Tag[] = []): NewspaperIssueSearchParams =>
  Object.assign(
    {},
    colour && colour !== CommonString.ColorAll && { isColorful: colour === CommonString.ColorColorful ? 'y' : 'n' },
    ...tags.map(({ search }) => search),
  );

/** The newspaper search that a filter stands for. */
export const searchOfFilter = (filter: GalleryFilterParams): NewspaperIssueSearchParams => ({
  page: filter.page,
  size: filter.size,
  seriesCode: filter.seriesCodeData.seriesCode,
  ...(filter.issue && { issue: filter.issue }),
  ...(filter.year && { year: filter.year }),
  ...searchOfLook(filter.isColorfulType, filter.tagSelected),
});
