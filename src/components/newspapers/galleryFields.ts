import { type NewspaperIssueItem, newspaperPictures } from '@/lib/records';
import { isSameIssue, shortIssueOf } from '@/lib/texts';
import { LotteryStore } from '@/stores';

import { nextIssueOf, nextYearOf } from '../lotteries/nextDraw';

/** What a card reads of a newspaper. A member is missing where the record has none of its sources. */
export type GalleryCardFields = {
  likeCount?: number | string | null;
  imgSrc?: string[] | string | null;
  id?: string;
  title?: string | null;
  seriesName?: string | null;
  content?: string | null;
  thumbnailImages?: { imgPath: string }[] | null;
};

const SOURCES: Record<Exclude<keyof GalleryCardFields, 'imgSrc'>, (keyof NewspaperIssueItem)[]> = {
  likeCount: ['totalLikeCount', 'likeCount', 'likeNum'],
  id: ['targetId'],
  title: ['title', 'newspaperName'],
  seriesName: ['serialName', 'seriesName'],
  content: ['annotateContent'],
  thumbnailImages: ['thumbnailImages'],
};

/** The services name the members of an issue differently: the first that is present counts, even when it is empty. */
export function formatGalleryData(item: NewspaperIssueItem): GalleryCardFields {
  const fields: Record<string, unknown> = {};
  for (const [name, sources] of Object.entries(SOURCES)) {
    const source = sources.find(each => each in item);
    if (source) fields[name] = item[source];
  }
  if (Array.isArray(item.img) && item.img.length) {
    fields.imgSrc = newspaperPictures(item);
  } else if ('imgPath' in item) {
    fields.imgSrc = item.imgPath ? [item.imgPath] : item.imgPath;
  }
  return fields;
}

/** The text beside the heart: the number of likes, or an invitation to like while there are none. */
export const likeText = (count: GalleryCardFields['likeCount']) =>
  count === undefined ? '' : Number(count) ? String(count) : '赞';

/** "第123期", once a lottery is chosen. */
export const periodText = ({ issue }: NewspaperIssueItem) =>
  issue && LotteryStore.choseGameType ? `第${shortIssueOf(issue)}期` : '';

/** Whether a newspaper is for the chosen lottery's next draw, which one may still write about. */
export function isForNextDraw({ issue, year, gameType }: NewspaperIssueItem) {
  const latest = LotteryStore.latest.of(LotteryStore.choseLotteryType);
  if (!latest?.nextIssue) return false;
  // Taiwan's operator leaves the year out, and the zeros behind it.
  if (gameType === 6) return isSameIssue(issue, nextIssueOf(latest));
  return String(issue) === latest.nextIssue && (gameType !== 1 || year === nextYearOf(latest));
}
