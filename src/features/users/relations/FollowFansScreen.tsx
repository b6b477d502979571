import { observer } from 'mobx-react-lite';

import { UserStore } from '@/stores';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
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
  const id = String(targetUserId ?? '').trim();
  const { own, other, View } = views[screen];
  return (
    <CommonPageLayout title={!id || id === UserStore.userId ? own : other} scrollEnabled={false}>
      <View targetUserId={id} />
    </CommonPageLayout>
  );
});
