import { useNavigation } from '@react-navigation/native';

import { openPerson } from '@/components/people/openPerson';
import type { Author } from '@/components/people/useAuthor';
import { type ActionType, AuthorHeaderCard } from '@/components/posts/AuthorHeaderCard';
import type { Count, UserInfo } from '@/lib/records';

type Props = {
  author: Author;
  /** Name and picture from the post itself, until the profile has loaded. */
  known?: Pick<UserInfo, 'nickname' | 'avatar'>;
  /** In milliseconds. */
  postTime?: Count;
  /** Which of the author's earlier things the history button leads to. */
  historyPostType: 'graphicSolution' | 'userPublic';
};

/** The author of a solution or a prediction, and when it was published. */
export function IssueAuthorCard({ author: { userId, profile }, known, postTime, historyPostType }: Props) {
  const navigation = useNavigation();
  const { avatar, nickname } = profile ?? known ?? {};
  const open = (action: ActionType) => {
    if (action === 'history_bbs') navigation.navigate('HistoricalBBSPosts', { postUserId: userId, historyPostType });
    else openPerson(userId, { avatar, nickname });
  };
  return (
    <AuthorHeaderCard
      headInfo={{
        postUserId: userId,
        avatar,
        nickname,
        postTime: Number(postTime) > 0 ? postTime : undefined,
      }}
      cellModel={profile}
      contentClick={open}
      hidesFollowed
    />
  );
}
