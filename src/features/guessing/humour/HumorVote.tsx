/*
 * Shows the humour guess for one issue of the chosen lottery and lets the user switch issues. The
 * list of years is loaded for the lottery's code, and the newest issue is shown until another is
 * chosen. Without an issue to show, NoContent takes the place of the page and offers a retry.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import type { IssueChoice } from '@/components/issues/issueChoice';
import { type IssueYearGroup, type LotteryTypeCode, reasonOf } from '@/lib/records';
import { getShortIssue } from '@/lib/texts';
import { DetailStore, LotteryStore } from '@/stores';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { HumourPage } from './HumourPage';

/** The humour guess of the chosen lottery: a riddle for each draw. */
export default observer(function HumorVote() {
  const code = LotteryStore.choseLotteryType;
  // The key remounts Guesses when the lottery changes. Without it, an issue chosen for the former
  // lottery would stay chosen for the new one.
  return <Guesses key={code} code={code ?? ''} />;
});

function Guesses({ code }: { code: LotteryTypeCode }) {
  // Without a code there is no loader, so nothing is requested.
  const years = useLoad(code ? () => DetailStore.requestCurrentIssueList(code) : undefined, code);
  const [chosen, choose] = useState<IssueChoice>();
  // The default is derived on rendering and not stored, so it follows the loaded data until the
  // user chooses.
  const shown = chosen ?? latestOf(years.data);

  return (
    <CommonPageLayout
      title={shown ? `幽默竞猜${shown.year}年${getShortIssue(shown.issue, code)}期` : '幽默竞猜'}
      scrollEnabled={false}
      contentBackgroundColor="#FAFAFA"
    >
      {years.data && shown ? (
        <HumourPage code={code} years={years.data} shown={shown} onChoose={choose} />
      ) : (
        <NoContent
          loading={years.loading}
          failed={years.failed}
          failure={years.failure}
          failedText={`${reasonOf(years.failure)} (请检查网络连接并重试)`}
          onRetry={years.reload}
        />
      )}
    </CommonPageLayout>
  );
}

/** Each year begins with its newest issue; the years themselves come in either order. */
function latestOf(years: IssueYearGroup[] = []): IssueChoice | undefined {
  // Sorts a copy, since sort works in place and would reorder the loaded data that HumourPage also
  // gets. Years 2024 and 2025 give 2025, whichever comes first.
  const [latest] = [...years].sort((a, b) => b.year - a.year);
  const [first] = latest?.issues ?? [];
  // No years, or a newest year without issues, gives undefined; older years aren't tried.
  return first && { year: latest!.year, issue: first.issue };
}
