/** The site's lotteries and their draws; the draws themselves are made in `draws.ts`. */
import { value } from '../calls';
import { currentInfo, currentIssue, FIRST_YEAR, history, issueResult, liveResult, lotteries, openTime } from '../draws';
import { origin } from '../server';

// `weekdays` and `time` are taken out so that the schedule isn't sent with the rest of the
// lottery. The site id is whatever the path names.
value('/gr/gameType/list/:site', ({ site }) =>
  lotteries.map(({ weekdays, time, ...lottery }) => ({ ...lottery, manageSiteId: site })),
);
value('/gr/history/startYear', () =>
  lotteries.map(({ gameTypeCode }) => ({ gameTypeCode, startYear: String(FIRST_YEAR) })),
);
// Parts of the path arrive as text, so the year must become a number first.
value('/gr/:code/history/:year', ({ code, year }) => history(code, Number(year), Date.now()));
value('/gr/:code/openTime', ({ code }) => openTime(code, Date.now()));
value('/gr/:code/current', ({ code }) => currentIssue(code, Date.now()));
value('/gr/:code/issue/info', ({ code }) => currentIssue(code, Date.now()));
/** Nothing is known of an issue before it is drawn. */
value(
  '/gr/:code/issue/:year/:issue',
  ({ code, year, issue }) => issueResult(code, Number(year), Number(issue), Date.now()) ?? {},
);

/**
 * These two answers are served from the origin for draws, so they are registered on it directly
 * instead of through `value`. Each falls back to an empty object when there is nothing to tell.
 */
const results = origin('draws').basePath('/kv');
results.get('/gr/:code/issue/currentInfo', context =>
  context.json(currentInfo(context.req.param('code'), Date.now()) ?? {}),
);
results.get('/gr/:code/issue/open', context => context.json(liveResult(context.req.param('code'), Date.now()) ?? {}));
