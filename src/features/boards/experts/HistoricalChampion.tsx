/*
 * Shows the champions of one issue: the current one at first, then any that is picked in the
 * sheet. The draw has to load before the champions, since it supplies the issue and the year to
 * ask for. `shown` is the issue named above the list, while `wanted` is what the request asks for;
 * the two part ways when the filter is on.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { LotteryStore, TaoLiaoStore } from '@/stores';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';

import { NO_ROWS } from './BoardList';
import { BoardNews } from './BoardNews';
import { BoardPage } from './BoardPage';
import { CurrentPublishUsers } from './CurrentPublishUsers';
import { HistoricalChampionCell } from './HistoricalChampionCell';
import { type Issue, IssuePickerModal } from './IssuePickerModal';
import { useCurrentDraw } from './issues';
import { useOpenExpert } from './useOpenExpert';

/** The experts who did best on one issue. */
export default observer(function HistoricalChampion() {
  const draw = useCurrentDraw();
  const [picked, pick] = useState<Issue>();
  const [isFiltered, setFiltered] = useState(false);
  const [isPicking, setPicking] = useState(false);
  const open = useOpenExpert();
  // The filter, the issue button and the picker share this one throttle, so taps on different
  // controls count together.
  const tap = useThrottle((action: () => void) => action(), 500);

  const { currentIssue, currentYear, nextCompleteIssue, nextYear, nextShortIssue } = draw.data ?? {};
  const thisYear = new Date().getFullYear();
  // Before the draw has loaded, the calendar year stands in and `issue` is undefined.
  const shown = picked ?? { year: String(currentYear ?? thisYear), issue: currentIssue };
  // The filter wins over a picked issue: with issue 100 picked and the filter on, the next issue
  // is asked for. The pick is kept and counts again once the filter is off.
  const wanted = {
    ...(isFiltered ? { year: String(nextYear ?? thisYear), issue: nextCompleteIssue } : shown),
    current: isFiltered ? 'y' : 'n',
    gameType: LotteryStore.choseGameType?.gameType,
  };
  // Without the draw there is no function to call, so no request goes out with its issue still
  // unknown.
  const champions = useLoad(draw.data && (() => TaoLiaoStore.historicalChampionRequest(wanted)), wanted);

  /** Shows all champions of an issue, so the filter is turned off. */
  const show = (issue: Issue) => {
    pick(issue);
    // Left on, the filter would still override the issue just picked.
    setFiltered(false);
  };

  return (
    <BoardPage title="历史冠军">
      <BoardNews />
      <CurrentPublishUsers
        nextIssue={nextShortIssue}
        currentIssue={shown.issue}
        isFiltered={isFiltered}
        onFilterChange={flag => tap(() => setFiltered(flag))}
        onHandleIssueChange={() => tap(() => setPicking(true))}
      />
      <PageList
        pages={{
          ...wholeList(champions.data?.list ?? [], draw.failed ? draw : champions),
          refresh: draw.data && champions.reload,
        }}
        emptyText={NO_ROWS}
        renderItem={({ item, index }) => <HistoricalChampionCell item={item} index={index} onContentPress={open} />}
      />
      <IssuePickerModal
        visible={isPicking}
        onClose={() => setPicking(false)}
        years={currentYear ? [Number(currentYear), Number(currentYear) - 1] : []}
        shown={shown}
        onIssueSelect={issue => tap(() => show(issue))}
      />
    </BoardPage>
  );
});
