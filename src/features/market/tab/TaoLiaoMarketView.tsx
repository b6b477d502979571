/*
 * Puts the market's page together around the info from `usePlatformInfo`, which decides both what
 * the entrances show and what the button for writing does. The children only report presses: the
 * entrances navigate through `open`, the menu goes through `openItem` and the button through
 * `write`. Local state says which dialog is open, and an app event raises the one for a new
 * expert.
 */
import recharge from '@assets/images/icon_recharge.png';
import switchLottery from '@assets/images/icon_switch.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { AnnouncementLine } from '@/components/announcements/AnnouncementLine';
import { useAnnouncements } from '@/components/announcements/useAnnouncements';
import { LotterySwitchModal } from '@/components/lotteries/LotterySwitchModal';
import { colors } from '@/lib/colors';
import { reasonOf } from '@/lib/records';
import type { RouteName } from '@/lib/routes';
import { EXPERTHELP } from '@/services/settings';
import { openSignIn, UserStore, whenSignedIn } from '@/stores';
import { CreateButton } from '@/ui/buttons/CreateButton';
import { HeaderButton } from '@/ui/buttons/HeaderButton';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { ExpertSuccessModal } from './ExpertSuccessModal';
import { isExpert, TaoLiaoExpertEntrances } from './TaoLiaoExpertEntrances';
import { type TaoLiaoMenuItem, TaoLiaoMenuList } from './TaoLiaoMenuList';
import { usePlatformInfo } from './usePlatformInfo';

/**
 * Kept outside the component, so each render hands the dialog the same object.
 */
const EXPERTS_ONLY: NoticeOptions = {
  type: 8,
  cancelBtn: { content: '返回' },
  confirmBtn: { content: '成为专家', buttonColor: colors.primary },
};

/** The market: the boards of its experts, the way to become one, and what the user has bought and sold. */
export const TaoLiaoMarketView = observer(function TaoLiaoMarketView() {
  const navigation = useNavigation();
  // `loading` ends with the first answer or failure and doesn't come back, so later reloads leave
  // the page and its scroll position in place instead of showing the spinner again.
  const { info, loading, failure } = usePlatformInfo();
  const announcements = useAnnouncements('T', ({ errMessage }) => VelToast.toast(errMessage || '获取数据失败'));
  // One value for both, so the notice and the choice of lottery can't be open together.
  const [shown, setShown] = useState<'expertsOnly' | 'lotteries'>();
  // Separate from `shown`, because the event can come at any time and shouldn't close what is
  // open.
  const [isApproved, setApproved] = useState(false);
  useAppEvent('showExpertSuccessModal', () => setApproved(true));

  // Returns a handler instead of navigating at once, so the result can be passed as `onPress`. The
  // cast gets a union of names past the types of `navigate`, which also means that the compiler
  // won't notice a route that needs parameters: use it just for those that need none.
  const open = (name: RouteName) => () => navigation.navigate(name as 'TopUpCenter');
  const close = () => setShown(undefined);
  /** After an expired session it isn't known whether the user is an expert, so the sign-in opens. */
  const tellWhyNot = () => (UserStore.isExpired ? openSignIn() : setShown('expertsOnly'));
  // The info is tested as well, since `isExpert` is also false when nothing is known. An expert
  // gets the form, somebody known to be none goes to `tellWhyNot`, and without info the toast
  // gives the reason for the failed request.
  const write = () => {
    if (isExpert(info)) navigation.navigate('PublishPredict');
    else if (info) void tellWhyNot();
    else VelToast.toast(reasonOf(failure));
  };
  // 'follow' and 'fans' are also the names of the screens inside `FollowFans`, so these ids can't
  // be renamed here alone. `whenSignedIn` is given the handler that `open` returns, to be run
  // later. The last branch takes any id that isn't named before it, so a new one would open
  // `MySales` until it gets a branch of its own.
  const openItem = ({ id }: TaoLiaoMenuItem) => {
    if (id === 'follow' || id === 'fans') {
      navigation.navigate('FollowFans', { screen: id, targetUserId: UserStore.userId });
    } else if (id === 'help') navigation.navigate('VeltraWebView', { requestUrl: EXPERTHELP });
    else whenSignedIn(open(id === 'buy' ? 'MyPurchases' : 'MySales'));
  };

  // The header and the dialogs stand outside the loading branch, so the lottery can be switched
  // and a new expert welcomed while the spinner is still there.
  return (
    <CommonPageLayout
      title="淘料市场"
      showBackButton={false}
      scrollEnabled={false}
      contentBackgroundColor="#FAFAFA"
      rightComponent={
        <View style={styles.actions}>
          <HeaderButton
            title="充值"
            icon={<Image source={recharge} style={styles.icon} />}
            onPress={open('TopUpCenter')}
          />
          <HeaderButton
            title="平台切换"
            icon={<Image source={switchLottery} style={styles.icon} />}
            onPress={() => setShown('lotteries')}
          />
        </View>
      }
    >
      {loading ? (
        <Spinner style={styles.spinner} />
      ) : (
        <>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
            <AnnouncementLine texts={announcements.texts} />
            <Text style={styles.disclaimer}>
              淘料市场为第三方入驻平台，只提供资料参考信息，资料自由买卖，若发现六合专家强制要求购买资料，请联系在线客服举报，对于强制要求购买的六合专家，我们将严厉处理。
            </Text>
            <TaoLiaoExpertEntrances
              platformSwitchInfo={info}
              onSixLotteryPress={open('KingofLiuhe')}
              onExpertWinningPress={open('WinningStreak')}
              onChampionPress={open('HistoricalChampion')}
              onExpertPress={open('ExpertStatistics')}
              onApplyExpertPress={open('ApplyExpert')}
              onElectionExpertPress={open('CampaignExpert')}
            />
            <TaoLiaoMenuList onItemPress={openItem} />
          </ScrollView>
          <View style={styles.create}>
            <CreateButton setText="发心水" btnAction={write} />
          </View>
        </>
      )}
      <NoticeDialog
        visible={shown === 'expertsOnly'}
        viewData={EXPERTS_ONLY}
        onClose={close}
        onConfirm={() => {
          // The tab can stay mounted below the next screen, so the notice is closed first;
          // otherwise it would still be open on the way back.
          close();
          navigation.navigate('ApplyExpert');
        }}
      />
      <LotterySwitchModal visible={shown === 'lotteries'} onClose={close} />
      <ExpertSuccessModal visible={isApproved} onConfirm={() => setApproved(false)} />
    </CommonPageLayout>
  );
});

/**
 * `create` is absolute and takes no room in the layout, so it floats over the page. The bottom
 * padding of `page` lets the end of the menu scroll up from behind it.
 */
const styles = scaled({
  actions: { flexDirection: 'row', gap: 20 },
  icon: { width: 36, height: 36 },
  spinner: { flex: 1 },
  page: { gap: 20, paddingBottom: 150 },
  disclaimer: {
    marginHorizontal: 20,
    padding: 20,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: colors.primary,
    backgroundColor: '#F4FFE8',
    fontSize: 24,
    lineHeight: 36,
    color: colors.textSoft,
  },
  create: { position: 'absolute', right: 20, bottom: 120 },
});
