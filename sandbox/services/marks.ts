/** The small writes that every screen shares: likes, favourites, follows, visits. */
import { business, forMembers, ok, refuse } from '../calls';
import { type Direction, favourites, follows, likes, relationFlag, targetOf, visitorOf, visits } from '../marks';
import { personOfId } from '../people';

type Target = { targetRef: string; targetId: string };

forMembers('/biz/like/toggle', ({ targetId, likeFlag }: Target & { likeFlag: string }, user) => {
  // The flag becomes part of the target, so a post and a solution with the same id are liked
  // separately.
  const target = targetOf(likeFlag, targetId);
  // The result of toggle is reported as the new state, which saves the client a second call.
  const isLike = likes.toggle(user.userId, target) ? 'y' : 'n';
  return ok({ isLike });
});

forMembers('/biz/favorite/toggle', ({ targetId, favoriteFlag }: Target & { favoriteFlag: string }, user) => {
  const isFavorite = favourites.toggle(user.userId, targetOf(favoriteFlag, targetId)) ? 'y' : 'n';
  return ok({ isFavorite });
});

/** Guests have a history, too. */
business('/biz/viewhistory/add', ({ targetId, viewType }: Target & { viewType: string }, user, context) => {
  // visitorOf gets the context as well as the user, because a guest has no userId to file the
  // visit under.
  visits.add(visitorOf(user, context), targetOf(viewType, targetId));
  return ok();
});

forMembers('/biz/relationship/add', ({ toUserId }: { toUserId: string }, user) => {
  if (toUserId === user.userId) return refuse('10201', '不能关注自己');
  // An unknown person is refused before anything is stored. Removing a follow has no such test and
  // answers ok for any id.
  if (!personOfId(toUserId)) return refuse('10202', '该用户不存在');
  follows.add(user.userId, toUserId);
  return ok();
});

forMembers('/biz/relationship/del', ({ toUserId }: { toUserId: string }, user) => {
  follows.remove(user.userId, toUserId);
  return ok();
});

type Lookup = { targetUserIdList: string[]; direct?: Direction };

// Sends one row for each id asked for, in the same order. Guests may ask too, and their own id is
// then undefined.
business('/biz/relationship/batch-get', ({ targetUserIdList, direct }: Lookup, user) =>
  ok(
    targetUserIdList.map(targetUserId => ({
      targetUserId,
      relationFlag: relationFlag(user?.userId, targetUserId, direct),
    })),
  ),
);
