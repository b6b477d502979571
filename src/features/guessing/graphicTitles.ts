import { chipsOf } from '@/components/posts/titleChips';
import type { GraphicSolutionRecord } from '@/lib/records';
import { formatLastThree } from '@/lib/texts';

/** "第357期", and nothing for no issue. */
export const issueText = (issue?: number | string) => (issue ? `第${issue}期` : '');

/** A graphic solution by its newspaper issue, as the page about it is called. */
export function selectArticleTitle({ issueDTO }: GraphicSolutionRecord = {}) {
  if (!issueDTO) return '';
  return `${issueText(formatLastThree(issueDTO.issue))}${issueDTO.newspaperName ?? ''}图解`;
}

/** What the title of a graphic solution in a list is made of. */
export const prepareGraphicTitleViewProps = ({
  postIssueThree: shortIssue,
  postIssue: issue,
  issueDTO,
  isTop,
  isSelected,
}: GraphicSolutionRecord = {}) => ({
  shortIssue,
  issue,
  title: issueDTO?.name,
  postTitle: issueDTO?.newspaperName,
  isTop,
  isSelected,
});

export type GraphicTitle = ReturnType<typeof prepareGraphicTitleViewProps>;

export function graphicTitleChips(parts: GraphicTitle, viewWidth: number) {
  const { shortIssue, issue: wholeIssue, postTitle, title: ownTitle } = parts;
  const issue = issueText(shortIssue || wholeIssue);
  const title = ownTitle || postTitle;
  return chipsOf({ issue, title: title ? `${issue && `${issue} `}${title}图解` : '', flags: parts }, viewWidth);
}
