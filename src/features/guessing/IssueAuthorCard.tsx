import { useNavigation } from '@react-navigation/native';

import { openPerson } from '@/components/people/openPerson';
import type { Author } from '@/components/people/useAuthor';
import { type ActionType, AuthorHeaderCard } from '@/components/posts/AuthorHeaderCard';
import type { Count } from '@/lib/records';

type Props = {
  author: Author;
  /** In milliseconds. */
  postTime?: Count;
  /** Which of the author's earlier things the history button leads to. */
  historyPostType: 'graphicSolution' | 'userPublic';
};

/** Who has made something of a newspaper issue, and when. */
export function IssueAuthorCard({ author: { userId, profile }, postTime, historyPostType }: Props) {
  const navigation = useNavigation();
  const open = (action: ActionType) => {
    if (action === 'history_bbs') navigation.navigate('HistoricalBBSPosts', { postUserId: userId, historyPostType });
    else openPerson(userId, profile);
  };
  return (
    <AuthorHeaderCard
      headInfo={{
        postUserId: userId,
        avatar: profile?.avatar,
        nickname: profile?.nickname,
        postTime: Number(postTime) > 0 ? postTime : undefined,
      }}
      cellModel={profile}
      contentClick={open}
      hidesFollowed
    />
  );
}
