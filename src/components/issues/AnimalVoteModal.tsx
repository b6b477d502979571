/*
 * Lets the user pick one animal in a sheet and confirm it with a button. The pick is a draft in
 * the state of Choice: tapping cells changes only that, and sureAction hears of it when the button
 * is pressed. Until the votes are there, LoadingPart takes the place of the grid.
 */
import chosenMark from '@assets/detail/detail_vote.png';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { animalType } from '@/lib/constants/draws';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { LoadingPart } from '@/ui/lists/LoadingPart';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { Votes } from './useVotes';
import { WordBall } from './WordBall';

type Props = {
  /**
   * Neither cancelling nor voting changes this here: the caller has to, in cancleAction and after
   * sureAction.
   */
  show: boolean;
  votes: Votes;
  /** The key that was voted for last. */
  selAnimal?: string;
  cancleAction: () => void;
  /** Gets the key of the vote. */
  sureAction: (animal: string) => void;
};

/** A vote for one of the twelve animals. */
export const AnimalVoteModal = ({ show, cancleAction, ...choice }: Props) => (
  <Sheet visible={show} title="投票" onClose={cancleAction}>
    <Choice {...choice} />
  </Sheet>
);

function Choice({ votes, selAnimal = '', sureAction }: Omit<Props, 'show' | 'cancleAction'>) {
  // selAnimal counts only when Choice mounts; a later change of it doesn't move the mark.
  const [chosen, choose] = useState(selAnimal);
  // A cell takes its name from its place but reports its key: the third entry shows animalType[2].
  // So the entries must come in the order of animalType, and JavaScript lists integer-like keys
  // first, in ascending order. An entry without a count shows 0.
  return (
    <>
      <View style={styles.grid}>
        {!votes.data && <LoadingPart part={votes} style={styles.awaited} />}
        {Object.entries(votes.data ?? {}).map(([key, { vote = 0 }], place) => (
          <Touchable
            key={key}
            exact
            style={[styles.cell, key === chosen && styles.chosen]}
            role="radio"
            aria-checked={key === chosen}
            aria-label={animalType[place]}
            onPress={() => choose(key)}
          >
            <Text style={[styles.count, key === chosen && styles.chosenCount]} numberOfLines={1} adjustsFontSizeToFit>
              {vote}票
            </Text>
            <WordBall text={animalType[place]} />
            {key === chosen && <Image source={chosenMark} style={styles.mark} />}
          </Touchable>
        ))}
      </View>
      <Button
        title="投票"
        style={styles.button}
        isReady={!!chosen}
        restingColor="#E0E0E0"
        titleStyle={!chosen && styles.resting}
        onPress={() => chosen && sureAction(chosen)}
      />
    </>
  );
}

/**
 * Six cells fill a row: 6 × 103 + 5 × 17 = 703, and 747 with the padding at the sides. The awaited
 * height is 2 × 148 + 17 = 313, so it has to change along with the cell height or the gap.
 */
const styles = scaled({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 32, paddingHorizontal: 22, gap: 17 },
  // As high as two rows of animals.
  awaited: { width: '100%', height: 313 },
  cell: {
    width: 103,
    height: 148,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 16,
    backgroundColor: '#FFF8E7',
  },
  chosen: { backgroundColor: colors.primary },
  count: { paddingHorizontal: 4, fontSize: 24, lineHeight: 34, color: colors.text },
  chosenCount: { color: colors.white },
  mark: { position: 'absolute', right: 0, bottom: 0, width: 36, height: 36 },
  button: { marginHorizontal: 40, marginBottom: 32 },
  resting: { color: '#AEAEB1' },
});
