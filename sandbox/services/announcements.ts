/** What the site tells its visitors: announcements and adverts. */
import { business, ok, value } from '../calls';
import {
  advertsOf,
  AREA_ANNOUNCEMENTS,
  domainAnnouncements,
  globalAnnouncements,
  teamAnnouncements,
  websiteAnnouncements,
} from '../seeds/announcements';
import { addressOf } from '../server';

value('/:site/ann/global', () => ({ data: globalAnnouncements() }));
value('/:site/ann/team', () => ({ data: teamAnnouncements() }));
value('/:site/ann/website/:website', () => ({ data: websiteAnnouncements() }));
value('/:site/ann/domain/:domain', () => ({ data: domainAnnouncements() }));

business('/biz/announcement/query', ({ announcementScope = '' }: { announcementScope?: string }) => {
  // A scope without an entry gives an empty list with a total of 0, not a refusal.
  const texts = AREA_ANNOUNCEMENTS[announcementScope] ?? [];
  // Ids come from the place in the list: the first text gets 100, the third 102. They are unique
  // within one scope only, and they shift when a text is inserted before others.
  const list = texts.map((announcementDesc, index) => ({ announcementId: 100 + index, announcementDesc }));
  return ok({ list, total: list.length });
});

value('/:site/adv/:code', ({ code }) => advertsOf(code, number => `${addressOf('web')}/partner/${code}-${number}`));
