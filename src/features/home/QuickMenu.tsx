/*
 * Turns the menu constants into a grid of icons and decides on a tap where each item leads. The
 * handler tries the app's own screens first, then the web pages that take a lottery code, then two
 * items by name; whatever is left is treated as the link to the chosen lottery's channel. Channel
 * addresses are loaded beforehand, and only if there are forums, so a tap can open one without
 * waiting.
 */
import aiFormula from '@assets/icon/button_ai_formula.png';
import assistant from '@assets/icon/button_assistant.png';
import telegram from '@assets/icon/button_channel.png';
import dataLib from '@assets/icon/button_data.png';
import expertForum from '@assets/icon/button_forum.png';
import beauty2 from '@assets/icon/button_gallery.png';
import guess from '@assets/icon/button_guess.png';
import live from '@assets/icon/button_live.png';
import stats from '@assets/icon/button_stats.png';
import tools from '@assets/icon/button_tools.png';
import { StackActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { colors } from '@/lib/colors';
import { quickMenuItems } from '@/lib/constants';
import { type Failure, reasonOf } from '@/lib/records';
import type { RouteName } from '@/lib/routes';
import { ask } from '@/services/client';
import { AIFORMULAURL, CONSULTATIONURL, STATISTICURL, TOOLBOXURL } from '@/services/settings';
import { LotteryStore, SingletonStore } from '@/stores';
import { useOnFailure } from '@/ui/hooks/useOnFailure';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { openLink } from '@/ui/sharing/openLink';

import { QuickMenuGrid, type QuickMenuItem } from './QuickMenuGrid';

/**
 * Image imports are asset numbers in React Native and must be static, so the paths in the menu
 * constants are matched to them here. A new icon path needs its entry.
 */
const ICONS: Record<(typeof quickMenuItems)[number]['icon'], number> = {
  'icon/button_live.png': live,
  'icon/button_data.png': dataLib,
  'icon/button_stats.png': stats,
  'icon/button_assistant.png': assistant,
  'icon/button_channel.png': telegram,
  'icon/button_guess.png': guess,
  'icon/button_gallery.png': beauty2,
  'icon/button_forum.png': expertForum,
  'icon/button_tools.png': tools,
  'icon/button_ai_formula.png': aiFormula,
};
/**
 * Built once when the module loads, so the grid gets the same array on each drawing.
 */
const MENU = quickMenuItems.map(item => ({ ...item, icon: ICONS[item.icon] }));

/**
 * Looked up before LOTTERY_PAGES; a name that stood in both would open the screen.
 */
const SCREENS: Record<string, RouteName> = {
  LiveScreen: 'HomeLiveLottery',
  DataLibraryScreen: 'CorpusMainView',
  GalleryScreen: 'HomeSearchScreen',
  ExpertForumScreen: 'ExpertForumScreen',
};
/** Pages that want to know the lottery; the help page doesn't. */
const LOTTERY_PAGES: Record<string, string> = {
  StatsScreen: STATISTICURL,
  ToolsScreen: TOOLBOXURL,
  AIFormulaScreen: AIFORMULAURL,
};

/**
 * Serves both the failing load and a later tap on the channel item, so that the tap repeats the
 * reason instead of doing nothing.
 */
const tell = (failure: Failure) => VelToast.toast(reasonOf(failure));

/** The way to the app's other features. */
export const QuickMenu = observer(function QuickMenu() {
  const navigation = useNavigation();
  /** The lotteries' official channels, by lottery code. A site without forums has none. */
  const hasForums = SingletonStore.forumList.length > 0;
  // Without forums there is no function to run, and no channels are asked for.
  const channels = useLoad(hasForums ? () => ask('telegramUrlListRequest') : undefined);
  useOnFailure(channels.failure, tell);
  // Puts a new page on the stack even if one of the same name is open, so each web page keeps its
  // own requestUrl.
  const push = (name: RouteName, params?: object) => navigation.dispatch(StackActions.push(name, params));

  // A second tap would put the same page on top once more.
  const open = useThrottle(({ screen }: QuickMenuItem) => {
    // Read at the tap, not at drawing, so the page address carries the lottery chosen at that
    // moment. With none chosen the parameter is there but empty.
    const code = LotteryStore.choseLotteryType ?? '';
    const route = SCREENS[screen];
    const page = LOTTERY_PAGES[screen];
    if (route) navigation.navigate(route as 'HomeLiveLottery');
    else if (page) push('VeltraWebView', { requestUrl: `${page}?lt=${code}` });
    else if (screen === 'AssistantScreen') push('VeltraWebView', { requestUrl: CONSULTATIONURL });
    else if (screen === 'GuessScreen') push('HumorVote');
    else if (channels.data?.[code]) void openLink(channels.data[code]);
    else if (channels.failure) tell(channels.failure);
    else VelToast.toast('功能正在开发中');
  });

  // Five columns let two rows, ten items, show. An eleventh menu item would be cut off.
  return <QuickMenuGrid menuItems={MENU} columns={5} backgroundColor={colors.white} onItemPress={open} />;
});
