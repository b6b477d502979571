import { useState } from 'react';

import { allNumInfo, type PlayRuleStep, type PostPredictionRule, unanswered } from '@/lib/records';
import { entryUrl } from '@/services/apiTable';
import { useLoad } from '@/ui/lists/useLoad';

import { requestKvTkCurrentData } from './currentData';
import { clearStep, showStep, stepsOf, togglePick, withOffers } from './picks';

/** The picks for a type of contest. Each type starts empty, except the one with picks from an earlier visit. */
export function usePicks(chosen: PostPredictionRule, earlier?: PlayRuleStep[]) {
  const [{ rule, changed }, set] = useState({ rule: chosen, changed: earlier?.length ? earlier : undefined });
  const pools = useLoad(loadPools);
  const { data: known } = pools;
  const steps = withOffers(changed ?? (known ? stepsOf(rule, known) : []), known);
  const change = (next: PlayRuleStep[]) => set({ rule, changed: next });

  return {
    rule,
    steps,
    /** Their loading state tells why there is nothing to pick from. */
    pools,
    pick: (index: number, value: string) => change(togglePick(steps, index, value)),
    show: (index: number) => change(showStep(steps, index)),
    clear: (index: number) => change(clearStep(steps, index)),
    /** Starts a type, also the current one, without picks, and reloads its values. */
    begin(next: PostPredictionRule) {
      set({ rule: next, changed: undefined });
      void pools.reload();
    },
  };
}

async function loadPools() {
  const data = allNumInfo(await requestKvTkCurrentData(entryUrl('kvBaseRequest', 'allNumInfo')));
  return data ? ({ ok: true, data } as const) : unanswered();
}
