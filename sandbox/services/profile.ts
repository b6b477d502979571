/** The own record and who brought whom into the community. */
import { business, forMembers, ok, refuse, value } from '../calls';
import { beijingText } from '../times';
import { ownRecord, pathOf, people, type Person, personOfId, personOfPromotionCode, vipLevelOf } from '../people';
import { AVATARS } from '../seeds/people';
import { fameOf } from './people';

// The counts are spread last and would win over fields of the same name in the own record.
forMembers('/biz/user/self', (_, user) => ok({ ...ownRecord(user), ...fameOf(user.userId) }));

value('/user/pre-avatar-list', () => AVATARS);

forMembers('/biz/user/updateNickname', ({ nickname = '' }: { nickname?: string }, user) => {
  const name = nickname.trim();
  if (!name) return refuse('10107', '昵称不能为空');
  // The comparison with `user` lets people send their present nickname again without being
  // refused. Names are compared after trimming and with regard to case.
  if (people.some(person => person !== user && person.nickname === name)) return refuse('10103', '昵称已被使用');
  return changed(user, { nickname: name });
});
forMembers('/biz/user/updateMemo', ({ memo = '' }: { memo?: string }, user) => changed(user, { userMemo: memo }));
forMembers('/biz/user/updateAvatar', ({ avatar }: { avatar: string }, user) => changed(user, { avatar }));

/**
 * Writes into the very object it is given, so that later lookups of this person see the change
 * without a separate step of saving. Nothing is checked here: a caller must refuse bad values
 * first, as the nickname's does.
 */
function changed(user: Person, change: Partial<Person>) {
  Object.assign(user, change);
  return ok(ownRecord(user));
}

/** An inviter as the invited see them. */
const promoterRecord = (person: Person) => ({
  userId: person.userId,
  nickname: person.nickname,
  avatar: person.avatar,
  vipLevel: vipLevelOf(person),
  userMemo: person.userMemo,
});

// Having no inviter is an ordinary answer, null, and not a refusal.
forMembers('/biz/user/myPromoter', (_, user) => {
  const promoter = personOfId(user.promoterId);
  return ok(promoter ? { ...promoterRecord(promoter), bindDate: user.bindDate } : null);
});

type Code = { promotionCode: string };

business('/biz/user/searchUserByPromotionCode', ({ promotionCode }: Code) => {
  const person = personOfPromotionCode(promotionCode);
  return ok(person ? promoterRecord(person) : null);
});

forMembers('/biz/user/bindPromoter', ({ promotionCode }: Code, user) => {
  const promoter = personOfPromotionCode(promotionCode);
  if (!promoter) return refuse('10104', '邀请码不存在');
  if (promoter === user) return refuse('10108', '邀请人不能与自己绑定');
  // A tie to an inviter is made once: a second code is refused, even a valid one.
  if (user.promoterId) return refuse('10109', '您已绑定邀请人');
  // Keeps the chain of inviters free of loops. If A has invited B and then enters B's code, A is
  // found on B's path and is refused; otherwise each would stand above the other.
  if (pathOf(promoter).includes(user.userId)) return refuse('10110', '不能绑定自己邀请的用户');
  // Both fields are set together, since the inviter's record is sent with the date. The first ten
  // characters of the Beijing time are the date without the hour.
  Object.assign(user, { promoterId: promoter.userId, bindDate: beijingText(Date.now()).slice(0, 10) });
  return ok();
});
