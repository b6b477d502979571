/*
 * Chooses card and layout by room type and hands the remaining props to the page list unchanged.
 * The caller owns the pages and decides what opening a room means; a tapped card passes its room
 * straight to onOpen.
 */
import type { ComponentProps } from 'react';

import type { RoomListItem, RoomType } from '@/lib/records';
import { PageList } from '@/ui/lists/PageList';
import { scaled } from '@/ui/sizing';

import { LiveLotteryListItemChatRoom } from './LiveLotteryListItemChatRoom';
import { LiveLotteryListItemVoiceChat } from './LiveLotteryListItemVoiceChat';

type Props = Pick<ComponentProps<typeof PageList<RoomListItem>>, 'pages' | 'failedText' | 'ListHeaderComponent'> & {
  type: RoomType;
  onOpen: (room: RoomListItem) => void;
};

/** Rooms of one kind: voice rooms stand two to a row. */
export const RoomList = ({ type, onOpen, ...list }: Props) =>
  type === 'VOICE' ? (
    <PageList
      {...list}
      numColumns={2}
      columnWrapperStyle={styles.pair}
      contentContainerStyle={styles.pairs}
      renderItem={({ item }) => <LiveLotteryListItemVoiceChat data={item} focusClick={onOpen} />}
    />
  ) : (
    <PageList
      {...list}
      contentContainerStyle={styles.rows}
      renderItem={({ item }) => <LiveLotteryListItemChatRoom data={item} focusClick={onOpen} />}
    />
  );

/**
 * Side padding and gap belong to the voice card's width: 10 + 360 + 10 + 360 + 10 makes 750 for a
 * full row.
 */
const styles = scaled({
  pair: { paddingHorizontal: 10, gap: 10 },
  pairs: { paddingTop: 20, gap: 10 },
  rows: { paddingTop: 20, gap: 12 },
});
