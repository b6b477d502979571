import { newest } from '@/lib/newest';
import type { Outcome } from '@/lib/records';
import { ask } from '@/services/client';

import { sendSurely } from './sendSurely';
import { UserStore } from './UserStore';

const latest = newest();

/**
 * Loads the user's points and stars into the user's record, from which all screens read them. Without an answer the
 * record stays as it was.
 */
export async function loadBalance() {
  const isNewest = latest();
  const { userId } = UserStore;
  const outcome = await ask('getUserScoreInfo');
  if (!outcome.ok || !outcome.data || !isNewest() || userId !== UserStore.userId) return;
  const { score = UserStore.points, starBalance = 0 } = outcome.data;
  UserStore.setBalance({ score, starBalance });
}

type Payment = {
  unit: 'points' | 'stars';
  amount: number;
  /** The name that messages to the user give the payment. */
  name: string;
  /** Whom or what the payment is for. */
  to?: string;
};

/** Spends points or stars once. If the answer is lost, the ledger tells whether the payment was booked. */
export async function pay<T>({ unit, amount, name, to }: Payment, send: () => Promise<Outcome<T>>) {
  const ledger = unit === 'points' ? 'userScoreListRequest' : 'userScoreStarListRequest';
  const outcome = await sendSurely({
    kind: 'payment',
    name,
    content: { unit, amount, name, to },
    send,
    async loadEvidence() {
      const spent = await ask(ledger, { page: 1, size: 10, type: 2, startTime: '', endTime: '' });
      if (!spent.ok) return spent;
      const rows = (spent.data?.list ?? []).filter(
        ({ changeScore, changeStar }) => Math.abs(changeScore ?? changeStar ?? 0) === amount,
      );
      return { ok: true, data: rows.map(row => JSON.stringify(row)) };
    },
  });
  void loadBalance();
  return outcome;
}
