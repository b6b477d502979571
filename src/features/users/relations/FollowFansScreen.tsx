import { observer } from 'mobx-react-lite';

import { UserStore } from '@/stores';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';

import { FansListView } from './FansListView';
import { FollowListView } from './FollowListView';

const titles = {
  follow: ['我的关注', 'ta的关注'],
  fans: ['我的粉丝', 'ta的粉丝'],
  recommend: ['推荐', '推荐'],
} as const;

/** Whom somebody follows, or who follows them. */
export default observer(function FollowFansScreen() {
  const { targetUserId, screen = 'follow' } = useParams<'FollowFans'>();
  const id = String(targetUserId ?? '').trim();
  const isOwn = !id || id === UserStore.userId;

  return (
    <CommonPageLayout title={titles[screen][isOwn ? 0 : 1]} scrollEnabled={false}>
      {screen === 'fans' ? <FansListView targetUserId={id} /> : <FollowListView targetUserId={id} />}
    </CommonPageLayout>
  );
});
