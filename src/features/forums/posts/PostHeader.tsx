/*
 * Stacks everything that precedes the comments of a post and connects the author's card to
 * navigation and rewards. The forum decides the variant: Discover gets the large picture, other
 * forums get the author's rank and the grid of sites. Post and author come from the screen above,
 * while the reward's state lives here.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';

import { DrawStatusCell } from '@/components/lotteries/DrawStatusCell';
import { DetailRank } from '@/components/people/DetailRank';
import { openPerson } from '@/components/people/openPerson';
import type { Author } from '@/components/people/useAuthor';
import { type ActionType, AuthorHeaderCard } from '@/components/posts/AuthorHeaderCard';
import { DISCOVER_FORUM } from '@/components/posts/forums';
import { useReward } from '@/components/rewards/useReward';
import { WebsiteDirectoryGrid } from '@/components/sites/WebsiteDirectoryGrid';
import { RecommendedExpertStrip } from '@/components/strips/RecommendedExpertStrip';
import { RecommendedNewspaperStrip } from '@/components/strips/RecommendedNewspaperStrip';
import type { ForumPostRecord } from '@/lib/records';
import { scaled } from '@/ui/sizing';

import { PostBodyCell } from './PostBodyCell';
import { PostDiagramHeader } from './PostDiagramHeader';

type Props = { post: ForumPostRecord; author: Author; forumId?: string };

/** What stands over the comments: the draw, the author, the post, and what else is worth a look. */
export const PostHeader = memo(function PostHeader({ post, author, forumId }: Props) {
  const navigation = useNavigation();
  const isOfDiscover = forumId === DISCOVER_FORUM;
  // Supplies the action, its progress and its dialogs together. The dialogs must stay in the tree
  // below, or opening a reward would have nothing to show.
  const reward = useReward({ targetUserId: author.userId, username: post.nickname });

  // Receives every tap on the author's card. Only 'history_bbs' leads to the list of posts; any
  // other action opens the person.
  const open = (action: ActionType) => {
    if (action === 'history_bbs') navigation.navigate('HistoricalBBSPosts', { postUserId: author.userId });
    else openPerson(author.userId, author.profile);
  };
  // The issue comes from postIssue, and from issueDTO only if postIssue is null or undefined; an
  // empty string would be kept. The body gets the post as it was loaded, because PostBodyCell
  // merges the newer marks itself.
  return (
    <View style={styles.header}>
      <DrawStatusCell code={post.gameTypeName} year={post.postYear} issue={post.postIssue ?? post.issueDTO?.issue} />
      <AuthorHeaderCard
        headInfo={post}
        cellModel={author.profile}
        forumId={forumId}
        contentClick={open}
        rewardClick={reward.open}
        isRewarding={reward.isOpening}
      />
      {!isOfDiscover && (
        <DetailRank
          rankNum={author.place}
          loading={author.isPlaceAwaited}
          focusClick={() => navigation.navigate('RankingDetail', { type: '人气榜' })}
        />
      )}
      {isOfDiscover && <PostDiagramHeader detail={post} />}
      <PostBodyCell cellModel={post} forumId={forumId} />
      <RecommendedNewspaperStrip dataLotteryType={post.gameTypeName} />
      <RecommendedExpertStrip />
      {!isOfDiscover && <WebsiteDirectoryGrid />}
      {reward.dialogs}
    </View>
  );
});

const styles = scaled({ header: { paddingTop: 20 } });
