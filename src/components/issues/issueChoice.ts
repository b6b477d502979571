import type { IssueEntry, IssueYearGroup } from '@/lib/records';

/** The issue that a screen is about. */
export type IssueChoice = { year: number; issue: string };

export const issuesOf = (years: IssueYearGroup[], year: number) =>
  years.find(group => group.year === year)?.issues ?? [];

export const placeOf = (issues: IssueEntry[], issue: string) => issues.findIndex(entry => entry.issue === issue);

/** The issue before or after another in the list of its year; undefined beyond the ends. */
export function issueBeside(years: IssueYearGroup[], { year, issue }: IssueChoice, step: 1 | -1) {
  const issues = issuesOf(years, year);
  const place = placeOf(issues, issue);
  const entry = place < 0 ? undefined : issues[place + step];
  return entry && { year, issue: entry.issue };
}
