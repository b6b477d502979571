import { type Outcome, unanswered } from '@/lib/records';
import { pause } from '@/lib/times';
import { isOffline } from '@/platform/network';

import { UserStore } from './UserStore';

type CriticalRequest<T> = {
  /** Requests of one kind, such as payments, wait for each other. */
  kind: string;
  /** Its name in messages to the user: "兑换100积分". */
  name: string;
  /** All that is sent. The same content again counts as a repeated tap. */
  content: unknown;
  send: () => Promise<Outcome<T>>;
  /**
   * Loads what such requests leave behind, such as entries of a ledger, each as a text. A new one proves that the
   * request has worked.
   */
  loadEvidence: () => Promise<Outcome<string[]>>;
  /** The evidence from before the request, if it is known without asking. */
  evidenceBefore?: string[];
};

type Attempt = { name: string; content: string; hasHappened: () => Promise<boolean | undefined> };

/** Requests that are running, or whose result isn't known. */
const unsettled = new Map<string, Attempt>();

/** Milliseconds to wait for the evidence. */
const EVIDENCE_TIMEOUT = 10_000;
/** How late a lost request may still take effect. Evidence that appears later is from another phone. */
const LATEST_EFFECT = 5 * 60_000;

/**
 * Sends what must not happen twice. If the answer is lost, the services are asked whether it has happened. Until that
 * is clear, no screen can send anything more of this kind. A success always means that this very content was sent.
 */
export async function sendSurely<T>(request: CriticalRequest<T>): Promise<Outcome<T>> {
  const key = `${UserStore.userId} ${request.kind}`;
  const content = JSON.stringify(request.content);
  for (let earlier = unsettled.get(key); earlier; earlier = unsettled.get(key)) {
    const hasHappened = await earlier.hasHappened();
    if (hasHappened === undefined) return resultUnknown(earlier.name);
    if (unsettled.get(key) === earlier) unsettled.delete(key);
    if (hasHappened) return earlier.content === content ? DONE : earlierOneSucceeded(earlier.name);
  }

  const attempt = startRequest(request, content);
  unsettled.set(key, attempt);
  const { outcome, isCertain, before } = await attempt.end;
  const hasHappened = await attempt.hasHappened();
  const forget = () => void (unsettled.get(key) === attempt && unsettled.delete(key));
  if (isCertain || hasHappened || !before) forget();
  // It may still take effect, so for some minutes the next request of this kind checks again first.
  else if (hasHappened === false) setTimeout(forget, LATEST_EFFECT);
  if (isCertain) return outcome;
  if (hasHappened) return DONE;
  return hasHappened === undefined ? resultUnknown(request.name) : outcome;
}

function startRequest<T>({ name, send, loadEvidence, evidenceBefore: known }: CriticalRequest<T>, content: string) {
  const { userId } = UserStore;
  const askForEvidence = () => Promise.race([loadEvidence(), pause(EVIDENCE_TIMEOUT).then(() => unanswered())]);
  const end = (async () => {
    const before: Outcome<string[]> = known ? { ok: true, data: known } : await askForEvidence();
    // Without network nothing was sent, so the result is certain.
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
    const now = await askForEvidence();
    // Another user's evidence says nothing about this request.
    if (userId !== UserStore.userId) return undefined;
    return now.ok ? (now.data ?? []).some(text => !before.includes(text)) : undefined;
  };
  return { name, content, end, hasHappened };
}

const DONE = { ok: true, data: undefined } as const;
/** For an unknown result; a known failure has another message. */
const resultUnknown = (name: string) => unanswered({ errMessage: `${name}的结果还不清楚，请稍后再试` });
const earlierOneSucceeded = (name: string) =>
  ({ ok: false, answered: true, failure: { errMessage: `刚才的${name}已成功，这次没有发送` } }) as const;
