import type { Count } from '@/lib/records';

const YEAR = /^\d{4}/;

/** Whether an issue is the one that is drawn next. Either number may have the year in front, or lack it. */
export function isLatestIssue(issue: Count = '', next?: Count) {
  if (next === undefined || next === '') return false;
  const [own, coming] = [String(issue), String(next)];
  const [ownYear = '', year = ''] = [own, coming].map(text => YEAR.exec(text)?.[0]);
  return (
    own === coming ||
    (!!ownYear && !year && own === ownYear + coming) ||
    (!!year && !ownYear && own === coming.slice(4))
  );
}
