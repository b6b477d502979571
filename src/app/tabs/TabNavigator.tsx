import discover from '@assets/icon/icon_discover.png';
import discoverActive from '@assets/icon/icon_discover_active.png';
import home from '@assets/icon/icon_home.png';
import homeActive from '@assets/icon/icon_home_active.png';
import market from '@assets/icon/icon_market.png';
import profile from '@assets/icon/icon_profile.png';
import profileActive from '@assets/icon/icon_profile_active.png';
import treasure from '@assets/icon/icon_xunbao.png';
import treasureActive from '@assets/icon/icon_xunbao_active.png';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { TabParamList } from '@/lib/routes';
import { TabBarColors } from '@/ui/ColorConfig';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { calculateResponsiveWidth, pt, scaled, VelUseInsets } from '@/ui/sizing';

import { useLanguage } from '../LanguageProvider';
import { tabScreens } from '../screens';
import { HomeHeader } from './HomeHeader';
import { UpdateDialog } from './UpdateDialog';

const Tab = createBottomTabNavigator<TabParamList>();

const tabs: {
  name: keyof TabParamList;
  text: 'home' | 'discover' | 'market' | 'treasure' | 'profile';
  icons: [number, number];
}[] = [
  { name: 'Home', text: 'home', icons: [home, homeActive] },
  { name: 'Discover', text: 'discover', icons: [discover, discoverActive] },
  { name: 'Market', text: 'market', icons: [market, market] },
  { name: 'Treasure', text: 'treasure', icons: [treasure, treasureActive] },
  { name: 'Profile', text: 'profile', icons: [profile, profileActive] },
];

/** On the smallest phones the names would be cut off. */
const BAR_HEIGHT = Math.max(calculateResponsiveWidth(120), 58);

/** The five tabs, the mark for news in Discover, and the dialog that announces a new version. */
export function TabNavigator() {
  const { t } = useLanguage();
  const { bottom } = VelUseInsets();
  const [hasNewFind, setHasNewFind] = useState(false);
  useAppEvent('hasNewFindRequest', payload => setHasNewFind(!!payload?.hasNewFind));

  return (
    <>
      <Tab.Navigator
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: TabBarColors.activeTab,
          tabBarInactiveTintColor: TabBarColors.inactiveTab,
          tabBarStyle: [styles.bar, { height: BAR_HEIGHT + bottom }],
          tabBarLabelStyle: styles.label,
          tabBarAllowFontScaling: false,
          tabBarLabelPosition: 'below-icon',
        }}
      >
        {tabs.map(({ name, text, icons }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={tabScreens[name]}
            options={{
              title: t.tabs[text],
              headerShown: name === 'Home',
              header: () => <HomeHeader />,
              tabBarIcon: ({ focused }) => (
                <View style={name === 'Market' ? styles.marketIcon : styles.icon}>
                  <Image source={icons[focused ? 1 : 0]} style={styles.picture} contentFit="contain" />
                  {name === 'Discover' && hasNewFind && <View style={styles.mark} testID="discover-mark" />}
                </View>
              ),
            }}
          />
        ))}
      </Tab.Navigator>
      <UpdateDialog />
    </>
  );
}

const styles = scaled({
  bar: {
    backgroundColor: TabBarColors.background,
    borderTopWidth: pt(1),
    borderTopColor: TabBarColors.border,
    elevation: 0,
  },
  label: { fontSize: pt(12), fontWeight: '600' },
  icon: { width: 48, height: 48 },
  // Stands out above the bar.
  marketIcon: { width: 112, height: 112, marginTop: -60 },
  picture: { width: '100%', height: '100%' },
  mark: {
    position: 'absolute',
    top: 40,
    right: -10,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: colors.danger,
  },
});
