import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { CommentInputBar } from '@/components/comments/CommentInputBar';
import type { AttachmentRecord } from '@/lib/records';
import { UserStore, whenSignedIn } from '@/stores';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { CommentListItemCell } from './CommentListItemCell';
import { answerComment, type CommentMessage, commentPages, isOnPost } from './commentPages';

/** What others have said to the user. */
export default observer(function CommentList() {
  const navigation = useNavigation();
  const pages = usePages(commentPages, {
    key: UserStore.writer,
    keyOf: ({ msgId }) => msgId?.toString(),
  });
  /** The comment that is being answered; nothing while nobody writes. */
  const [answered, setAnswered] = useState<CommentMessage>();

  const open = (message: CommentMessage) => {
    const { originalPostId, issueId, targetId } = message.msgObj ?? {};
    if (isOnPost(message)) {
      navigation.navigate('BBSUserPublicDetail', { postId: originalPostId, postUserId: message.userId });
    } else {
      navigation.navigate('NewspaperDetail', { targetId: issueId || targetId || '' });
    }
  };
  /** Chooses the comment to answer; the typed text stays. The same comment again closes the bar. */
  const answer = (message: CommentMessage) =>
    whenSignedIn(() => setAnswered(current => (current?.msgId === message.msgId ? undefined : message)));
  const send = async (text: string, attachments: AttachmentRecord[]) => {
    if (!answered || !(await answerComment(answered, text, attachments))) return false;
    VelToast.toast('评论成功');
    // Closes the bar after an answer under a post, unless another comment was chosen meanwhile. Under a newspaper it
    // stays open.
    if (isOnPost(answered)) setAnswered(current => (current === answered ? undefined : current));
    return true;
  };

  return (
    <CommonPageLayout title="评论和@" scrollEnabled={false}>
      <PageList
        pages={pages}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <CommentListItemCell data={item} onGalleryClick={open} onSendMsgClick={answer} />}
        emptyText="暂无讯息，多发创作可以收获更多~"
      />
      {answered && (
        <CommentInputBar
          postType={isOnPost(answered) ? 'post' : 'tk'}
          thing="messages"
          whom={answered.userInfo?.nickname}
          onSend={send}
        />
      )}
    </CommonPageLayout>
  );
});

const styles = scaled({ list: { padding: 20, gap: 20 } });
