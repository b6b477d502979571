/*
 * Stacks what precedes the comments: draw status, author card, the author's rank, the work itself,
 * then experts and sites. The lottery number is turned into a code through LotteryStore, and the
 * author's id into a profile and place through useAuthor. Draw status and author card are left out
 * when their code or id is missing, while the rank is drawn either way.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { DrawStatusCell } from '@/components/lotteries/DrawStatusCell';
import { DetailRank } from '@/components/people/DetailRank';
import { useAuthor } from '@/components/people/useAuthor';
import { WebsiteDirectoryGrid } from '@/components/sites/WebsiteDirectoryGrid';
import { RecommendedExpertStrip } from '@/components/strips/RecommendedExpertStrip';
import type { Count } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { scaled } from '@/ui/sizing';

import { IssueAuthorCard } from './IssueAuthorCard';

type Props = Omit<ComponentProps<typeof IssueAuthorCard>, 'author'> & {
  authorId?: string;
  /** The draw that it is about; the lottery by its number. */
  gameType?: Count;
  year?: number;
  issue?: string;
  /** The thing itself. */
  children: ReactNode;
};

/** What stands over the comments on a solution or a prediction: its draw, its author, and the thing itself. */
export const IssueWorkHeader = observer(function IssueWorkHeader({ authorId, gameType, year, issue, ...props }: Props) {
  // Takes children out so that card holds just what IssueAuthorCard accepts besides author: known,
  // postTime and historyPostType.
  const { children, ...card } = props;
  const navigation = useNavigation();
  // Called even without an authorId, since hooks must run in the same order at each render.
  const author = useAuthor(authorId, true);
  const code = LotteryStore.findGameByType('gameType', gameType)?.gameTypeCode;
  return (
    <View style={styles.header}>
      {code && <DrawStatusCell code={code} year={year} issue={issue} />}
      {authorId && <IssueAuthorCard author={author} {...card} />}
      <DetailRank
        rankNum={author.place}
        loading={author.isPlaceAwaited}
        focusClick={() => navigation.navigate('RankingDetail', { type: '人气榜' })}
      />
      {children}
      <RecommendedExpertStrip />
      <WebsiteDirectoryGrid />
    </View>
  );
});

const styles = scaled({ header: { paddingTop: 20 } });
