const YEAR = /^\d{4}/;

/** Whether an issue is the one that is drawn next. Either number may have the year in front, or lack it. */
export function isLatestIssue(issue = '', next = '') {
  if (!next) return false;
  const [ownYear = '', year = ''] = [issue, next].map(text => YEAR.exec(text)?.[0]);
  return (
    issue === next ||
    (!!ownYear && !year && issue === ownYear + next) ||
    (!!year && !ownYear && issue === next.slice(4))
  );
}
