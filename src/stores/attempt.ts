import type { ApiReply, Failure } from '@/lib/records';

export type Outcome<T> = { ok: true; data: T | undefined } | { ok: false; failure: Failure; answered: boolean };

/** Waits for a call and says how it ended, so that no store throws to its caller. */
export async function attempt<T>(call: () => Promise<ApiReply<T>>): Promise<Outcome<T>> {
  try {
    const reply = await call();
    return reply.success ? { ok: true, data: reply.data } : { ok: false, failure: reply, answered: true };
  } catch (error) {
    return { ok: false, failure: error as Failure, answered: false };
  }
}
