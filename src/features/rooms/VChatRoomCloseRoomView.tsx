/*
 * Shows the owner of a closed room above a list of other rooms of the same type. The route's
 * parameters give the owner and the type, and the lottery store gives the game type; together
 * these decide what is loaded. Owner and rooms load independently, so the list doesn't wait for
 * the owner, and both are loaded again on return to the screen.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { FollowButton } from '@/components/people/FollowButton';
import { openRoom } from '@/components/rooms/openRoom';
import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import type { BatchUserInfo } from '@/lib/records';
import { LotteryStore, MarkStore, peopleOf } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useLoad } from '@/ui/lists/useLoad';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { goHome } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { RoomList } from './RoomList';
import { roomPages } from './roomPages';

/**
 * Page sizes by room type, handed to roomPages.
 */
const PAGE = { VOICE: 100, CHAT: 10 };

/**
 * Both the back button and the button in the header go through here, so the event is sent
 * whichever way the visitor leaves, and before the navigation starts.
 */
function leave() {
  emitEvent('leaveRoom');
  goHome();
}

/** Stands in the place of a room that its owner has closed: whose it was, and where else to go. */
export default observer(function VChatRoomCloseRoomView() {
  const route = useRoute();
  const { userId, listTypeParam: type = 'CHAT' } = useParams<'VChatRoomCloseRoomView'>();
  // Without a userId there is nothing to look up, and the header shows only its button.
  const owner = useLoad(userId ? () => lookUp(userId) : undefined, userId);
  // Read while drawing, so the observer picks up another chosen lottery and the search changes
  // with it. With none chosen it is an empty text.
  const gameType = String(LotteryStore.choseGameType?.gameType ?? '');
  const search = { type, gameType };
  const pages = usePages(roomPages(search, PAGE[type]), { key: search, keyOf: ({ roomId }) => roomId });
  useOnReturn(() => {
    void owner.reload();
    void pages.revisit();
  });

  return (
    <CommonPageLayout title="直播详情" scrollEnabled={false} onBack={leave}>
      <RoomList
        type={type}
        pages={pages}
        onOpen={({ roomId }) => void openRoom({ roomId, type }, route)}
        ListHeaderComponent={
          <View style={styles.head}>
            {owner.data && <Owner user={owner.data} />}
            <Button title="返回首頁" style={styles.home} onPress={leave} />
          </View>
        }
      />
    </CommonPageLayout>
  );
});

/** The owner, once it is also known whether the visitor follows them. */
async function lookUp(userId: string) {
  // Both requests start together and both must settle before the owner appears, so the follow
  // button isn't drawn ahead of its state. Only the first result is used: it alone decides between
  // success and failure.
  const [outcome] = await Promise.all([peopleOf([userId]), MarkStore.lookUpFollows([userId])]);
  // An id missing from the answer is a success without data, which leaves the owner out of the
  // header.
  return outcome.ok ? { ok: true as const, data: outcome.data?.get(userId) } : outcome;
}

const Owner = ({ user: { userId, avatar, nickname } }: { user: BatchUserInfo }) => (
  <View style={styles.owner}>
    <Text style={styles.ended}>当前直播已结束</Text>
    <Avatar path={avatar} size={116} defaultImage={headshot} />
    <Text style={styles.name} numberOfLines={1}>
      {nickname}
    </Text>
    <FollowButton userId={userId} guestsMayTry labels={['关注', '已关注']} />
  </View>
);

const styles = scaled({
  head: { paddingTop: 20, paddingBottom: 40, alignItems: 'center', gap: 40 },
  owner: { alignItems: 'center', gap: 16 },
  ended: { marginBottom: 16, fontSize: 36, lineHeight: 50, fontWeight: '700', color: colors.text },
  name: { maxWidth: 500, fontSize: 32, lineHeight: 44, fontWeight: '500', color: colors.text },
  home: { width: 600, height: 80 },
});
