/*
 * Builds the Profile tab: a header that depends on the login state, then the menu sections, then
 * the dialog for switching the lottery. Each time the tab gains focus, the account data is asked
 * for again. A press on a menu entry comes back here, where it either opens the dialog or is
 * turned into a route by targetOf and opened by openScreen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { LotterySwitchModal } from '@/components/lotteries/LotterySwitchModal';
import { colors } from '@/lib/colors';
import {
  PROFILE_CHANNEL_MENU,
  PROFILE_PLATFORM_MENU,
  PROFILE_RANKING_MENU,
  PROFILE_TOOLS_MENU,
  type ProfileMenuItem,
} from '@/lib/constants';
import { UserStore } from '@/stores';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { BalanceCard } from './BalanceCard';
import { openScreen, targetOf } from './menuTargets';
import { ProfileHeaderOff } from './ProfileHeaderOff';
import { ProfileHeaderOn } from './ProfileHeaderOn';
import { ProfileMenu } from './ProfileMenu';

/**
 * Sections appear in this order. The heading is also the React key, so no two may be alike.
 */
const menus: [title: string, items: ProfileMenuItem[]][] = [
  ['必备工具', PROFILE_TOOLS_MENU],
  ['我的频道', PROFILE_CHANNEL_MENU],
  ['排行榜', PROFILE_RANKING_MENU],
  ['平台信息', PROFILE_PLATFORM_MENU],
];

/** The tab for everything that belongs to the account. Guests can sign in here. */
export default observer(function ProfileScreen() {
  const { isLogin } = UserStore;
  const [choosesLottery, setChoosesLottery] = useState(false);

  // useCallback is needed here: a new function on every render would run the effect again on every
  // render while the tab has focus. With isLogin as its dependency, it also runs when someone
  // signs in or out on the focused tab.
  useFocusEffect(
    useCallback(() => {
      // The promise is dropped with void because an effect may return nothing but a cleanup
      // function.
      void (isLogin ? UserStore.requestInfo() : UserStore.restore());
    }, [isLogin]),
  );

  const open = (item: ProfileMenuItem) => {
    // This entry has no screen of its own; it must be caught before targetOf, which would treat it
    // as a route.
    if (item.category === 'setting') return setChoosesLottery(true);
    const { name, params } = targetOf(item, UserStore.userId);
    openScreen(name, params);
  };

  return (
    <CommonPageLayout showHeader={false} headerBackgroundColor={colors.primary} contentBackgroundColor={colors.white}>
      {isLogin ? (
        <>
          <ProfileHeaderOn />
          <BalanceCard />
        </>
      ) : (
        <ProfileHeaderOff />
      )}
      <View style={styles.menus}>
        {menus.map(([title, items]) => (
          <ProfileMenu key={title} title={title} items={items} onOpen={open} />
        ))}
      </View>
      <LotterySwitchModal visible={choosesLottery} onClose={() => setChoosesLottery(false)} />
    </CommonPageLayout>
  );
});

const styles = scaled({
  // The middle tab stands out over the last row.
  menus: { gap: 40, paddingTop: 40, paddingBottom: 40 },
});
