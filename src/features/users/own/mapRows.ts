import type { Outcome } from '@/lib/records';
import type { Page } from '@/ui/lists/Pager';

/** A page whose rows are turned into something else. */
export async function mapRows<T, U>(
  answer: Promise<Outcome<Page<T>>>,
  change: (row: T) => U,
): Promise<Outcome<Page<U>>> {
  const outcome = await answer;
  if (!outcome.ok) return outcome;
  const { rows = [], more = false } = outcome.data ?? {};
  return { ok: true, data: { rows: rows.map(change), more } };
}
