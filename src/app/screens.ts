import type { ComponentType } from 'react';

import { accountScreens, accountTabs } from '@/features/account/screens';
import { boardScreens } from '@/features/boards/screens';
import { chatScreens } from '@/features/chat/screens';
import { drawScreens } from '@/features/draws/screens';
import { forumScreens } from '@/features/forums/screens';
import { growthScreens } from '@/features/growth/screens';
import { guessingScreens } from '@/features/guessing/screens';
import { homeTabs } from '@/features/home/screens';
import { issueScreens } from '@/features/issues/screens';
import { marketScreens, marketTabs } from '@/features/market/screens';
import { messageScreens } from '@/features/messages/screens';
import { roomScreens } from '@/features/rooms/screens';
import { searchScreens } from '@/features/search/screens';
import { treasureTabs } from '@/features/treasure/screens';
import { userScreens } from '@/features/users/screens';
import { voiceScreens } from '@/features/voice/screens';
import { walletScreens } from '@/features/wallet/screens';
import type { TabParamList } from '@/lib/routes';
import { later, laterTab, type Screens } from '@/ui/screens/later';

const CustomerServiceView = later(() => import('./site/CustomerServiceView'));

/** The screens by route. Each feature lists its own; each screen loads when it is first opened. */
export const screens: Screens = {
  DomainUrls: later(() => import('./site/DomainUrlsView')),
  CustomerService: CustomerServiceView,
  Feedback: CustomerServiceView,
  VeltraWebView: later(() => import('./site/VeltraWebView')),
  VChatRoomRoutingView: later(() => import('./routing/VChatRoomRoutingView')),
  ChatRoomRoutingView: later(() => import('./routing/ChatRoomRoutingView')),
  ...drawScreens,
  ...accountScreens,
  ...growthScreens,
  ...messageScreens,
  ...boardScreens,
  ...marketScreens,
  ...walletScreens,
  ...forumScreens,
  ...searchScreens,
  ...userScreens,
  ...issueScreens,
  ...guessingScreens,
  ...chatScreens,
  ...voiceScreens,
  ...roomScreens,
};

/** The screens of the five tabs. */
export const tabScreens: Record<keyof TabParamList, ComponentType> = {
  ...homeTabs,
  ...treasureTabs,
  Discover: laterTab(() => import('./tabs/DiscoverTab')),
  ...marketTabs,
  ...accountTabs,
};
