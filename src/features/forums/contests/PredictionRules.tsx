/*
 * Asks for a contest type in a dialog and reports it when confirmed. Types already entered stay
 * visible but can't be pressed. The marked type is worked out on each render from the tap, the
 * earlier choice and the open types, so only the tap is state. Confirming closes the dialog first
 * and then passes the marked type on.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { PostPredictionRule } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Dialog } from '@/ui/dialogs/Dialog';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  visible: boolean;
  /**
   * All types, entered ones too; an empty list shows a text in place of the row.
   */
  rules: PostPredictionRule[];
  /** The types that the user has entered with already. */
  predictedCode: string[];
  /** The type that was chosen before. */
  currentRule?: PostPredictionRule;
  /**
   * Called on confirmation alone, and not if every type has been entered.
   */
  onSureAction: (rule: PostPredictionRule) => void;
  onClose: () => void;
};

/** Asks with which type of contest a post enters. */
export function PredictionRules({ visible, rules, predictedCode, currentRule, onSureAction, onClose }: Props) {
  // Holds just the tap of this opening; until there is one, the earlier choice or the first open
  // type is marked.
  const [tapped, setTapped] = useState<PostPredictionRule>();
  const open = rules.filter(({ code }) => !predictedCode.includes(code));
  // Looks up by id because currentRule may be another object than the one in rules. It returns the
  // object from rules, which the comparison by identity in the row relies on.
  const ifOpen = (rule?: PostPredictionRule) => open.find(({ id }) => id === rule?.id);
  // With types A, B and C, of which A is entered, an earlier choice of A no longer counts and B is
  // marked. If none is open, this is undefined.
  const chosen = ifOpen(tapped) ?? ifOpen(currentRule) ?? open[0];

  /** The next opening starts without a choice. */
  const close = () => {
    // The state outlives a hidden dialog as long as this component stays mounted, so it has to be
    // cleared by hand.
    setTapped(undefined);
    onClose();
  };
  // Clearing the tap in close doesn't disturb the choice, since chosen is a constant of this
  // render.
  const confirm = () => {
    close();
    if (chosen) onSureAction(chosen);
  };

  return (
    <Dialog visible={visible} onClose={close} closesBeside label="请选择类型" style={styles.card}>
      <Text style={styles.title}>请选择类型</Text>
      <Text style={styles.note}>每人每期只能选择一种类型参赛</Text>
      {rules.length ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.rules}
        >
          {rules.map(rule => (
            <Rule
              key={rule.id}
              name={rule.name}
              isOpen={open.includes(rule)}
              isChosen={rule === chosen}
              onPress={() => setTapped(rule)}
            />
          ))}
        </ScrollView>
      ) : (
        <Text style={styles.nothing}>{CommonString.NoDataText}</Text>
      )}
      <Button title="确认" style={styles.confirm} onPress={confirm} />
    </Dialog>
  );
}

type RuleProps = { name?: string; isOpen: boolean; isChosen: boolean; onPress: () => void };

/**
 * A type without a name shows a fixed label. The tick is drawn over a triangle that fills the
 * lower right corner.
 */
const Rule = ({ name, isOpen, isChosen, onPress }: RuleProps) => (
  <Touchable
    style={[styles.rule, isChosen && styles.chosen, !isOpen && styles.closed]}
    role="radio"
    aria-checked={isChosen}
    disabled={!isOpen}
    onPress={onPress}
  >
    <Text style={[styles.name, isChosen && styles.chosenName]}>{name || '特肖'}</Text>
    {isChosen && (
      <View style={styles.corner}>
        <Svg width="100%" height="100%" viewBox="0 0 50 50">
          <Path d="M50 0v50H0Z" fill={colors.primary} />
          <Path d="m25 36 6 6 12-14" stroke={colors.white} strokeWidth={4} fill="none" strokeLinecap="round" />
        </Svg>
      </View>
    )}
  </Touchable>
);

/**
 * The row needs flexGrow 0 because a ScrollView grows by default, while its content grows to
 * centre a few types. The rule's hidden overflow cuts the tick's triangle to the rounded corner.
 */
const styles = scaled({
  card: { width: 660, maxHeight: '70%', paddingVertical: 36, alignItems: 'center' },
  title: { fontSize: 36, lineHeight: 50, fontWeight: '700', color: colors.text },
  note: { marginTop: 12, fontSize: 26, lineHeight: 36, color: colors.textFaint },
  row: { alignSelf: 'stretch', flexGrow: 0, height: 110, marginVertical: 24 },
  rules: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingHorizontal: 30 },
  nothing: { paddingVertical: 50, fontSize: 28, lineHeight: 40, color: colors.textFaint },
  rule: {
    minWidth: 180,
    height: 90,
    paddingHorizontal: 36,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors.line,
  },
  chosen: { borderColor: colors.primary },
  closed: { opacity: 0.5, backgroundColor: colors.field },
  name: { fontSize: 30, lineHeight: 42, color: colors.text },
  chosenName: { fontWeight: '700', color: colors.primary },
  corner: { position: 'absolute', right: 0, bottom: 0, width: 50, height: 50 },
  confirm: { width: 600, height: 80 },
});
