import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { newest } from '@/lib/newest';
import type { Outcome } from '@/lib/records';
import { pause } from '@/lib/times';
import { ask } from '@/services/client';
import { UserStore } from '@/stores';

const latest = newest();

/**
 * Asks what the user owns. The answer goes into the user's record, from which every screen takes it, so that all of them
 * tell the same; when there is none, the record stands as it was.
 */
export async function loadBalance() {
  const isNewest = latest();
  const { userId } = UserStore;
  const outcome = await ask('getUserScoreInfo');
  if (!outcome.ok || !outcome.data || !isNewest() || userId !== UserStore.userId) return;
  const { score = UserStore.points, starBalance = 0 } = outcome.data;
  UserStore.setBalance({ score, starBalance });
}

/** Keeps the balance fresh: it may have changed on another screen. */
export const useFreshBalance = () => useFocusEffect(useCallback(() => void loadBalance(), []));

/**
 * Sends an amount of points or stars, once. When the answer is lost, what is left tells whether the service has acted:
 * whoever is told of a failure would send the amount again.
 */
export async function spend<T>(unit: 'points' | 'stars', amount: number, send: () => Promise<Outcome<T>>) {
  const left = UserStore[unit] - amount;
  const outcome = await send();
  if (outcome.ok) return outcome;
  const balance = loadBalance();
  if (outcome.answered) return outcome;
  await Promise.race([balance, pause(5000)]);
  return UserStore[unit] === left ? ({ ok: true, data: undefined } as const) : outcome;
}
