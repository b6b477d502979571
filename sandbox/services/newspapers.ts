/** The picture library: tip newspapers by lottery, series and issue. */
import type { IssueYearGroup, NewspaperIssueItem, NewspaperIssueSearchParams } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';

import { business, ok, pageOf, type Sent, value } from '../calls';
import { knownIssues, lastAndNext, lotteryOf, lotteryOfType } from '../draws';
import { likesOfIssue, pictureOfIssue } from '../issues';
import { chance } from '../random';
import { type Newspaper, newspaperOf, NEWSPAPERS, seriesOf } from '../seeds/newspapers';

/** A search that names no issue looks through the latest ones. */
const LATEST_ISSUES = 4;
const RECOMMENDED = 24;
/**
 * These names are the same in a search and in the flags of a paper, which lets search test them
 * all in one loop.
 */
const FLAGS = ['isTop', 'isSelected', 'isRecommended', 'isBloom', 'isHot'] as const;

/** What all lists say of one issue of a paper. */
export function issueOf(paper: Newspaper, issue: number) {
  // getDetailById below takes this id apart again, so the two must keep the same form.
  const id = `${paper.code}-${issue}`;
  // The year is read from the first four digits of the issue number: 2024012 gives 2024.
  return {
    id,
    picture: pictureOfIssue(paper, issue),
    likeCount: likesOfIssue(id),
    common: {
      newspaperCode: paper.code,
      seriesCode: paper.series.seriesCode,
      issue,
      year: Number(String(issue).slice(0, 4)),
      gameType: paper.gameType,
      ...paper.flags,
    } satisfies Sent<NewspaperIssueItem>,
  };
}

/** A row as the business service writes it. */
export function searchRow(paper: Newspaper, issue: number): Sent<NewspaperIssueItem> {
  const { id, picture, likeCount, common } = issueOf(paper, issue);
  return {
    ...common,
    issueId: id,
    newspaperName: paper.name,
    imgPath: picture,
    seriesName: paper.series.seriesName,
    likeCount,
  };
}

/** A row as the key-value service writes it. */
function recommendedRow(paper: Newspaper, issue: number, place: number): Sent<NewspaperIssueItem> {
  const { id, picture, likeCount, common } = issueOf(paper, issue);
  // The spread of common has to come first, so that isRecommended is 'y' whatever the paper's own
  // flag says. Place 0 gets the icon 'no1', places 1 and 2 get 'hot', and from place 3 on iconType
  // is left out.
  return {
    ...common,
    isRecommended: 'y',
    targetId: id,
    title: paper.name,
    img: [{ url: picture }],
    serialName: paper.series.seriesName,
    totalLikeCount: likeCount,
    ...(place < 3 && { iconType: place === 0 ? 'no1' : 'hot' }),
  };
}

value('/tk/:site/:code/serialList', ({ code }) => seriesOf(code));

value('/tk/:code/issueList', ({ code }): Sent<IssueYearGroup[]> | undefined => {
  if (!lotteryOf(code)) return undefined;
  const known = knownIssues(code, Date.now());
  // A Set keeps the order of first appearance, so the years follow the order of the known issues.
  const years = [...new Set(known.map(({ year }) => year))];
  return years.map(year => ({
    year,
    issues: known
      .filter(draw => draw.year === year)
      .map(draw => {
        const issueShort = getShortIssue(draw.issue, code);
        return { issue: draw.issue, issueShort, text: `${issueShort}期` };
      }),
  }));
});

value('/tk/:site/issue/:code/recommend', ({ code }) => {
  if (!lotteryOf(code)) return undefined;
  const { next } = lastAndNext(code, Date.now());
  const papers = NEWSPAPERS.filter(({ lottery }) => lottery === code);
  // The choice is tied to the lottery and its next issue, not to the caller.
  const chosen = chance(`recommended ${code} ${next.issue}`).some(papers, RECOMMENDED);
  const issueList: Sent<NewspaperIssueItem>[] = chosen.map((paper, place) => recommendedRow(paper, next.issue, place));
  // Adverts go in after the rows are made, so they do not use up a place that earns an icon. The
  // second position already counts the first advert: index 16 comes after 15 papers and one
  // advert. In a list that is too short, splice appends them at the end.
  issueList.splice(5, 0, advertRow('邀请好友 共享积分', [3, 4]));
  issueList.splice(16, 0, advertRow('高手云集 等你来战', [1]));
  return { issueList };
});

