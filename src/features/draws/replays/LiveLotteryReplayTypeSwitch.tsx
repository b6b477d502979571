/*
 * Shows a row of buttons for the lotteries that have a short name in WATCHED_LOTTERIES, and passes
 * the pressed one to choose.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { GameTypeSegments } from '@/components/lotteries/GameTypeSegments';
import { useGameTypeChoice } from '@/components/lotteries/useGameTypeChoice';
import { colors } from '@/lib/colors';
import { WATCHED_LOTTERIES } from '@/lib/constants';
import { scaled } from '@/ui/sizing';

/** Chooses one of the lotteries whose draws are recorded, for the whole app. */
export const LiveLotteryReplayTypeSwitch = observer(function LiveLotteryReplayTypeSwitch() {
  const { entries, current, choose } = useGameTypeChoice({});
  // Filters and maps in one pass: an entry without a short name yields an empty array and drops
  // out. The copy carries the short name for the button and the original under entry, so that
  // choose receives the record as it came from useGameTypeChoice.
  const recorded = entries.flatMap(entry => {
    const gameTypeShortName = WATCHED_LOTTERIES[entry.gameTypeCode];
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
