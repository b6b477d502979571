/*
 * Draws the card for one contest step: a title with a clear button, the values on offer as balls,
 * and the picks joined by dashes. It holds no state. What it shows comes from `step`, and taps go
 * back through `onPick` and `onClear`, so a ball changes its look only when the owner passes a
 * changed step. When nothing is on offer, the loading state in `source` takes the place of the
 * balls.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { PlayRuleStep } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { NoContent } from '@/ui/lists/NoContent';
import type { Loaded } from '@/ui/lists/useLoad';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { NumberBall } from './NumberBall';

type Props = {
  step: PlayRuleStep;
  /** The loading state of the numbers to pick from. */
  source: Loaded<unknown>;
  /**
   * Called for a picked ball as well as an unpicked one, so the receiver has to toggle the value,
   * as `togglePick` does.
   */
  onPick: (value: string) => void;
  onClear: () => void;
};

/** What one step of a contest offers, and what was picked of it. */
export const StepCard = ({ step, source, onPick, onClear }: Props) => {
  // The picks keep the order in which they were made: 03 and then 01 reads "03-01". Values serve
  // as keys of the balls, so `numInfo` must not repeat one.
  const { name = '', numInfo, selectedNumInfo: picks } = step;
  return (
    <View style={styles.card} role="group" aria-label={name}>
      <View style={styles.head}>
        <Text style={styles.title}>请选择{name}:</Text>
        <Touchable style={styles.clear} role="button" aria-label={`清除${name}`} onPress={onClear}>
          <CloseIcon size={calculateResponsiveWidth(40)} color={colors.white} />
        </Touchable>
      </View>
      {numInfo.length ? (
        <View style={styles.balls}>
          {numInfo.map(value => (
            <NumberBall key={value} item={value} isSelected={picks.includes(value)} onPress={() => onPick(value)} />
          ))}
        </View>
      ) : (
        <NoContent loading={source.loading} failed={source.failed} failure={source.failure} onRetry={source.reload} />
      )}
      <Text style={styles.picks}>已选择: {picks.join('-')}</Text>
    </View>
  );
};

const styles = scaled({
  card: { overflow: 'hidden', borderRadius: 20, backgroundColor: colors.white },
  head: { height: 90, flexDirection: 'row', alignItems: 'center', paddingLeft: 28 },
  title: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '700', color: colors.text },
  clear: {
    width: 80,
    height: 80,
    marginBottom: 10,
    paddingLeft: 12,
    paddingBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 80,
    backgroundColor: colors.primary,
  },
  // Seven in a row, which begins where the title does.
  balls: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 22 },
  picks: {
    marginTop: 10,
    marginHorizontal: 28,
    paddingVertical: 20,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
    fontSize: 28,
    lineHeight: 40,
    color: colors.textSoft,
  },
});
