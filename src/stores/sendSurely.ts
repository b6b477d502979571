import { type Outcome, unanswered } from '@/lib/records';
import { pause } from '@/lib/times';
import { isOffline } from '@/platform/network';

import { UserStore } from './UserStore';

type Deed<T> = {
  /** Deeds of one kind, such as payments, wait for each other. */
  kind: string;
  /** What the user knows it by: "兑换100积分". */
  name: string;
  /** All that is sent: whoever sends the same once more means the deed before. */
  content: unknown;
  send: () => Promise<Outcome<T>>;
  /** What such deeds leave behind with the services, a text for each. A new one says that it has happened. */
  traces: () => Promise<Outcome<string[]>>;
  /** Those that were there before, for whoever needn't ask for them. */
  before?: string[];
};

type Attempt = { name: string; content: string; hasHappened: () => Promise<boolean | undefined> };

/** Requests that are under way, or of which it is not known whether the service has acted. */
const open = new Map<string, Attempt>();

/** Milliseconds in which the services must say what they know. */
const LONGEST = 10_000;
/** How late something may still arrive. What shows after that was done on another phone. */
const LATEST = 5 * 60_000;

/**
 * Sends what must not happen twice. When its answer is lost, the services are asked whether they have acted, and as long
 * as they can't say so, nothing more of its kind is sent, whatever screen it comes from. Only what was sent is called a
 * success.
 */
export async function sendSurely<T>(deed: Deed<T>): Promise<Outcome<T>> {
  const place = `${UserStore.userId} ${deed.kind}`;
  const content = JSON.stringify(deed.content);
  for (let earlier = open.get(place); earlier; earlier = open.get(place)) {
    const hasHappened = await earlier.hasHappened();
    if (hasHappened === undefined) return unclear(earlier.name);
    if (open.get(place) === earlier) open.delete(place);
    if (hasHappened) return earlier.content === content ? DONE : another(earlier.name);
  }

  const attempt = begin(deed, content);
  open.set(place, attempt);
  const { outcome, isCertain, before } = await attempt.end;
  const hasHappened = await attempt.hasHappened();
  const forget = () => void (open.get(place) === attempt && open.delete(place));
  if (isCertain || hasHappened || !before) forget();
  // What hasn't happened yet still may: for some minutes it is looked for once more before the next one.
  else if (hasHappened === false) setTimeout(forget, LATEST);
  if (isCertain) return outcome;
  if (hasHappened) return DONE;
  return hasHappened === undefined ? unclear(deed.name) : outcome;
}

function begin<T>({ name, send, traces, before: known }: Deed<T>, content: string) {
  const { userId } = UserStore;
  const look = () => Promise.race([traces(), pause(LONGEST).then(() => unanswered())]);
  const end = (async () => {
    const before: Outcome<string[]> = known ? { ok: true, data: known } : await look();
    // Without a network nothing is sent, and nothing is in doubt.
    if (!before.ok && !before.answered) return { outcome: before, isCertain: true };
    // Whoever has just been answered has a network, whatever the phone says.
    const wasOffline = !!known && (await isOffline());
    const outcome = await send();
    const isCertain = outcome.ok || outcome.answered || (wasOffline && (await isOffline()));
    return { outcome, isCertain, before: before.ok ? (before.data ?? []) : undefined };
  })();
  const hasHappened = async () => {
    const { outcome, isCertain, before } = await end;
    if (isCertain) return outcome.ok;
    if (!before) return undefined;
    const now = await look();
    // Another person's traces say nothing.
    if (userId !== UserStore.userId) return undefined;
    return now.ok ? (now.data ?? []).some(trace => !before.includes(trace)) : undefined;
  };
  return { name, content, end, hasHappened };
}

const DONE = { ok: true, data: undefined } as const;
/** The words tell it from a request of which only its failure is known. */
const unclear = (name: string) => unanswered({ errMessage: `${name}的结果还不清楚，请稍后再试` });
const another = (name: string) =>
  ({ ok: false, answered: true, failure: { errMessage: `刚才的${name}已成功，这次没有发送` } }) as const;
