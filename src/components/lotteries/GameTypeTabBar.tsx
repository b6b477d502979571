import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type GameTypeChoiceProps, useGameTypeChoice } from './useGameTypeChoice';

type Props = Pick<GameTypeChoiceProps, 'selectedAction'> & { containerBackgroundColor?: string };

/** Chooses the lottery of the whole app, by tabs across the screen; a line marks the chosen one. */
export const GameTypeTabBar = observer(function GameTypeTabBar({ selectedAction, containerBackgroundColor }: Props) {
  const { entries, current, choose } = useGameTypeChoice({ selectedAction });
  const tap = useThrottle(choose);
  return (
    <View style={[styles.row, { backgroundColor: containerBackgroundColor ?? '#FAFAFA' }]} role="tablist">
      {entries.map(entry => {
        const isCurrent = entry.gameTypeCode === current;
        return (
          <Touchable
            key={entry.gameTypeCode}
            style={styles.tab}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => tap(entry)}
          >
            <Text style={styles.name} numberOfLines={1}>
              {entry.gameTypeShortName || entry.gameTypeName}
            </Text>
            {isCurrent && <View style={styles.line} />}
          </Touchable>
        );
      })}
    </View>
  );
});

const styles = scaled({
  row: { flexDirection: 'row', height: 80 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 30, fontWeight: '600', color: colors.textSoft },
  line: { position: 'absolute', bottom: 0, width: 60, height: 6, borderRadius: 3, backgroundColor: colors.primary },
});
