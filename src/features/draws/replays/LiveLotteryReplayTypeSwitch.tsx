import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { GameTypeSegments } from '@/components/lotteries/GameTypeSegments';
import { useGameTypeChoice } from '@/components/lotteries/useGameTypeChoice';
import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';

/** The lotteries whose draws are recorded. */
const NAMES: Record<string, string> = { a6: '澳门六合彩', hk6: '香港六合彩' };

/** Chooses one of them, for the whole app. */
export const LiveLotteryReplayTypeSwitch = observer(function LiveLotteryReplayTypeSwitch() {
  const { entries, current, choose } = useGameTypeChoice({});
  const recorded = entries.flatMap(entry => {
    const gameTypeShortName = NAMES[entry.gameTypeCode];
    return gameTypeShortName ? [{ ...entry, gameTypeShortName, entry }] : [];
  });
  return (
    <View style={styles.frame}>
      <GameTypeSegments
        look="buttons"
        entries={recorded}
        current={current}
        tabItemBackgroundColor={colors.white}
        tabTextColor={colors.primary}
        onPress={({ entry }) => choose(entry)}
      />
    </View>
  );
});

const styles = scaled({ frame: { paddingVertical: 20, backgroundColor: colors.white } });
