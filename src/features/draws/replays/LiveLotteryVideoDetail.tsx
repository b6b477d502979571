/*
 * Loads the replay of one issue and shows its video above a list that the tabs switch: topics for
 * the first tab, websites for any other. Each tap raises visit, which is the key of the list, so
 * the list mounts anew even when the same tab is pressed. The topics that came with the replay
 * serve only visit 0; later visits get none at hand. The player's ref is shared between the
 * header, which fills it, and the lists, which stop the video through it before something opens.
 */
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { LiveLotteryViedoDetailTab as tabs } from '@/lib/constants';
import { LotteryStore } from '@/stores';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';

import { LiveLotteryDetailTabView } from './LiveLotteryDetailTabView';
import { LiveLotteryVideoDetailHeader } from './LiveLotteryVideoDetailHeader';
import { loadReplay } from './loadReplay';
import { ReplayTopics } from './ReplayTopics';
import { ReplayWebsites } from './ReplayWebsites';
import { useVideoOfScreen } from './useVideoOfScreen';

/** The recording of one draw, over what people write about the lottery and the sites that serve it. */
export default function LiveLotteryVideoDetail() {
  const { issue } = useParams<'LiveLotteryVideoDetail'>();
  // Looked up once, at the first render, so the screen keeps its lottery when another one is
  // chosen in the store meanwhile.
  const [lottery] = useState(() => LotteryStore.findLotteryCreateData('gameTypeCode', LotteryStore.choseLotteryType));
  // Without a lottery or an issue there is nothing to ask for. loadReplay reports a missing replay
  // by throwing, so a result that arrives is wrapped as ok.
  const load =
    lottery && issue ? async () => ({ ok: true, data: await loadReplay(lottery, issue) }) as const : undefined;
  const { data: loaded, loading, failed, failure, reload } = useLoad(load);
  const player = useVideoOfScreen();
  // Every tap on a tab opens its list again.
  const [{ tab, visit }, open] = useState({ tab: tabs[0]!, visit: 0 });

  const tabStrip = (
    <LiveLotteryDetailTabView
      tabData={tabs}
      selectedTab={tab}
      onTabPress={pressed => open({ tab: pressed, visit: visit + 1 })}
    />
  );
  // Both lists take these props. The ref is read when onLeave runs and not when it is made, and
  // may be null, since the header with the player is left out when there is no replay.
  const list = { header: tabStrip, gameType: lottery?.gameType ?? 0, onLeave: () => player.current?.stopVideo() };

  return (
    <CommonPageLayout
      title={loaded && `${issue}期开奖回放视频`}
      scrollEnabled={false}
      contentBackgroundColor={colors.page}
    >
      {!loaded && <NoContent loading={loading} failed={failed} failure={failure} onRetry={reload} />}
      {loaded && (
        <>
          {loaded.replay && <LiveLotteryVideoDetailHeader videoDetail={loaded.replay} videoPlayerRef={player} />}
          {tab === tabs[0] ? (
            <ReplayTopics key={visit} {...list} atHand={visit ? undefined : loaded.topics} />
          ) : (
            <ReplayWebsites key={visit} {...list} />
          )}
        </>
      )}
    </CommonPageLayout>
  );
}
