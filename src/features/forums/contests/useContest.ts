import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { GameTypeRecord, PlayRuleStep, PostPredictionRule, Prediction } from '@/lib/records';
import { ask } from '@/services/client';
import { LotteryStore, tellRefusal } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';

/** What a post enters the contest of its lottery with. A type may be chosen before anything is picked. */
export type ContestEntry = {
  gameType?: number;
  /** The types that there were to choose from. */
  rules: PostPredictionRule[];
  rule?: PostPredictionRule;
  predictions: Prediction[];
  steps?: PlayRuleStep[];
};

export const NO_ENTRY: ContestEntry = { rules: [], predictions: [] };

/**
 * How a new post on a lottery enters the contest of the next draw: first the type, then the picks. The post holds what
 * comes of it.
 */
export function useContest(
  lottery: GameTypeRecord | null,
  held: ContestEntry,
  onChange: (entry: ContestEntry) => void,
) {
  const navigation = useNavigation();
  const gameType = lottery?.gameType;
  const entry = held.gameType === gameType ? held : NO_ENTRY;
  const [rules, setRules] = useState<PostPredictionRule[]>([]);
  const [isAsking, setAsking] = useState(false);
  const [busy, run] = useBusy();
  const { data: predictedCode = [] } = useLoad(lottery ? () => loadEnteredTypes(lottery) : undefined, lottery);

  const openPicks = (selectedRule: PostPredictionRule, { rules: offered, steps }: ContestEntry) =>
    navigation.navigate('ParticipateGame', {
      selectedRule,
      postPredictionRules: offered,
      predictedCode,
      pageDataSource: steps,
      onSubmitPost: (predictions, rule, picked) => {
        if (predictions.length) onChange({ gameType, rules: offered, rule, predictions, steps: picked });
      },
    });

  const askForType = async () => {
    const outcome = await ask('postPredictionRulesRequest', { gameType });
    if (!outcome.ok) return VelToast.toast(outcome.failure.errMessage || '请求失败');
    setRules(outcome.data ?? []);
    setAsking(true);
  };

  return {
    ...entry,
    rules,
    predictedCode,
    isAsking,
    busy,
    enter() {
      if (entry.rule && entry.predictions.length) openPicks(entry.rule, entry);
      else void run(askForType);
    },
    choose(rule: PostPredictionRule) {
      const chosen = { ...NO_ENTRY, gameType, rules, rule };
      onChange(chosen);
      openPicks(rule, chosen);
    },
    stopAsking: () => setAsking(false),
    clear: () => onChange(NO_ENTRY),
  };
}

/** The types with which the user has entered the next draw already. */
async function loadEnteredTypes({ gameType, gameTypeCode }: GameTypeRecord) {
  const draw = await LotteryStore.requestCurrentPeriodResult(gameTypeCode);
  if (!draw?.nextYear || !draw.nextCompleteIssue) return { ok: true, data: [] as string[] } as const;
  const outcome = await ask('predictedCodeRequest', {
    gameType,
    year: draw.nextYear,
    issue: draw.nextCompleteIssue,
  });
  tellRefusal(outcome);
  return outcome;
}
