/*
 * Keeps the app on the room's lottery while this page is mounted, and announces the submitted
 * issue as an `updateNewspaper` event. The page changes nothing in the room itself:
 * `VChatRoomMainView`, which holds the visit, listens for that event.
 */
import { useEffect } from 'react';

import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { issueName } from '@/components/rooms/roomPaper';
import { chooseRoomLottery } from '@/components/rooms/useRoomLottery';
import { emitEvent } from '@/lib/events';
import type { NewspaperIssueItem } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { useGoBack } from '@/ui/screens/useGoBack';
import { useParams } from '@/ui/screens/useParams';

import { OneNewspaperChooser } from './OneNewspaperChooser';

/**
 * Chooses the newspaper that a voice room explains next. It starts with the room's lottery, and restores that of the
 * app at the end.
 */
export default function VChatRoomChoseNewspaperListView() {
  const goBack = useGoBack();
  const { choseNewspaper, roomInfo } = useParams<'VChatRoomChoseNewspaperListView'>();
  const gameType = roomInfo?.gameType;
  useEffect(() => {
    // Read before the switch, since the cleanup needs the lottery that was chosen until then.
    const { chatRoomChoseLotteryType: before } = LotteryStore;
    chooseRoomLottery(LotteryStore.findGameByType('gameType', gameType));
    return () => void chooseRoomLottery(LotteryStore.findLotteryCreateData('gameTypeCode', before));
  }, [gameType]);
  return (
    <>
      <OneNewspaperChooser
        choseNewspaper={choseNewspaper}
        onSubmit={choice => {
          // A choice without an issue name sends no event, but the page closes all the same.
          if (issueName(choice)) emitEvent('updateNewspaper', choice as NewspaperIssueItem);
          goBack();
        }}
      />
      <RoomEndDialog />
    </>
  );
}
