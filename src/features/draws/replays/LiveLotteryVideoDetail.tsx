import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { LiveLotteryViedoDetailTab as tabs } from '@/lib/constants';
import type { RootStackParamList } from '@/lib/routes';
import { LotteryStore } from '@/stores';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { LiveLotteryDetailTabView } from './LiveLotteryDetailTabView';
import { LiveLotteryVideoDetailHeader } from './LiveLotteryVideoDetailHeader';
import { ReplayTopics } from './ReplayTopics';
import { ReplayWebsites } from './ReplayWebsites';
import { useReplay } from './useReplay';
import { useVideoOfScreen } from './useVideoOfScreen';

/** The recording of one draw, over what people write about the lottery and the sites that serve it. */
export default function LiveLotteryVideoDetail() {
  const { issue } = useRoute<RouteProp<RootStackParamList, 'LiveLotteryVideoDetail'>>().params;
  const [lottery] = useState(() => LotteryStore.findLotteryCreateData('gameTypeCode', LotteryStore.choseLotteryType));
  const { loaded, errorText, load } = useReplay(lottery, issue);
  const player = useVideoOfScreen();
  // Every tap on a tab opens its list anew.
  const [{ tab, visit }, open] = useState({ tab: tabs[0]!, visit: 0 });

  const tabStrip = (
    <LiveLotteryDetailTabView
      tabData={tabs}
      selectedTab={tab}
      onTabPress={pressed => open({ tab: pressed, visit: visit + 1 })}
    />
  );
  const list = { header: tabStrip, gameType: lottery?.gameType ?? 0, onLeave: () => player.current?.stopVideo() };

  return (
    <CommonPageLayout
      title={loaded && `${issue}期开奖回放视频`}
      scrollEnabled={false}
      contentBackgroundColor={colors.page}
    >
      {!loaded && !errorText && <Spinner style={styles.spinner} />}
      {!!errorText && <LoadErrorView errorText={errorText} onRetry={load} />}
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

const styles = scaled({ spinner: { flex: 1 } });
