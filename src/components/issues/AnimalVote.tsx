/*
 * Shows a green tab that folds and unfolds a panel with the votes and two buttons. Whether it is
 * open is the only state held here; the votes and the user's own vote pass straight through to
 * VoteRows. Both buttons just call back to the screen, which decides what opens.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { Votes } from './useVotes';
import { VoteRows } from './VoteRows';

type Props = {
  votes: Votes;
  /** What the user has voted for. */
  own: string;
  /**
   * Can be tapped only while the panel is unfolded, and leaves it unfolded.
   */
  voteClick: () => void;
  voteRecordClick: () => void;
};

/** How people vote on the animal of the next draw; a tap unfolds it. */
export function AnimalVote({ votes, own, voteClick, voteRecordClick }: Props) {
  // Each mount starts folded. VoteRows is mounted only while this is true, so any state inside it
  // is lost on folding.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.panel}>
      {isOpen && (
        <View style={styles.box}>
          <VoteRows votes={votes} own={own} />
          <View style={styles.buttons}>
            <Button title="投票" style={styles.button} titleStyle={styles.title} onPress={voteClick} />
            <Button
              look="plain"
              title="投票记录"
              style={[styles.button, styles.outlined]}
              titleStyle={styles.title}
              onPress={voteRecordClick}
            />
          </View>
        </View>
      )}
      <Touchable style={styles.tab} role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        <Text style={styles.tabText}>{isOpen ? '收起投票 ' : '展开投票 '}</Text>
        <ChevronIcon size={calculateResponsiveWidth(32)} color={colors.primary} direction={isOpen ? 'up' : 'down'} />
      </Touchable>
    </View>
  );
}

/**
 * The panel centres its children, so the box needs alignSelf to fill the width, while the tab
 * keeps its 232. Only the lower corners of the tab are round, since it hangs from the box above
 * it.
 */
const styles = scaled({
  panel: { marginHorizontal: 20, alignItems: 'center' },
  box: {
    alignSelf: 'stretch',
    padding: 24,
    gap: 32,
    borderWidth: 2,
    borderColor: colors.primary,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 32 },
  button: { width: 240, height: 72 },
  outlined: { borderWidth: 2, borderColor: colors.primary },
  title: { fontSize: 28, lineHeight: 40 },
  tab: {
    width: 232,
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: '#E3F8E8',
  },
  tabText: { fontSize: 26, lineHeight: 36, fontWeight: '600', color: colors.primary },
});
