/*
 * Lets the user pick several newspapers and hands them to the chat room as an event.
 * `NewspaperChooser` supplies the rows and the buttons, the grid toggles newspapers in `choice`,
 * and `submit` reads them from there.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { NewspaperChooser } from '@/components/rooms/NewspaperChooser';
import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { emitEvent } from '@/lib/events';
import type { NewspaperIssueItem } from '@/lib/records';
import { OrderedChoice } from '@/ui/lists/OrderedChoice';
import { useGoBack } from '@/ui/screens/useGoBack';

import { ChatRoomGalleryGrid } from './ChatRoomGalleryGrid';

const MOST = 9;

/** Picks the newspapers that somebody shares in their text room. */
export default observer(function ChatRoomChoseNewspaperListView() {
  const goBack = useGoBack();
  // Created once and shared by the grid, the reset and `submit`, so they work on the same items.
  const [choice] = useState(() => new OrderedChoice<NewspaperIssueItem>(MOST));

  const submit = () => {
    // An empty choice would send an event without newspapers; the screen stays open instead.
    if (!choice.items.length) return;
    emitEvent('chatRoomUpdatePicture', choice.items);
    goBack();
  };
  return (
    <>
      <NewspaperChooser
        onNewList={choice.clear}
        onReset={choice.clear}
        onSubmit={submit}
        isReady={choice.items.length > 0}
      >
        {rows => <ChatRoomGalleryGrid listData={rows} choice={choice} />}
      </NewspaperChooser>
      <RoomEndDialog />
    </>
  );
});
