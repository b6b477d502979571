/*
 * Lays out a ball for each option in wrapping rows and marks the picked ones with a tick. The
 * picks belong to the owner: a press only reports the option, and the tick changes when new
 * `picks` come in.
 */
import tick from '@assets/detail/detail_vote.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';

import { Ball } from '../lotteries/ColorfulBall';
import { getBallIcon } from './resultBalls';

/**
 * Options must be unique, since each one is also the React key of its cell. `picks` must hold the
 * same strings: '7' doesn't mark the option '07'.
 */
type Props = { options: string[]; picks: string[]; onPress: (option: string) => void };

/** The values to pick from. */
export const OptionGrid = ({ options, picks, onPress }: Props) => (
  <View style={styles.grid}>
    {options.map(option => {
      const isPicked = picks.includes(option);
      // The ball gets its colour whether picked or not, as `getBallIcon` is always told of a hit
      // here; only the tick and `aria-checked` tell a pick.
      return (
        <Touchable
          key={option}
          exact
          style={styles.cell}
          role="checkbox"
          aria-checked={isPicked}
          aria-label={option}
          onPress={() => onPress(option)}
        >
          <Ball text={option} color={getBallIcon(option, true)} size={84} />
          {isPicked && <Image source={tick} style={styles.tick} contentFit="contain" />}
        </Touchable>
      );
    })}
  </View>
);

/**
 * Six cells take 6 × 16.66 = 99.96 percent, so the sixth still fits in its row.
 */
const styles = scaled({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // Six in a row.
  cell: { width: '16.66%', paddingVertical: 12, alignItems: 'center' },
  tick: { position: 'absolute', right: 6, bottom: 8, width: 36, height: 36 },
});
