/** People as others see them, and who follows whom. */
import type { RelationshipRecord, UserProfile } from '@/lib/records';

import { business, forMembers, ok, pageOf, refuse } from '../calls';
import { type Direction, follows, relationFlag as flagOf } from '../marks';
import { personOfId, vipLevelOf } from '../people';
import { allPosts, countsOf } from '../posts';

type Directed = { direct: Direction };
type Paging = { page?: number; size?: number };
type Row = RelationshipRecord & { targetUserNickname: string };

/** How many somebody follows and is followed by, and what others have made of the posts. */
export function fameOf(userId: string) {
  // One entry for each post of the person, so its length is also the number of posts. The sums
  // start from 0, which is what somebody without posts gets.
  const counts = allPosts()
    .filter(({ postUserId }) => postUserId === userId)
    .map(countsOf);
  return {
    followCount: follows.of(userId).length,
    fansCount: follows.count(userId),
    publishCount: counts.length,
    acquireLikeCount: counts.reduce((sum, { likeCount }) => sum + likeCount, 0),
    acquireFavoriteCount: counts.reduce((sum, { favoriteCount }) => sum + favoriteCount, 0),
  };
}

business('/biz/user/profile/:id', (_, caller, context) => {
  const person = personOfId(context.req.param('id'));
  if (!person) return refuse('10202', '该用户不存在');
  const { userId, nickname, avatar, userMemo, level } = person;
  const profile: UserProfile = {
    userId,
    nickname,
    avatar,
    userMemo,
    tags: tagsOf(level).map(tagName => ({ tagName })),
    ...fameOf(userId),
  };
  return ok(profile);
});

/**
 * A level earns the tags of the lower steps too: level 12 reaches 5, 9 and 12 and gets three tags,
 * level 4 gets none.
 */
const TAGS: [level: number, tag: string][] = [
  [5, '活跃彩友'],
  [9, '图解达人'],
  [12, '连红五期'],
  [15, '资深专家'],
  [18, '社区元老'],
];
const tagsOf = (level: number) => TAGS.filter(([needed]) => level >= needed).map(([, tag]) => tag);

/** Whom somebody follows, or who follows them, the latest first; the flags tell how they stand to each other. */
function relationsOf(userId: string, direct: Direction): Row[] {
  // With '1' the marks of this person carry both the id and the time. In the other direction `by`
  // gives ids alone, so the time is read from the follower's side, with the follower as the first
  // argument and this person as the target.
  const others =
    direct === '1'
      ? follows.of(userId).map(({ target, time }) => ({ id: target, time }))
      : follows.by(userId).map(id => ({ id, time: follows.timeOf(id, userId)! }));
  // `map` has made a new array in both cases, so sorting in place leaves the stored follows as
  // they are.
  return others
    .sort((a, b) => b.time - a.time)
    .map(({ id, time }) => {
      // Whoever follows or is followed must be a known person; an unknown id would throw at the
      // nickname below.
      const person = personOfId(id)!;
      return {
        targetUserId: id,
        targetUserNickname: person.nickname,
        targetUserAvatar: person.avatar,
        targetUserMemo: person.userMemo,
        targetUserVipLevel: vipLevelOf(person),
        relationFlag: flagOf(userId, id, direct),
        fanTime: time,
      };
    });
}

type RelationSearch = Paging & Directed & { relationFlag?: string; nickname?: string };

forMembers('/biz/relationship/list', ({ direct, relationFlag, nickname = '', ...paging }: RelationSearch, user) => {
  // The rows are narrowed before paging, so that pages are cut from the matching people alone.
  // Without a `relationFlag` that condition lets everybody through.
  const rows = relationsOf(user.userId, direct).filter(
    row => (!relationFlag || row.relationFlag === relationFlag) && row.targetUserNickname.includes(nickname),
  );
  return pageOf(rows, paging);
});

// The id may arrive as a number, while follows are kept under texts, hence the conversion.
business('/biz/relationship/other-list', ({ direct, targetUserId, ...paging }: Paging & Directed & Target) =>
  pageOf(relationsOf(String(targetUserId), direct), paging),
);

type Target = { targetUserId: string | number };

// Open to callers who aren't signed in; `flagOf` then gets undefined as the first person.
business('/biz/relationship/get', ({ targetUserId, direct }: Target & Directed, caller) =>
  ok({ relationFlag: flagOf(caller?.userId, String(targetUserId), direct) }),
);

// These messages are not stored: they are worked out from the current followers, so one disappears
// when its follower leaves. The id is built from the follower's and therefore stays the same from
// call to call.
forMembers('/biz/message/list/followers', (paging: Paging, user) =>
  pageOf(relationsOf(user.userId, '2'), paging, ({ targetUserId, fanTime }) => ({
    msgId: `follow-${targetUserId}`,
    title: '关注了你',
    msgTime: fanTime,
    msgObj: { followerUserId: targetUserId },
  })),
);

business('/biz/visit/add', () => ok());
