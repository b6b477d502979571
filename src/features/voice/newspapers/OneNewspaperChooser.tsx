import { useState } from 'react';

import { ComponentMasonryList } from '@/components/newspapers/ComponentMasonryList';
import { NewspaperChooser } from '@/components/rooms/NewspaperChooser';
import { issueName, type RoomPaper } from '@/components/rooms/roomPaper';
import type { NewspaperIssueItem } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { useThrottle } from '@/ui/hooks/useThrottle';

import { useSystemBack } from '../useSystemBack';

type Props = {
  /** What is chosen already: an issue, or only a series. */
  choseNewspaper?: RoomPaper | null;
  onSubmit: (choice: RoomPaper | null) => void;
  onBack?: () => void;
};

/** Chooses one newspaper for a voice room. Another lottery or series clears the choice. */
export function OneNewspaperChooser({ choseNewspaper = null, onSubmit, ...page }: Props) {
  const [choice, setChoice] = useState(choseNewspaper);
  const drop = () => setChoice(null);
  useSystemBack(page.onBack);
  const onGalleryClick = useThrottle((paper: NewspaperIssueItem) => {
    const { gameType } =
      LotteryStore.findLotteryCreateData('gameTypeCode', LotteryStore.chatRoomChoseLotteryType) ?? {};
    // Not every list tells the lottery.
    setChoice({ ...paper, gameType: paper.gameType ?? gameType });
  });
  return (
    <NewspaperChooser
      {...page}
      start={choseNewspaper}
      onTurn={drop}
      onReset={drop}
      onSubmit={() => onSubmit(choice)}
      isReady={!!issueName(choice)}
    >
      {rows => (
        <ComponentMasonryList
          sceneType="createVchat"
          listData={rows.map(row => (isSame(row, choice) ? { ...row, chose: true } : row))}
          onGalleryClick={onGalleryClick}
        />
      )}
    </NewspaperChooser>
  );
}

const idsOf = ({ issueId, targetId }: NewspaperIssueItem) => [issueId, targetId].filter(Boolean);

/** The lists name an issue by either id. */
const isSame = (row: NewspaperIssueItem, choice: RoomPaper | null) =>
  !!choice && idsOf(row).some(id => idsOf(choice as NewspaperIssueItem).includes(id));
