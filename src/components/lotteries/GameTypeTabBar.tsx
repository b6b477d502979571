import { observer } from 'mobx-react-lite';

import { colors } from '@/lib/colors';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { type GameTypeChoiceProps, useGameTypeChoice } from './useGameTypeChoice';

type Props = Pick<GameTypeChoiceProps, 'selectedAction'> & { containerBackgroundColor?: string };

/** Chooses the lottery of the whole app, by tabs across the screen; a line marks the chosen one. */
export const GameTypeTabBar = observer(function GameTypeTabBar({
  selectedAction,
  containerBackgroundColor = '#FAFAFA',
}: Props) {
  const { entries, current, choose } = useGameTypeChoice({ selectedAction });
  const tap = useThrottle(choose);
  return (
    <Tabs
      tabs={entries.map(entry => ({
        key: entry.gameTypeCode,
        title: entry.gameTypeShortName || entry.gameTypeName || '',
      }))}
      chosen={current}
      onPress={code => {
        const entry = entries.find(({ gameTypeCode }) => gameTypeCode === code);
        if (entry) tap(entry);
      }}
      looks={{ ...styles, row: [styles.row, { backgroundColor: containerBackgroundColor }] }}
    />
  );
});

const styles = scaled({
  row: { height: 80 },
  title: { fontWeight: '600', color: colors.textSoft },
  // Only the line tells it from the others.
  chosenTitle: { color: colors.textSoft },
});
