/** What the app asks while it starts: its site, the site's hosts and addresses, a client id, where the caller is. */
import { randomUUID } from 'node:crypto';

import { version } from '../../package.json';
import { ok, value } from '../calls';
import { CONTACT, DOMAINS, SITE } from '../seeds/site';
import { addressOf, origin } from '../server';

value('/app/uuid/:packageId', () => SITE);

value('/:site/api/list', () => ({
  biz: [addressOf('biz1'), `${addressOf('biz2')}/`],
  msecret: [addressOf('pic1'), addressOf('pic2')],
}));

value('/wm/website/domainList/:domain', () => Object.fromEntries(DOMAINS.map((entry, index) => [index, entry])));
value('/:site/wm/website/:website', () => ({ contactType: CONTACT }));
value('/wm/domain/:host', () => ({ onlineServiceCode: `${addressOf('web')}/chat` }));

// No update is offered, since this is the version that is installed.
value('/:site/wm/dict/params/app_update/android', () => ({ value: `${version}@x`, remark: '' }));

value('/:site/wm/dict/params/about_us/about_us', () => ({
  value: JSON.stringify({ url: `https://${SITE.domain}`, qq: '' }),
  remark: '',
}));

const clientIds = origin('client').basePath('/client');
clientIds.get('/cid', context => context.json(ok({ cid: `c-${randomUUID()}` })));
clientIds.post('/register-cid', context => context.json(ok()));

origin('ip').get('/', context => context.json({ ip: '203.0.113.7', country: 'CN' }));
