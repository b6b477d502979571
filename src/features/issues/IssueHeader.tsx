import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { View } from 'react-native';

import { HotGraphicSolutionGroupCell } from '@/components/issues/HotGraphicSolutionGroupCell';
import { IssueBar } from '@/components/issues/IssueBar';
import { IssueImageCell } from '@/components/issues/IssueImageCell';
import type { PictureHandle } from '@/components/issues/IssuePicture';
import { IssueVote } from '@/components/issues/IssueVote';
import { DrawStatusCell } from '@/components/lotteries/DrawStatusCell';
import { WebsiteDirectoryGrid } from '@/components/sites/WebsiteDirectoryGrid';
import { RecommendedExpertStrip } from '@/components/strips/RecommendedExpertStrip';
import { RecommendedNewspaperStrip } from '@/components/strips/RecommendedNewspaperStrip';
import { colors } from '@/lib/colors';
import type { IssueDetailRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { LotteryStore } from '@/stores';
import { tellRefusal } from '@/stores/calls';
import { RetryLine } from '@/ui/lists/RetryLine';
import { useLoad } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';

import type { ShownIssue } from './ShownIssue';

type Props = {
  issue: ShownIssue;
  /** The issue with its latest counts. */
  detail: IssueDetailRecord;
  picture: Ref<PictureHandle>;
  /** Shows all issues of the year. */
  onOpenMore: () => void;
};

/**
 * What stands over the comments: the way to other issues, the draw, the sheet, the votes, and what else is worth a look.
 * The rows above the sheet have their room from the start, so that it stays where it is while they come.
 */
export const IssueHeader = observer(function IssueHeader({ issue, detail, picture, onOpenMore }: Props) {
  const { issueId, newspaperName, gameType, year, issue: number } = detail;
  const code = LotteryStore.findGameByType('gameType', gameType)?.gameTypeCode;
  const popular = useLoad(issueId ? () => loadPopular(issueId) : undefined, issueId);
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
        issueId={issueId}
        issue={number}
        newspaperName={newspaperName}
        popularGraphic={popular.data}
        onRetry={popular.failed ? popular.reload : undefined}
      />
      {/* They are loaded once, so they wait until the lottery is known. */}
      {(code || issueId) && <RecommendedNewspaperStrip key={code} dataLotteryType={code} />}
      <RecommendedExpertStrip />
      <WebsiteDirectoryGrid />
    </View>
  );
});

async function loadPopular(issueId: string) {
  const outcome = await ask('requestPopularGraphic', { issueId });
  tellRefusal(outcome);
  return outcome;
}

type BarProps = Pick<Props, 'issue' | 'onOpenMore'>;

const IssueChoiceBar = observer(function IssueChoiceBar({ issue, onOpenMore }: BarProps) {
  const { years, detail, choose, hasMissedYears, loadYears } = issue;
  const { year, issue: number } = detail;
  if (years && !years.length) return null;
  return (
    <View style={styles.choice}>
      {hasMissedYears && <RetryLine onRetry={() => void loadYears()} />}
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
