/** The app's own web site, which the app shows in its web view. */
import type { Context } from 'hono';

import { knownIssues, lotteryOf } from '../draws';
import { assistantPage } from '../pages/assistant';
import { chatPage } from '../pages/chat';
import { formulasPage } from '../pages/formulas';
import { statisticsPage } from '../pages/statistics';
import { agreementPage, beautyPage, expertHelpPage, indexPage, partnerPage, privacyPage } from '../pages/texts';
import { toolboxPage } from '../pages/toolbox';
import { FORUM_SITES, GUARANTEE_SITES, WEBSITE_SITES } from '../seeds/directories';
import { addressOf, origin } from '../server';

/**
 * How many past draws a page gets unless it asks for another number.
 */
const LOOKED_AT = 50;
const web = origin('web');

/** The lottery that "?lt=" names, and its draws, newest first. */
function drawsFor(context: Context, count = LOOKED_AT) {
  // A missing or unknown lottery falls back to 'a6', so these pages open without a query as well.
  const code = lotteryOf(context.req.query('lt') ?? '')?.gameTypeCode ?? 'a6';
  // The first issue is the coming draw and is split off, so that statistics count only the draws
  // after it in the list. The list must hold at least that one.
  const [next, ...draws] = knownIssues(code, Date.now());
  return { code, next: next!, draws: draws.slice(0, count) };
}

web.get('/', context => context.html(indexPage()));
web.get('/chat', context => context.html(chatPage()));
// The assistant gets every known draw, since slicing up to Infinity cuts nothing off. A missing
// question becomes an empty text.
web.get('/consultation', context => {
  const { code, draws } = drawsFor(context, Infinity);
  return context.html(assistantPage(code, draws, (context.req.query('q') ?? '').trim(), Date.now()));
});
web.get('/toolbox', context => context.html(toolboxPage(Date.now())));
web.get('/expert/help', context => context.html(expertHelpPage()));
web.get('/user-agreement', context => context.html(agreementPage()));
web.get('/privacy-policy', context => context.html(privacyPage()));

web.get('/statistic/sio', context => {
  const { code, draws } = drawsFor(context);
  return context.html(statisticsPage(code, draws));
});
// Unlike the statistics, the formulas are also given the coming draw.
web.get('/statistic/formula', context => {
  const { code, draws, next } = drawsFor(context);
  return context.html(formulasPage(code, draws, next));
});

web.get('/beauty', context =>
  context.html(beautyPage([1, 2, 3, 4].map(number => `${addressOf('img')}/beauty/${number}.jpg`))),
);

// The directories are searched in this order and the first match gives the name. An id found in
// none of them still gets a page, under a general name, and the picture's address is built from
// the id either way. The platform links of the wallet lead here with ids such as p1.
web.get('/partner/:id', context => {
  const id = context.req.param('id');
  const site = [...FORUM_SITES, ...WEBSITE_SITES, ...GUARANTEE_SITES].find(({ siteId }) => siteId === id);
  return context.html(partnerPage(site?.siteName ?? '合作伙伴', `${addressOf('img')}/site/${id}.png`));
});
