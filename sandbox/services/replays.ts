/** Recordings of past draws. */
import { getShortIssue } from '@/lib/texts';

import { business, pageOf } from '../calls';
import { knownIssues, lotteryOfType } from '../draws';

/** How many draws back the recordings are kept. */
const KEPT = 90;

type Wanted = { page?: number; size?: number; gameType: number | string; issue?: number | string };

business('/biz/issueReplayVideo/list', (wanted: Wanted) => {
  const { gameTypeCode: code } = lotteryOfType(wanted.gameType);
  // Leaves out the first known draw and takes the 90 after it, at the indexes 1 to 90. The wanted
  // issue is looked for within these, so an older one gives an empty page. It may come as text,
  // hence `Number`.
  const kept = knownIssues(code, Date.now())
    .slice(1, 1 + KEPT)
    .filter(({ issue }) => !wanted.issue || issue === Number(wanted.issue));
  return pageOf(kept, wanted, draw => ({
    id: `${code}-${draw.issue}`,
    issue: String(draw.issue),
    openCode: draw.numbers.join(','),
    videoPath: `replay/${code}-${draw.issue}.mp4`,
    videoTitle: `${getShortIssue(draw.issue, code)}期`,
  }));
});
