/** The members whom the site recommends, and what the services tell of people by their ids. */
import { business, ok, pageOf, value } from '../calls';
import { beijingText } from '../times';
import { experts } from '../market';
import { follows } from '../marks';
import { medalsOf } from '../medals';
import { people, type Person, personOfId, vipLevelOf } from '../people';
import { allPosts, countsOf } from '../posts';
import { chance } from '../random';

/** From this level on members are recommended. */
const TALENTED = 8;

function talentRow(person: Person) {
  const latest = allPosts().find(({ postUserId }) => postUserId === person.userId);
  return {
    userId: person.userId,
    nickname: person.nickname,
    avatar: person.avatar,
    vipLevel: vipLevelOf(person),
    userRemark: person.userMemo,
    lastPublishTime: latest && beijingText(latest.modifyTime),
    fans: follows.count(person.userId),
  };
}

value('/user/:site/talents/recommend', () =>
  people
    .filter(({ level }) => level >= TALENTED)
    .sort((a, b) => b.level - a.level)
    .map(talentRow),
);

/** The experts of the market by name. */
business('/biz/sense/expertSearch', ({ nickname, ...paging }: { nickname: string; page?: number; size?: number }) => {
  const found = people.filter(person => experts.has(person.userId) && person.nickname.includes(nickname.trim()));
  return pageOf(found, paging, talentRow);
});

/** How many times each person has asked for another batch. */
const batches = new Map<string, number>();

type Wanted = { page?: number; size?: number; anotherBatch?: 'y' | 'n' };

/** Whom the caller doesn't follow yet. Every first page begins another batch, and the next ones go on with it. */
business('/biz/relationship/talents', ({ page = 1, size, anotherBatch }: Wanted, caller) => {
  const userId = caller?.userId ?? '';
  const batch = (batches.get(userId) ?? 0) + (page === 1 && anotherBatch === 'y' ? 1 : 0);
  batches.set(userId, batch);
  const mixed = chance(`talents ${batch}`).some(people, people.length);
  const strangers = mixed.filter(other => other.userId !== userId && !follows.has(userId, other.userId));
  return pageOf(strangers, { page, size }, talentRow);
});

/** Ids that belong to nobody are those of guests. */
business('/biz/user/batchList', (userIds: (string | number)[], caller) =>
  ok(
    userIds.map(String).map(userId => {
      const person = personOfId(userId);
      if (!person) return { userId, nickname: '', avatar: '', vipLevel: '', userExists: false, relationship: '0' };
      const isFollowed = follows.has(caller?.userId, userId);
      const isFan = follows.has(userId, caller?.userId ?? '');
      return {
        userId,
        nickname: person.nickname,
        avatar: person.avatar,
        vipLevel: String(vipLevelOf(person)),
        userExists: true,
        relationship: String((isFollowed ? 1 : 0) + (isFan ? 2 : 0)),
        fans: follows.count(userId),
        likeAndCollectCount: likesAndFavourites(person),
      };
    }),
  ),
);

const likesAndFavourites = ({ userId }: Person) =>
  allPosts()
    .filter(({ postUserId }) => postUserId === userId)
    .map(countsOf)
    .reduce((total, { likeCount, favoriteCount }) => total + likeCount + favoriteCount, 0);

business('/biz/userMedal/batch-get', ({ targetUserIdList }: { targetUserIdList: string[] }) =>
  ok(Object.fromEntries(targetUserIdList.flatMap(id => personOfId(id) ?? []).map(one => [one.userId, medalsOf(one)]))),
);
