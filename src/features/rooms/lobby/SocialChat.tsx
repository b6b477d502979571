/*
 * Lays out the lobby: announcements and tabs on top, a page of text rooms and one of voice rooms,
 * and the create button over both. The head is the navigator's tab bar, so the announcements stay
 * while the pages change. Each page is an OpenRooms with its own search and list. Pulling down
 * either list also reloads the announcements, which both pages share.
 */
import { createMaterialTopTabNavigator, type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { AnnouncementLine } from '@/components/announcements/AnnouncementLine';
import { useAnnouncements } from '@/components/announcements/useAnnouncements';
import { openRoom } from '@/components/rooms/openRoom';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import type { RoomType } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled, SCREEN_WIDTH } from '@/ui/sizing';
import { TopTabBar } from '@/ui/tabs/TopTabBar';

import { RoomList } from '../RoomList';
import { roomPages } from '../roomPages';
import { CreateRoom } from './CreateRoom';

/**
 * Neither route takes params. The type lets the compiler check the screen names below.
 */
const Tabs = createMaterialTopTabNavigator<{ chatRoom: undefined; voiceChat: undefined }>();

/** The rooms in which people meet, and a way to open one for those who may. */
export default function SocialChat() {
  const news = useAnnouncements('H');
  // Empty texts are dropped, so a list such as ['', ''] ends with NO_NEWS instead of blank lines.
  const texts = (news.texts ?? []).filter(Boolean);
  // Loading goes first: while it lasts, its line shows even if there are texts. In each case the
  // announcement line gets at least one text.
  const shown = news.loading ? [CommonString.LoadMoreList] : texts.length ? texts : [NO_NEWS];
  const navigation = useNavigation();

  // The navigator calls this with the state of its tabs, which goes on to TopTabBar unchanged.
  const head = (bar: MaterialTopTabBarProps) => (
    <View style={styles.head}>
      <Touchable
        exact
        role="button"
        aria-label="公告"
        onPress={() => navigation.navigate('MessageList', { type: 's' })}
      >
        <AnnouncementLine texts={shown} />
      </Touchable>
      <TopTabBar {...bar} />
    </View>
  );
  // With lazy, a page is rendered when it is first opened, so the voice rooms aren't asked for
  // before that. The pages are render functions because they need news.reload from here. As
  // backBehavior is none, going back leaves the lobby instead of changing the tab.
  return (
    <CommonPageLayout title="交友聊天" scrollEnabled={false}>
      <Tabs.Navigator
        initialRouteName="chatRoom"
        backBehavior="none"
        initialLayout={{ width: SCREEN_WIDTH }}
        screenOptions={{ lazy: true, sceneStyle: styles.scene }}
        tabBar={head}
      >
        <Tabs.Screen name="chatRoom" options={{ title: '聊天室' }}>
          {() => <OpenRooms type="CHAT" onPull={news.reload} />}
        </Tabs.Screen>
        <Tabs.Screen name="voiceChat" options={{ title: '语音房' }}>
          {() => <OpenRooms type="VOICE" onPull={news.reload} />}
        </Tabs.Screen>
      </Tabs.Navigator>
      <CreateRoom />
    </CommonPageLayout>
  );
}

const NO_NEWS = '"以码会友 共创好料"一起分享更多爆料..';

/** Text rooms belong to no lottery, voice rooms to the chosen one. They are fresh at every visit. */
const OpenRooms = observer(function OpenRooms({ type, onPull }: { type: RoomType; onPull: () => void }) {
  // Read while rendering, so the observer renders again when another lottery is chosen.
  const gameType = String(LotteryStore.choseGameType?.gameType ?? '');
  const search = type === 'VOICE' ? { type, gameType } : { type };
  // The search is also the key, so the lottery is a part of it for voice rooms only, and a change
  // of lottery leaves the text rooms' key alike.
  const pages = usePages(roomPages(search), { key: search, keyOf: ({ roomId }) => roomId });
  useOnReturn(pages.revisit);
  // Only the rooms' refresh is returned. The announcements reload alongside, and nothing here
  // waits for them.
  const refresh = () => {
    onPull();
    return pages.refresh();
  };
  // Just refresh is replaced; everything else in pages reaches the list as it came.
  return (
    <RoomList type={type} pages={{ ...pages, refresh }} onOpen={room => void openRoom({ roomId: room.roomId, type })} />
  );
});

const styles = scaled({
  scene: { backgroundColor: colors.page },
  head: { backgroundColor: colors.white },
});
