import { type NewspaperIssueItem, newspaperPictures, type NewspaperSeries } from '@/lib/records';

/** What a voice room talks about: one issue of a newspaper, or a whole series. */
export type RoomPaper = NewspaperIssueItem | NewspaperSeries;

const isIssue = (paper: RoomPaper): paper is NewspaperIssueItem => 'newspaperName' in paper || 'title' in paper;

/** The name of an issue; a series has none. */
export const issueName = (paper?: RoomPaper | null) =>
  paper && isIssue(paper) ? paper.newspaperName || paper.title || '' : '';

export const seriesNameOf = (paper?: RoomPaper | null) =>
  paper?.seriesName ?? (paper && isIssue(paper) ? paper.serialName : undefined) ?? '';

/** The issue and its picture, as the room service takes them. Whatever is empty is left out. */
export function issueFields(paper: RoomPaper) {
  if (!isIssue(paper)) return {};
  const issueId = paper.issueId || paper.targetId;
  const backgroundImg = newspaperPictures(paper)[0] || paper.imgPath;
  return { ...(issueId && { issueId }), ...(backgroundImg && { backgroundImg }) };
}

/** Whether a record belongs to a lottery. The services tell the number in both forms. */
export const isOfLottery = (paper: RoomPaper | null | undefined, gameType?: number) =>
  !!paper && gameType !== undefined && Number(paper.gameType) === gameType;
