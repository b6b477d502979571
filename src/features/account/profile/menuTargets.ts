/** Where the entries of the Profile tab lead. */
import { CommonActions } from '@react-navigation/native';

import type { ProfileMenuItem } from '@/lib/constants';
import type { RouteName } from '@/lib/routes';
import { whenSignedIn } from '@/stores';
import { navigationRef } from '@/ui/screens/navigation';

type Target = { name: RouteName; params?: object };

/** Some entries have a name of their own for one page of a screen that holds several. */
export function targetOf({ title, routeName, param }: ProfileMenuItem, targetUserId: string): Target {
  // The name returned is the one openScreen looks up among the members' pages. MyFans for user '7'
  // becomes FollowFans with screen 'fans' and targetUserId '7'.
  switch (routeName) {
    case 'ActivityCenter':
      return { name: 'SigninTask' };
    case 'PersonalCenter':
      return { name: 'PersonalCenter', params: { targetUserId } };
    case 'MyFollow':
      return { name: 'FollowFans', params: { screen: 'follow', targetUserId } };
    case 'MyFans':
      return { name: 'FollowFans', params: { screen: 'fans', targetUserId } };
    // This entry and MyLike share one page and differ only in the tab, 1 or 2.
    case 'MyCollection':
      return { name: 'MineContentPage', params: { initialTabIndex: 1, title, initialSubTabIndex: 0 } };
    case 'MyLike':
      return { name: 'MineContentPage', params: { initialTabIndex: 2, title, initialSubTabIndex: 0 } };
    default:
      // The cast is not checked at run time: an entry without a case above must already carry a
      // real route name.
      return { name: routeName as RouteName, params: param };
  }
}

/**
 * Holds the names after targetOf, so FollowFans stands here and not MyFans.
 */
const MEMBERS_ONLY = new Set<RouteName>([
  'SigninTask',
  'InviteFriends',
  'AccountCenter',
  'PersonalCenter',
  'MyMedal',
  'MyPromotion',
  'MyComment',
  'FollowFans',
  'MyLevel',
]);

export function openScreen(name: RouteName, params?: object) {
  const open = () => navigationRef.dispatch(CommonActions.navigate(name, params));
  // The navigation is handed over as a function, not yet run, so whenSignedIn decides when it
  // happens.
  if (MEMBERS_ONLY.has(name)) whenSignedIn(open);
  else open();
}
