/** Points that people give each other. */
import { forMembers, ok, refuse } from '../calls';
import { personOfId } from '../people';
import { book } from '../purse';

const LIMITS = { rewardDownLimit: 10, rewardUpLimit: 5000 };

forMembers('/biz/reward/get-limit', () => ok(LIMITS));

type Reward = { targetUserId: string; rewardScore: string };

forMembers('/biz/reward/do', ({ targetUserId, rewardScore }: Reward, user) => {
  const amount = Number(rewardScore);
  const target = personOfId(targetUserId);
  if (!target || target === user) return refuse('10301', '不能打赏该用户');
  // A text that isn't a number becomes NaN and fails the integer test, as 10.5 does. Both limits
  // are themselves allowed: 10 and 5000 pass, 9 and 5001 don't.
  if (!Number.isInteger(amount) || amount < LIMITS.rewardDownLimit || amount > LIMITS.rewardUpLimit) {
    return refuse('10302', '打赏积分不在允许范围内');
  }
  // The giver pays first, and a falsy answer from `book` ends the call. In the other order a giver
  // with too few points would still have raised the target's score.
  if (!book(user, 'score', -amount, `打赏 ${target.nickname}`)) return refuse('10303', '积分余额不足');
  book(target, 'score', amount, `收到 ${user.nickname} 的打赏`);
  return ok();
});
