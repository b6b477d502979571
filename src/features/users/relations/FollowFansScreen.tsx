/*
 * Shows one of three lists of people under a fitting title, chosen by the screen parameter.
 * Whether the list is the user's own is settled once, on the first render, and then decides the
 * title, the search hint of the followed list and whether a guest gets openSignIn through the
 * context. The chosen view receives the trimmed id and that flag.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { isMe, openSignIn, UserStore } from '@/stores';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { SignInContext } from '@/ui/screens/SignInContext';
import { useParams } from '@/ui/screens/useParams';

import { FansListView } from './FansListView';
import { FollowListView } from './FollowListView';
import { RecommendUserList } from './RecommendUserList';

const views = {
  follow: { own: '我的关注', other: 'ta的关注', View: FollowListView },
  fans: { own: '我的粉丝', other: 'ta的粉丝', View: FansListView },
  recommend: { own: '推荐', other: '推荐', View: RecommendUserList },
};

/** Whom somebody follows, who follows them, or whom the site recommends. */
export default observer(function FollowFansScreen() {
  const { targetUserId, screen = 'follow' } = useParams<'FollowFans'>();
  // A missing id becomes '', which the lists read as the signed-in user; String also admits a
  // numeric id.
  const id = String(targetUserId ?? '').trim();
  // Each value of screen needs an entry in views, or this destructuring throws.
  const { own, other, View } = views[screen];
  // Still so when the session has ended meanwhile.
  const [isOwn] = useState(!id || isMe(id));
  return (
    <CommonPageLayout title={isOwn ? own : other} scrollEnabled={false}>
      {/* A guest follows nobody yet. */}
      <SignInContext value={isOwn && !UserStore.isLogin ? openSignIn : undefined}>
        <View targetUserId={id} isOwn={isOwn} />
      </SignInContext>
    </CommonPageLayout>
  );
});
