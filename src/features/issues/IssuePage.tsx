/*
 * Joins one ShownIssue with its comments, its marks and the popular solutions, and lays them out
 * with arrows, a filter sheet and a bottom bar. Everything hangs on the issue's id: when the issue
 * turns, the comment source, the popular solutions and the target of likes and keeps change with
 * it. Actions that need an id share one guard, which shows a toast when there is none.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useMemo, useRef, useState } from 'react';

import { CommentedPage } from '@/components/comments/CommentedPage';
import { awaitedComments } from '@/components/comments/commentSource';
import { issueComments } from '@/components/comments/issueComments';
import { useCommentThread } from '@/components/comments/useCommentThread';
import { IssueDetailBottomBar } from '@/components/issues/IssueDetailBottomBar';
import { IssueFilterSheet } from '@/components/issues/IssueFilterSheet';
import type { PictureHandle } from '@/components/issues/IssuePicture';
import { useMarks } from '@/components/issues/useMarks';
import { emitEvent } from '@/lib/events';
import { ask } from '@/services/client';
import { MarkStore } from '@/stores';
import { tellRefusal } from '@/stores/calls';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { IssueArrows } from './IssueArrows';
import { IssueHeader } from './IssueHeader';
import { IssueTopBar } from './IssueTopBar';
import type { ShownIssue } from './ShownIssue';

type Props = { issue: ShownIssue; showComment?: boolean };

/** The page of an issue, with its comments and actions. */
export const IssuePage = observer(function IssuePage({ issue, showComment }: Props) {
  const navigation = useNavigation();
  const picture = useRef<PictureHandle>(null);
  const [isChoosing, setChoosing] = useState(false);
  const { detail, id: issueId } = issue;
  const { newspaperCode = '', newspaperName = '', gameType, issue: number = '' } = detail;
  // Before the first turn the id falls back to the one the screen was opened with. Given such an
  // id, this is true only while a newly chosen issue is loading.
  const isAwaited = !issueId && issue.isAsking;
  // Memoised, so the thread gets the same source until the issue changes. If a turn ends without a
  // record, `issueComments` is called with the empty id.
  const source = useMemo(() => (isAwaited ? awaitedComments : issueComments(issueId)), [isAwaited, issueId]);
  // `countComment` ignores an id that isn't the shown record's, so a comment on an issue left
  // behind doesn't raise the new one's count.
  const thread = useCommentThread(source, () => issue.countComment(issueId));

  // Without an id no loader is passed, so no popular solutions are requested in the middle of a
  // turn.
  const popular = useLoad(issueId ? () => loadPopular(issueId) : undefined, issueId);
  // The user may have published one on another screen.
  useOnReturn(popular.reload);

  const target = { flag: 't', id: issueId, ref: newspaperCode } as const;
  // These counts replace those of the record in the header, so the header and the bottom bar show
  // the same marks.
  const { like, keep, toggleLike, toggleKeep } = useMarks(target, detail);

  /** Runs an action only if the issue has an id. */
  const withIssue = (action: () => void) => () => {
    if (issueId) action();
    else VelToast.toast('当前暂无数据');
  };
  const openSolutions = withIssue(() =>
    navigation.navigate('TaoliaoArticleComment', { issueId, newspaperName, gameType, issue: number }),
  );
  const changeLike = async () => {
    // The event goes out only after a toggle that worked.
    if (!(await toggleLike())) return;
    // Read from the store again, since `like` dates from the render before the toggle. A count of
    // '12' gives 12, and a missing one gives 0.
    const likeCount = Number(MarkStore.likeOf(target, like).count) || 0;
    emitEvent('ISSUE_DETAIL_LIKE_CHANGES', { targetId: issueId, likeCount });
  };
  // The top bar, the thread and the bottom bar all get this guarded version.
  const comment = withIssue(thread.onCommentPress);

  return (
    <CommonPageLayout scrollEnabled={false} headerComponent={<IssueTopBar title={newspaperName} onComment={comment} />}>
      <CommentedPage
        thread={{ ...thread, onCommentPress: comment }}
        header={
          <IssueHeader
            issue={issue}
            onOpenSolutions={openSolutions}
            detail={{ ...detail, totalLikeCount: like.count, favoriteCount: keep.count }}
            popular={popular}
            picture={picture}
            onOpenMore={() => setChoosing(true)}
          />
        }
        showComment={showComment}
        shown={issue.turns}
        onRefresh={() => {
          // Not waited for: the refresh ends with the issue's own load. If a chosen issue has no
          // record yet and the years are known, that load repeats the choice, which raises `turns`
          // too.
          void popular.reload();
          return issue.load();
        }}
      />
      <IssueArrows issue={issue} />
      {issue.years && (
        <IssueFilterSheet
          {...issue.place}
          issueList={issue.years}
          visible={isChoosing}
          onClose={() => setChoosing(false)}
          searchList={choice => void issue.choose(choice)}
        />
      )}
      <BottomBar>
        {thread.bar}
        <IssueDetailBottomBar
          isLike={like.isOn}
          isCollect={keep.isOn}
          showDiagram={false}
          showSendMessage={thread.isWriting}
          comment={comment}
          viewDiagram={openSolutions}
          collectAction={withIssue(() => void toggleKeep())}
          likeAction={withIssue(() => void changeLike())}
          downloadAction={withIssue(() => picture.current?.downloadAction())}
        />
      </BottomBar>
    </CommonPageLayout>
  );
});

/**
 * Passes the outcome to `tellRefusal` and still returns it, since `useLoad` needs it for the data
 * and the failed state.
 */
async function loadPopular(issueId: string) {
  const outcome = await ask('requestPopularGraphic', { issueId });
  tellRefusal(outcome);
  return outcome;
}
