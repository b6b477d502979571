/*
 * Shows the messages of the type given by the route, page by page, and opens them or marks them as
 * read. A message of the system goes to the detail screen, which marks it itself; an invitation
 * opens its room and is reported as read from here. The list is revisited whenever the user
 * returns to it.
 */
import { useNavigation } from '@react-navigation/native';

import { openRoom } from '@/components/rooms/openRoom';
import { CommonString } from '@/lib/constants';
import type { MessageRecord } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { useAlert } from '@/ui/dialogs/AlertProvider';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { MessageListItemCell } from './MessageListItemCell';
import { isSystemType, messagePages } from './messagePages';
import { markRead, tellRead } from './readMarks';

/** The messages of the system, or the invitations to rooms. */
export default function MessageList() {
  const navigation = useNavigation();
  const { type } = useParams<'MessageList'>();
  const { showAlert } = useAlert();
  // change is taken out for readAll; the rest goes on to PageList as it is.
  const { change, ...pages } = usePages(messagePages(type), { key: type, keyOf: ({ msgId }) => msgId?.toString() });
  useOnReturn(pages.revisit);

  const readAll = async () => {
    // The ids are noted before the request. If 30 rows are loaded and 15 more arrive while it
    // runs, only the 30 are changed afterwards.
    const ids = new Set(pages.rows.map(({ msgId }) => msgId));
    // The rows change only after markRead reports success, so a failure leaves the dots in place.
    if (await markRead(pages.rows, type))
      change(message => (ids.has(message.msgId) ? { ...message, isRead: true } : message));
  };
  const askToReadAll = () =>
    showAlert({
      type: 3,
      content: '是否要将全部消息设定为已读？',
      confirmBtn: { content: '确认' },
      onConfirm: () => void readAll(),
    });

  const open = (message: MessageRecord) => {
    if (isSystemType(message.type)) return navigation.navigate('MessageListItemDetail', { data: message });
    const { roomId, type: kind } = message.msgObj ?? {};
    // Anything but an invitation with a room ends here with a toast, and isn't reported as read.
    if (message.type !== 't' || !roomId) return VelToast.toast(CommonString.LiveLotteryNoOpen);
    void openRoom({ roomId, type: kind });
    // Not awaited, so opening the room doesn't wait for it. A message without an id can't be
    // reported and is skipped.
    if (message.msgId) void tellRead([message.msgId], message.type);
  };

  return (
    <CommonPageLayout
      title="系统消息"
      scrollEnabled={false}
      rightComponent={<Button look="plain" title="全部已读" titleStyle={styles.readAll} onPress={askToReadAll} />}
    >
      <PageList
        pages={pages}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <MessageListItemCell data={item} onGalleryClick={open} />}
        empty={<ListEnd />}
      />
    </CommonPageLayout>
  );
}

const styles = scaled({
  readAll: { fontSize: 28 },
  list: { padding: 20, gap: 20 },
});
