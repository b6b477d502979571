import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useState } from 'react';

import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import { PostChanges } from '@/components/posts/PostChanges';
import { topicPages } from '@/components/posts/topicPages';
import { CommonString } from '@/lib/constants';
import type { ForumPostRecord, YesNoFlag } from '@/lib/records';
import { UserStore } from '@/stores';
import { NoticeDialog } from '@/ui/dialogs/NoticeDialog';
import type { NoticeOptions } from '@/ui/dialogs/notices';
import { useBusy } from '@/ui/hooks/useBusy';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { VelToast } from '@/ui/overlays/Toast';
import { scaled } from '@/ui/sizing';

type Props = {
  gameType: number;
  /** The latest topics, when they are loaded already. */
  atHand?: ForumPostRecord[];
  header: ReactElement;
  /** A post is about to open. */
  onLeave: () => void;
};

/** What people write about a lottery. */
export function ReplayTopics({ gameType, atHand, header, onLeave }: Props) {
  const navigation = useNavigation();
  const [changes] = useState(() => new PostChanges());
  const [loadPage] = useState(() => topicPages(gameType, atHand));
  const pages = usePages(async page => {
    const answer = await loadPage(page);
    if (page === 1) void changes.ask(answer?.rows ?? []);
    return answer;
  });
  useEffect(() => changes.listen(), [changes]);
  const { follow, unfollowDialog } = useFollowing(changes);

  const open = useThrottle(({ id, postUserId, postType }: ForumPostRecord) => {
    onLeave();
    if (postType === 'p') navigation.navigate('BBSUserPublicDetail', { postId: id, postUserId });
    if (postType === 'g') navigation.navigate('GraphicSolutionDetail', { postId: id });
  });

  return (
    <>
      <PageList
        pages={pages}
        emptyText="暂无数据～"
        ListHeaderComponent={header}
        contentContainerStyle={styles.list}
        onEndReachedThreshold={0.2}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <Topic post={item} changes={changes} onPress={open} onFollow={follow} />}
      />
      {unfollowDialog}
    </>
  );
}

type TopicProps = {
  post: ForumPostRecord;
  changes: PostChanges;
  onPress: (post: ForumPostRecord) => void;
  onFollow: (post: ForumPostRecord) => void;
};

const Topic = observer(function Topic({ post, changes, onPress, onFollow }: TopicProps) {
  return <ExpertForumListItem data={changes.applyTo(post)} onGalleryClick={onPress} onFocus={onFollow} />;
});

/** The follow button of a post's author. Who is followed already is let go only after a question. */
function useFollowing(changes: PostChanges) {
  const [author, setAuthor] = useState('');
  const [, run] = useBusy();

  const done = (userId: string, isFollow: YesNoFlag) => (ok: boolean) => {
    if (!ok) return;
    changes.setFollow(userId, isFollow);
    VelToast.toast(isFollow === 'y' ? CommonString.FocusOk : CommonString.FocusCancel);
  };
  const follow = ({ postUserId = '', isFollow }: ForumPostRecord) => {
    if (isFollow === 'y') setAuthor(postUserId);
    else void run(() => UserStore.userRelationshipAction(postUserId, done(postUserId, 'y')));
  };
  const unfollow = () => {
    setAuthor('');
    void run(() => UserStore.delUserRelationshipAction(author, done(author, 'n')));
  };

  const unfollowDialog = (
    <NoticeDialog visible={!!author} viewData={UNFOLLOW} onConfirm={unfollow} onClose={() => setAuthor('')} />
  );
  return { follow, unfollowDialog };
}

const UNFOLLOW: NoticeOptions = { type: 2 };

const styles = scaled({ list: { gap: 20 } });
