/*
 * Builds the block above the comments from one issue: the bar for choosing another, the draw, the
 * sheet with its counts, the vote and the recommendations. Loading flags and retries come from
 * `issue`, while the fields to draw come from `detail`, into which the page has put its own like
 * and keep counts. The choice bar reads the list of years itself, so it can wait, fail or vanish
 * apart from the rest.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { View } from 'react-native';

import { IssueBar } from '@/components/issues/IssueBar';
import type { PictureHandle } from '@/components/issues/IssuePicture';
import { IssueVote } from '@/components/issues/IssueVote';
import { DrawStatusCell } from '@/components/lotteries/DrawStatusCell';
import { WebsiteDirectoryGrid } from '@/components/sites/WebsiteDirectoryGrid';
import { RecommendedExpertStrip } from '@/components/strips/RecommendedExpertStrip';
import { RecommendedNewspaperStrip } from '@/components/strips/RecommendedNewspaperStrip';
import { colors } from '@/lib/colors';
import type { GraphicSolutionRecord, IssueDetailRecord } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { LoadingPart } from '@/ui/lists/LoadingPart';
import type { Loaded } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';

import { HotGraphicSolutionGroupCell } from './HotGraphicSolutionGroupCell';
import { IssueImageCell } from './IssueImageCell';
import type { ShownIssue } from './ShownIssue';

type Props = {
  issue: ShownIssue;
  /** The issue with its latest counts. */
  detail: IssueDetailRecord;
  /**
   * Its `failed` flag decides what a retry of the solutions does: reload them alone, or load the
   * missed issue again.
   */
  popular: Loaded<GraphicSolutionRecord>;
  /**
   * Handed through to the picture, so that the page's bottom bar can start a download on it.
   */
  picture: Ref<PictureHandle>;
  /** Shows all issues of the year. */
  onOpenMore: () => void;
  onOpenSolutions: () => void;
};

/**
 * What stands above the comments: the choice of other issues, the draw, the newspaper, the votes, and more. The rows
 * above the newspaper have a fixed height, so that it doesn't move while they load.
 */
export const IssueHeader = observer(function IssueHeader(props: Props) {
  const { issue, detail, popular, picture, onOpenMore, onOpenSolutions } = props;
  const { gameType, year, issue: number } = detail;
  // Empty after a turn to an issue whose record hasn't come. The popular solutions have no request
  // of their own then, so their cell follows the issue's loading flag instead.
  const { id: issueId } = issue;
  // Undefined when the store finds no game of this type. The newspaper strip has the code as its
  // key, so it mounts anew when the code changes.
  const code = LotteryStore.findGameByType('gameType', gameType)?.gameTypeCode;
  // Offered only when a chosen issue got no successful answer. An answer without a record leaves
  // `isMissed` false, so there is nothing to retry.
  const retryIssue = issue.isMissed ? issue.load : undefined;
  return (
    <View style={styles.header}>
      <IssueChoiceBar issue={issue} onOpenMore={onOpenMore} />
      <View style={styles.draw}>
        <DrawStatusCell code={code} year={year} issue={number} />
      </View>
      <IssueImageCell ref={picture} detail={detail} loading={issue.isAsking} onRetry={retryIssue} />
      <IssueVote gameType={gameType} year={year} issue={number} />
      <HotGraphicSolutionGroupCell
        onOpenOthers={onOpenSolutions}
        popularGraphic={popular.data}
        loading={issueId ? popular.loading : issue.isAsking}
        onRetry={popular.failed ? popular.reload : retryIssue}
      />
      {/* They are loaded once, so they wait until the lottery is known. */}
      {(code || issueId) && <RecommendedNewspaperStrip key={code} dataLotteryType={code} />}
      <RecommendedExpertStrip />
      <WebsiteDirectoryGrid />
    </View>
  );
});

type BarProps = Pick<Props, 'issue' | 'onOpenMore'>;

const IssueChoiceBar = observer(function IssueChoiceBar({ issue, onOpenMore }: BarProps) {
  // `choose` and `loadYears` can be taken off the issue because ShownIssue binds its methods.
  const { years, detail, choose, hasMissedYears, loadYears } = issue;
  const { year, issue: number } = detail;
  // An empty list means loaded with nothing to choose, so the row goes away. Undefined means
  // loading or missed, and the row keeps its height.
  if (years && !years.length) return null;
  return (
    <View style={styles.choice}>
      {!years && <LoadingPart part={{ loading: !hasMissedYears, failed: hasMissedYears, reload: loadYears }} />}
      {years && year && number && (
        <IssueBar
          issueList={years}
          year={year}
          issue={number}
          useShortFormat={false}
          chooseItem={choice => void choose(choice)}
          onOpenMore={onOpenMore}
        />
      )}
    </View>
  );
});

const styles = scaled({
  header: { gap: 20 },
  choice: { height: 164, justifyContent: 'center', backgroundColor: colors.white },
  draw: { minHeight: 200 },
});
