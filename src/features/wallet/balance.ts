import { newest } from '@/lib/newest';
import { type Outcome, unanswered } from '@/lib/records';
import { pause } from '@/lib/times';
import { ask } from '@/services/client';
import { UserStore } from '@/stores';

const latest = newest();

/**
 * Asks what the user owns. The answer goes into the user's record, from which every screen takes it, so that all of them
 * tell the same; when there is none, the record stands as it was. Says whether it came.
 */
export async function loadBalance() {
  const isNewest = latest();
  const { userId } = UserStore;
  const outcome = await ask('getUserScoreInfo');
  if (!outcome.ok || !outcome.data || !isNewest() || userId !== UserStore.userId) return false;
  const { score = UserStore.points, starBalance = 0 } = outcome.data;
  UserStore.setBalance({ score, starBalance });
  return true;
}

/**
 * How a form sends amounts of points or stars, each of them once. When an answer is lost, what is left tells whether the
 * service has acted: whoever is told of a failure will send the amount again. As long as nobody can tell what is left,
 * nothing more is sent.
 */
export function spending(unit: 'points' | 'stars') {
  /** What is left if an amount whose answer was lost has gone out all the same. */
  let doubt: number | undefined;
  /** Whether it has, as far as anybody can tell. */
  const hasGoneOut = async () =>
    (await Promise.race([loadBalance(), pause(5000)])) ? UserStore[unit] === doubt : undefined;

  return async <T>(amount: number, send: () => Promise<Outcome<T>>): Promise<Outcome<T>> => {
    const done = { ok: true, data: undefined } as const;
    if (doubt !== undefined) {
      const isDone = await hasGoneOut();
      if (isDone !== false) return isDone ? done : unanswered();
    }
    const left = UserStore[unit] - amount;
    const outcome = await send();
    if (outcome.ok) return outcome;
    if (outcome.answered) {
      void loadBalance();
      return outcome;
    }
    doubt = left;
    return (await hasGoneOut()) ? done : outcome;
  };
}
