/*
 * Lays out three tabs under a custom tab bar and records each visit. With lazy set, a tab's
 * content is first rendered when that tab is opened. The component for messages comes from the
 * caller and should keep its identity between renders, because React would mount a new one from
 * scratch. Gaining focus runs seeDiscover, which clears the mark and stores the time.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useFocusEffect } from '@react-navigation/native';
import type { ComponentType } from 'react';

import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import { save } from '@/services/storage';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled, SCREEN_WIDTH } from '@/ui/sizing';
import { TopTabBar } from '@/ui/tabs/TopTabBar';

import { TiaoLiaoCreationView } from './creation/TiaoLiaoCreationView';
import { SocialRecommendView } from './recommend/SocialRecommendView';

/**
 * The keys have to match the names of the Tabs.Screen elements; undefined means that a tab takes
 * no parameters.
 */
const Tabs = createMaterialTopTabNavigator<{
  SocialRecommend: undefined;
  TiaoLiaoCreation: undefined;
  SocialMessage: undefined;
}>();

/** The Discover tab: recommendations, newspapers to write about, and the user's messages. */
export default function DiscoverScreen({ messages }: { messages: ComponentType }) {
  // seeDiscover is defined outside the component, so it is the same function on every render. An
  // inline function would make the effect run again with each render while the screen has focus.
  useFocusEffect(seeDiscover);
  return (
    <CommonPageLayout showHeader={false} scrollEnabled={false} contentBackgroundColor={colors.white}>
      <Tabs.Navigator
        initialRouteName="SocialRecommend"
        backBehavior="none"
        initialLayout={{ width: SCREEN_WIDTH }}
        screenOptions={{ lazy: true }}
        tabBar={bar => <TopTabBar {...bar} looks={tabLooks} />}
      >
        <Tabs.Screen name="SocialRecommend" component={SocialRecommendView} options={{ title: '推荐' }} />
        <Tabs.Screen name="TiaoLiaoCreation" component={TiaoLiaoCreationView} options={{ title: '创作' }} />
        <Tabs.Screen name="SocialMessage" component={messages} options={{ title: '消息' }} />
      </Tabs.Navigator>
    </CommonPageLayout>
  );
}

/** Opening Discover removes its mark for news. From now on only later posts count as new. */
function seeDiscover() {
  // The event goes out first and the save isn't awaited, so the mark doesn't wait for the storage.
  // The time is stored as text, in milliseconds.
  emitEvent('hasNewFindRequest', { hasNewFind: false });
  void save('hasNewFindTime', String(Date.now()));
}

const tabLooks = scaled({
  row: { height: 96 },
  title: { fontSize: 36, lineHeight: 50, fontWeight: '500', color: '#AEAEB1' },
  chosenTitle: { color: '#434343' },
  line: { bottom: 12, width: 50, height: 4, borderRadius: 5 },
});
