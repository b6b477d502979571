/*
 * Chooses between outlines, a retry line and the grid of forum sites, from the load state its
 * parent passes in and the list in the store. As an observer it draws again when the list or the
 * chosen lottery changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import { LotteryStore, SingletonStore } from '@/stores';
import { RetryLine } from '@/ui/lists/RetryLine';

import { ComingForums, SummaryForum } from './SummaryForum';

type Props = { loading: boolean; failed: boolean; onRetry: () => void };

/** The forum sites that serve the chosen lottery. What stands below them keeps its place while they are on their way. */
export const Forums = observer(function Forums({ loading, failed, onRetry }: Props) {
  const { choseLotteryType: code, choseGameType } = LotteryStore;
  // Sites that are already there win over both flags, so a reload, even a failed one, leaves them
  // on show.
  if (!SingletonStore.forumList.length && (loading || failed)) {
    return (
      <View>
        <ComingForums backgroundColor={colors.white} />
        {failed && (
          <View style={styles.failed}>
            <RetryLine onRetry={onRetry} />
          </View>
        )}
      </View>
    );
  }
  // Until both the code and the game type are known the list is empty, and SummaryForum then draws
  // nothing.
  const sites = code && choseGameType?.gameType ? SingletonStore.getLotteryForumList(code, choseGameType.gameType) : [];
  return <SummaryForum forumList={sites} backgroundColor={colors.white} />;
});

/**
 * Covers the outlines instead of replacing them, so the block keeps its height after a failure.
 */
const styles = StyleSheet.create({
  failed: { position: 'absolute', inset: 0, justifyContent: 'center', backgroundColor: colors.white },
});
