import type { Count, IssueEntry, IssueYearGroup } from '@/lib/records';

/** The issue that a screen is about. The services write both as numbers or as texts. */
export type IssueChoice = { year: Count; issue: Count };

export const isSame = (a?: Count, b?: Count) => String(a) === String(b);

export const issuesOf = (years: IssueYearGroup[], year: Count) =>
  years.find(group => isSame(group.year, year))?.issues ?? [];

export const placeOf = (issues: IssueEntry[], issue: Count) => issues.findIndex(entry => isSame(entry.issue, issue));

/** The issue that stands so many places behind another in the list of its year; nothing beyond the ends. */
export function issueBeside(years: IssueYearGroup[], { year, issue }: IssueChoice, step: 1 | -1) {
  const issues = issuesOf(years, year);
  const place = placeOf(issues, issue);
  const entry = place < 0 ? undefined : issues[place + step];
  return entry && { year, issue: entry.issue };
}
