import { observer } from 'mobx-react-lite';

import { useThrottle } from '@/ui/hooks/useThrottle';

import { GameTypeChips } from './GameTypeChips';
import { GameTypeSegments, type SegmentColors } from './GameTypeSegments';
import { type GameTypeChoiceProps, useGameTypeChoice } from './useGameTypeChoice';

type Props = GameTypeChoiceProps &
  SegmentColors & {
    /** Narrow segments, taller framed buttons, or chips with pictures that scroll sideways. Only chips have fixed colours. */
    look?: 'segments' | 'buttons' | 'chips';
  };

/** Chooses the lottery of the whole app. */
export const GameTypeBar = observer(function GameTypeBar({ look = 'segments', ...props }: Props) {
  const { entries, current, choose } = useGameTypeChoice(props);
  const tap = useThrottle(choose);
  if (look === 'chips') return <GameTypeChips entries={entries} current={current} onPress={choose} />;
  return <GameTypeSegments {...props} look={look} entries={entries} current={current} onPress={tap} />;
});
