/** The rules by which the picks of a contest are made, step by step. */
import type { AllNumInfoPools, NumberOfAnimal, PlayRuleStep, PostPredictionRule, Prediction } from '@/lib/records';

/** The steps of a type as they begin: only the first shows, and offers what the service has for it. */
export const stepsOf = ({ playRules = [] }: PostPredictionRule, pools: AllNumInfoPools): PlayRuleStep[] =>
  playRules.map((rule, index) => ({
    ...rule,
    numInfo: index === 0 ? (pools[rule.source ?? ''] ?? []).filter(value => typeof value === 'string') : [],
    selectedNumInfo: [],
    isShowItem: index === 0,
  }));

/** Adds or removes a pick. A step can't be changed once a later one shows, and takes no more than its maximum. */
export function togglePick(steps: PlayRuleStep[], index: number, value: string) {
  const step = steps[index];
  if (!step || steps.slice(index + 1).some(({ isShowItem }) => isShowItem)) return steps;
  const picks = step.selectedNumInfo;
  const isPicked = picks.includes(value);
  if (!isPicked && picks.length >= (step.max ?? Infinity)) return steps;

  const selectedNumInfo = isPicked ? picks.filter(pick => pick !== value) : [...picks, value];
  return steps.map((each, place) => {
    if (place === index) return { ...each, selectedNumInfo };
    return place === index + 1 ? { ...each, numInfo: [] } : each;
  });
}

/**
 * Fills in what the steps after the first offer: the picks of the step before, or for a step of another kind the
 * numbers of the animal that was picked last. Until the pools have loaded, such a step stays as it is.
 */
export const withOffers = (steps: PlayRuleStep[], pools?: AllNumInfoPools) =>
  steps.map((step, index) => {
    const before = steps[index - 1];
    if (!before) return step;
    const { source, selectedNumInfo: picks } = before;
    if (step.source === source) return { ...step, numInfo: picks };
    return pools ? { ...step, numInfo: numbersOf(picks.at(-1), source, step.source, pools) } : step;
  });

function numbersOf(animal = '', before = '', source = '', pools: AllNumInfoPools) {
  const pool = pools[before === 'shengxiao' && source === 'num' ? 'numInfo' : source] ?? [];
  return pool
    .filter((entry): entry is NumberOfAnimal => typeof entry !== 'string' && entry.shengxiao === animal)
    .map(({ num }) => num);
}

export const showStep = (steps: PlayRuleStep[], index: number) =>
  steps.map((step, place) => (place === index ? { ...step, isShowItem: true } : step));

/** Empties a step and takes away those after it. The first one stays. */
export const clearStep = (steps: PlayRuleStep[], index: number) =>
  steps.map((step, place) => {
    if (place < index) return step;
    const numInfo = place === index ? step.numInfo : [];
    return { ...step, numInfo, selectedNumInfo: [], isShowItem: place === 0 };
  });

/** How far the picks have come. */
export function progressOf(steps: PlayRuleStep[]) {
  const last = Math.max(
    0,
    steps.findLastIndex(({ isShowItem }) => isShowItem),
  );
  const { selectedNumInfo: picks = [], min = 0, max = Infinity } = steps[last] ?? {};
  return {
    hasPicks: steps.some(({ selectedNumInfo }) => selectedNumInfo.length > 0),
    /** The last step that shows has as many picks as it wants. */
    isComplete: last < steps.length && min <= picks.length && picks.length <= max,
    next: last + 1,
    nextName: steps[last + 1]?.name?.trim() ?? '',
  };
}

export const predictionsOf = (steps: PlayRuleStep[], gameType?: number): Prediction[] =>
  steps
    .filter(({ selectedNumInfo }) => selectedNumInfo.length > 0)
    .map(({ code, selectedNumInfo }) => ({ playTypeCode: code, predict: selectedNumInfo, gameType }));
