import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { GameTypeRecord, PlayRuleStep, PostPredictionRule, Prediction } from '@/lib/records';
import { ask } from '@/services/client';
import { LotteryStore, tellRefusal } from '@/stores';
import { useBusy } from '@/ui/hooks/useBusy';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';

/** What a post enters the contest with. A type may be chosen before anything is picked. */
type Entry = { rule?: PostPredictionRule; predictions: Prediction[]; steps?: PlayRuleStep[] };

const NOTHING: Entry = { predictions: [] };

/** How a new post on a lottery enters the contest of the next draw: first the type, then the picks. */
export function useContest(lottery: GameTypeRecord | null) {
  const navigation = useNavigation();
  const [entry, setEntry] = useState(NOTHING);
  const [rules, setRules] = useState<PostPredictionRule[]>([]);
  const [isAsking, setAsking] = useState(false);
  const [busy, run] = useBusy();
  const { data: predictedCode = [] } = useLoad(lottery ? () => loadEnteredTypes(lottery) : undefined, lottery);

  const openPicks = (selectedRule: PostPredictionRule, pageDataSource?: PlayRuleStep[]) =>
    navigation.navigate('ParticipateGame', {
      selectedRule,
      postPredictionRules: rules,
      predictedCode,
      pageDataSource,
      onSubmitPost: (predictions, rule, steps) => {
        if (predictions.length) setEntry({ rule, predictions, steps });
      },
    });

  const askForType = async () => {
    const outcome = await ask('postPredictionRulesRequest', { gameType: lottery?.gameType });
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
      if (entry.rule && entry.predictions.length) openPicks(entry.rule, entry.steps);
      else void run(askForType);
    },
    choose(rule: PostPredictionRule) {
      setEntry({ ...NOTHING, rule });
      openPicks(rule);
    },
    stopAsking: () => setAsking(false),
    clear: () => setEntry(NOTHING),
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
