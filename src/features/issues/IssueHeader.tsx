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
import { Awaited } from '@/ui/lists/Awaited';
import type { Loaded } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';

import { HotGraphicSolutionGroupCell } from './HotGraphicSolutionGroupCell';
import { IssueImageCell } from './IssueImageCell';
import type { ShownIssue } from './ShownIssue';

type Props = {
  issue: ShownIssue;
  /** The issue with its latest counts. */
  detail: IssueDetailRecord;
  popular: Loaded<GraphicSolutionRecord>;
  picture: Ref<PictureHandle>;
  /** Shows all issues of the year. */
  onOpenMore: () => void;
  onOpenSolutions: () => void;
};

/**
 * What stands over the comments: the way to other issues, the draw, the sheet, the votes, and what else is worth a look.
 * The rows above the sheet have their room from the start, so that it stays where it is while they come.
 */
export const IssueHeader = observer(function IssueHeader(props: Props) {
  const { issue, detail, popular, picture, onOpenMore, onOpenSolutions } = props;
  const { gameType, year, issue: number } = detail;
  const { id: issueId } = issue;
  const code = LotteryStore.findGameByType('gameType', gameType)?.gameTypeCode;
  return (
    <View style={styles.header}>
      <IssueChoiceBar issue={issue} onOpenMore={onOpenMore} />
      <View style={styles.draw}>
        <DrawStatusCell code={code} year={year} issue={number} />
      </View>
      <IssueImageCell
        ref={picture}
        detail={detail}
        loading={issue.isAsking}
        onRetry={issue.isMissed ? issue.load : undefined}
      />
      <IssueVote gameType={gameType} year={year} issue={number} />
      <HotGraphicSolutionGroupCell
        onOpenOthers={onOpenSolutions}
        popularGraphic={popular.data}
        loading={issueId ? popular.loading : issue.isAsking}
        onRetry={popular.failed ? () => void popular.reload() : undefined}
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
  const { years, detail, choose, hasMissedYears, loadYears } = issue;
  const { year, issue: number } = detail;
  if (years && !years.length) return null;
  return (
    <View style={styles.choice}>
      {!years && <Awaited part={{ loading: !hasMissedYears, failed: hasMissedYears, reload: loadYears }} />}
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
