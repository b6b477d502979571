/*
 * Puts two lists of sites in top tabs under a shared header with the tab bar and a search box. The
 * screen owns the typed text and a counter of searches and passes both to each list. The lists do
 * the filtering themselves: they hold on to a text until the counter or their own data changes. So
 * a search applies to both mounted tabs at once, whichever is in front.
 */
import { createMaterialTopTabNavigator, type MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useState } from 'react';
import { Keyboard, View } from 'react-native';

import { useNewsOfDiscover } from '@/components/lotteries/useNewsOfDiscover';
import { colors } from '@/lib/colors';
import { VelSearchBar } from '@/ui/forms/VelSearchBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled, SCREEN_WIDTH } from '@/ui/sizing';
import { TopTabBar } from '@/ui/tabs/TopTabBar';

import { GuaranteePlatformList } from './GuaranteePlatformList';
import { WebsiteDirectoryList } from './WebsiteDirectoryList';

/**
 * The parameter list fixes the route names; the screens and `initialRouteName` below must use the
 * same ones.
 */
const Tabs = createMaterialTopTabNavigator<{ XunbaoWebsite: undefined; XunbaoGuarantee: undefined }>();

/** Sites on the lotteries and platforms that guarantee trades, under one search box. */
export default function TreasureScreen() {
  const [searchText, setSearchText] = useState('');
  // A counter instead of a flag, so that each tap is a change, even with the same text.
  const [searchTrigger, setSearchTrigger] = useState(0);
  useNewsOfDiscover();

  const search = () => {
    Keyboard.dismiss();
    // Counts from the latest state, so two quick taps add two.
    setSearchTrigger(count => count + 1);
  };
  // Rebuilt when the text changes, since the box is controlled by `searchText`. The box sits in
  // the tab bar and therefore stays in place while the tabs change.
  const header = (bar: MaterialTopTabBarProps) => (
    <View style={styles.header}>
      <TopTabBar {...bar} looks={tabLooks} />
      <VelSearchBar placeholder="请输入搜寻内容" value={searchText} onChangeText={setSearchText} onPress={search} />
    </View>
  );

  // The tabs take render functions because the lists need the search as props, which routes don't
  // carry. With `lazy`, the second list mounts at its first visit and starts with the text in the
  // box at that moment. Going back doesn't step through the tabs.
  return (
    <CommonPageLayout showHeader={false} scrollEnabled={false} headerBackgroundColor={colors.primary}>
      <Tabs.Navigator
        initialRouteName="XunbaoWebsite"
        backBehavior="none"
        initialLayout={{ width: SCREEN_WIDTH }}
        screenOptions={{ lazy: true, sceneStyle: styles.scene }}
        tabBar={header}
      >
        <Tabs.Screen name="XunbaoWebsite" options={{ title: '网址大全' }}>
          {() => <WebsiteDirectoryList searchText={searchText} searchTrigger={searchTrigger} />}
        </Tabs.Screen>
        <Tabs.Screen name="XunbaoGuarantee" options={{ title: '担保平台' }}>
          {() => <GuaranteePlatformList searchText={searchText} searchTrigger={searchTrigger} />}
        </Tabs.Screen>
      </Tabs.Navigator>
    </CommonPageLayout>
  );
}

const styles = scaled({
  scene: { backgroundColor: colors.page },
  header: { paddingBottom: 10, backgroundColor: colors.primary },
});

const tabLooks = scaled({
  row: { height: 140, marginHorizontal: 40, backgroundColor: 'transparent' },
  title: { fontSize: 32, lineHeight: 50, fontWeight: '500', color: 'rgba(255, 255, 255, 0.7)' },
  chosenTitle: { fontSize: 36, color: colors.white },
  line: { bottom: 30, backgroundColor: colors.white },
});
