/*
 * Lets the user fill in the steps of a contest entry and hands the result back to the screen that
 * opened it. usePicks holds the rule, the steps and the pools they draw from; progressOf derives
 * from the steps what the buttons may do. Tabs switch the rule, and cards change a step by its
 * index. Submitting passes the predictions to the callback from the route's parameters and then
 * leaves the form.
 */
import { useRoute } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { pause } from '@/lib/times';
import { LotteryStore, whenSignedIn } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { leaveForm } from '@/ui/forms/leaveForm';
import { usePreventDoubleClick } from '@/ui/hooks/useThrottle';
import { NoContent } from '@/ui/lists/NoContent';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { pt, scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { FormBar } from '../FormBar';
import { predictionsOf, progressOf } from './picks';
import { StepCard } from './StepCard';
import { usePicks } from './usePicks';

/** Where a new post makes its picks for the contest of the next draw. */
export default function ParticipateGame() {
  const route = useRoute();
  const params = useParams<'ParticipateGame'>();
  const { postPredictionRules: rules, predictedCode, onSubmitPost } = params;
  // Indexes count all steps, hidden ones included, so pick and clear reach the right one although
  // some cards aren't drawn. A visible step without numbers keeps its card only until the pools
  // have data.
  const { rule, steps, pools, ...picks } = usePicks(params.selectedRule, params.pageDataSource);
  // isComplete unlocks both submitting and adding the next step, so an entry can be submitted
  // without the step that is still on offer. An empty nextName means there is nothing to add.
  const { hasPicks, isComplete, next, nextName } = progressOf(steps);

  // Guards against a second press within 2000 ms, which could hand over the same entry twice.
  const submit = usePreventDoubleClick(
    () =>
      whenSignedIn(async () => {
        // Runs before the form is left, so that the opener has the picks by the time it shows
        // again. Rule and steps go along with the predictions.
        onSubmitPost?.(predictionsOf(steps, LotteryStore.choseGameType?.gameType), rule, steps);
        await pause(50);
        await leaveForm(route);
      }),
    2000,
  );
  // Types already entered get no tab. Rules are excluded by code but the tabs are keyed by id, so
  // a press has to find its rule by id again.
  const open = rules.filter(({ code }) => !predictedCode.includes(code));

  return (
    <CommonPageLayout title={`参赛${rule.name ?? ''}`} scrollEnabled={false} showDivider>
      <Tabs
        tabs={open.map(({ id, name = '' }) => ({ key: id, title: name }))}
        chosen={rule.id}
        onPress={id => picks.begin(open.find(each => each.id === id) ?? rule)}
        looks={tabLooks}
      />
      {steps.length ? (
        <ScrollView contentContainerStyle={styles.steps} showsVerticalScrollIndicator={false}>
          {steps.map(
            (step, index) =>
              step.isShowItem &&
              (step.numInfo.length > 0 || !pools.data) && (
                <StepCard
                  key={index}
                  step={step}
                  source={pools}
                  onPick={value => picks.pick(index, value)}
                  onClear={() => picks.clear(index)}
                />
              ),
          )}
          {!!nextName && (
            <Button
              title={`＋ 添加${nextName}`}
              style={[styles.add, !isComplete && styles.resting]}
              disabled={!isComplete}
              onPress={() => picks.show(next)}
            />
          )}
        </ScrollView>
      ) : (
        <View style={styles.nothing}>
          <NoContent loading={pools.loading} failed={pools.failed} failure={pools.failure} onRetry={pools.reload} />
        </View>
      )}
      <FormBar
        onReset={() => picks.begin(rule)}
        canReset={hasPicks}
        title="提交"
        onSubmit={submit}
        canSubmit={isComplete}
      />
    </CommonPageLayout>
  );
}

/**
 * Kept apart from the other styles because Tabs takes the whole object as its looks.
 */
const tabLooks = scaled({
  title: { fontSize: 32 },
  chosenTitle: { fontWeight: '700' },
  line: { width: 40 },
});

const styles = scaled({
  steps: { gap: 20, padding: 20, paddingBottom: 60 },
  add: { alignSelf: 'center', width: 430, height: 80 },
  resting: { opacity: 0.6 },
  nothing: { flex: 1, borderTopWidth: pt(1), borderTopColor: colors.line },
});
