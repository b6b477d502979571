import type { ComponentType } from 'react';

import { accountScreens, accountTabs } from '@/features/account/screens';
import { boardScreens } from '@/features/boards/screens';
import { chatScreens } from '@/features/chat/screens';
import { discoverScreens, discoverTabs } from '@/features/discover/screens';
import { drawScreens, drawTabs } from '@/features/draws/screens';
import { forumScreens } from '@/features/forums/screens';
import { galleryScreens } from '@/features/gallery/screens';
import { growthScreens } from '@/features/growth/screens';
import { guessingScreens } from '@/features/guessing/screens';
import { issueScreens } from '@/features/issues/screens';
import { marketScreens, marketTabs } from '@/features/market/screens';
import { roomScreens } from '@/features/rooms/screens';
import { userScreens } from '@/features/users/screens';
import { voiceScreens } from '@/features/voice/screens';
import { walletScreens } from '@/features/wallet/screens';
import type { RouteName, TabParamList } from '@/lib/routes';
import { later } from '@/ui/screens/later';

const CustomerServiceView = later(() => import('./site/CustomerServiceView'));

/** The screens by route. Each feature lists its own; each screen loads when it is first opened. */
export const screens: Partial<Record<RouteName, ComponentType>> = {
  DomainUrls: later(() => import('./site/DomainUrlsView')),
  CustomerService: CustomerServiceView,
  Feedback: CustomerServiceView,
  VeltraWebView: later(() => import('./site/VeltraWebView')),
  VChatRoomRoutingView: later(() => import('./routing/VChatRoomRoutingView')),
  ChatRoomRoutingView: later(() => import('./routing/ChatRoomRoutingView')),
  ...drawScreens,
  ...accountScreens,
  ...growthScreens,
  ...discoverScreens,
  ...boardScreens,
  ...marketScreens,
  ...walletScreens,
  ...forumScreens,
  ...galleryScreens,
  ...userScreens,
  ...issueScreens,
  ...guessingScreens,
  ...chatScreens,
  ...voiceScreens,
  ...roomScreens,
};

/** The screens of the five tabs. */
export const tabScreens: Record<keyof TabParamList, ComponentType> = {
  ...drawTabs,
  ...accountTabs,
  ...discoverTabs,
  ...marketTabs,
};
