import { type Outcome } from '@/lib/records';

type Answers<C> = { [K in keyof C]: NonNullable<C[K]> extends Promise<Outcome<infer T>> ? T | undefined : never };

/** Waits for calls that are only useful together: if one of them fails, the result is a failure. */
export async function together<C extends Record<string, Promise<Outcome<unknown>>>>(
  calls: C,
): Promise<Outcome<Answers<C>>> {
  const answers: Record<string, unknown> = {};
  const outcomes = await Promise.all(Object.values(calls));
  for (const [index, name] of Object.keys(calls).entries()) {
    const outcome = outcomes[index]!;
    if (!outcome.ok) return outcome;
    answers[name] = outcome.data;
  }
  return { ok: true, data: answers as Answers<C> };
}