const advertRow = (serialName: string, pictures: number[]): NewspaperIssueItem => ({
  type: 'a',
  serialName,
  img: pictures.map(picture => `ad/list-${picture}/square.jpg`),
  siteUrl: 'https://xinghe.example/invite',
  isRecommended: 'y',
});

/** The rows that a search asks for, newest issue first, pinned papers in front. */
function search(wanted: NewspaperIssueSearchParams): [Newspaper, number][] {
  // Serves to find the lottery when a search names a series but no gameType. A gameType that is
  // given takes precedence.
  const series = NEWSPAPERS.find(paper => paper.series.seriesCode === wanted.seriesCode);
  const lottery = lotteryOfType(wanted.gameType ?? series?.gameType);
  const known = knownIssues(lottery.gameTypeCode, Date.now())
    .filter(({ year }) => !wanted.year || year === Number(wanted.year))
    .map(({ issue }) => issue);
  // The year has been applied already, so a search for a year alone gets the latest issues of that
  // year. An issue that is not among the known ones leaves no rows.
  const issues = wanted.issue ? known.filter(issue => issue === Number(wanted.issue)) : known.slice(0, LATEST_ISSUES);

  // A filter that is not set lets every paper pass. For isColorful, 'y' asks for coloured papers
  // and any other value that is set for the rest.
  const papers = NEWSPAPERS.filter(
    ({ gameType, series, colourful, flags }) =>
      gameType === lottery.gameType &&
      (!wanted.seriesCode || series.seriesCode === wanted.seriesCode) &&
      (!wanted.isColorful || colourful === (wanted.isColorful === 'y')) &&
      FLAGS.every(name => !wanted[name] || flags[name] === wanted[name]),
  );
  const [pinned, others] = [true, false].map(top => papers.filter(({ flags }) => (flags.isTop === 'y') === top));
  // Pinned papers lead within each issue, not in the whole list. With issues 12 and 11, a pinned
  // paper P and another Q, the order is P 12, Q 12, P 11, Q 11.
  const rows = issues.flatMap(issue => [...pinned!, ...others!].map((paper): [Newspaper, number] => [paper, issue]));
  // likeCount is a minimum. It belongs to a single issue of a paper, so it can be tested only once
  // papers and issues are paired; 0 filters nothing.
  return wanted.likeCount
    ? rows.filter(([paper, issue]) => issueOf(paper, issue).likeCount >= wanted.likeCount!)
    : rows;
}

business('/biz/gameTypeNewspaperIssue/list', (wanted: NewspaperIssueSearchParams) => {
  const rows = search(wanted);
  return pageOf(rows, wanted, ([paper, issue]) => searchRow(paper, issue));
});

/** How many issues of each series match the other filters. */
business('/biz/gameTypeNewspaperIssue/selectSeriesCount', (wanted: NewspaperIssueSearchParams) => {
  const counts = new Map<string, number>();
  // Counts rows, which are pairs of paper and issue. Two papers of one series in a search over
  // four issues add up to 8.
  for (const [{ series }] of search(wanted)) counts.set(series.seriesCode, (counts.get(series.seriesCode) ?? 0) + 1);
  const list = [...counts].map(([seriesCode, issueSize]) => ({ seriesCode, issueSize }));
  return pageOf(list, wanted);
});

business('/biz/gameTypeNewspaperIssue/getDetailById', ({ issueId }: { issueId: string }) => {
  // The greedy first group reaches to the last hyphen, so a code may contain hyphens itself:
  // 'x-y-2024012' splits into 'x-y' and '2024012'.
  const [, code = '', issue] = /^(.*)-(\d+)$/.exec(issueId) ?? [];
  const paper = newspaperOf(code);
  return ok(paper ? searchRow(paper, Number(issue)) : {});
});
