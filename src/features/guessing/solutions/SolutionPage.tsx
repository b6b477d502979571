/*
 * Builds the page around a loaded solution: author header, content, comments and the bottom bar.
 * Likes and favourites belong to the solution's own post id, whereas the comment source needs the
 * issue id as well. useMarks supplies the current state and counts; the counts are written over
 * the solution for drawing, and the states go to the bar, whose presses lead back to the same
 * marks.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';

import { CommentedPage } from '@/components/comments/CommentedPage';
import { issueComments } from '@/components/comments/issueComments';
import { useCommentThread } from '@/components/comments/useCommentThread';
import { IssueDetailBottomBar } from '@/components/issues/IssueDetailBottomBar';
import { useMarks } from '@/components/issues/useMarks';
import type { GraphicSolutionRecord } from '@/lib/records';
import { BottomBar } from '@/ui/screens/BottomBar';

import { IssueWorkHeader } from '../IssueWorkHeader';
import { GraphicSolutionContentView } from './GraphicSolutionContentView';

type Props = { solution: GraphicSolutionRecord; reload: () => Promise<boolean> };

/** A loaded solution, with its comments and actions. */
export const SolutionPage = observer(function SolutionPage({ solution, reload }: Props) {
  const { postId = '', issueId, issueDTO } = solution;
  // Both ids identify the source, so a change of either makes a new one; otherwise the thread
  // keeps the object it has.
  const comments = useMemo(() => issueComments(issueId, postId), [issueId, postId]);
  const thread = useCommentThread(comments, reload);

  // Without a newspaper code the ref is an empty string, and the like and favourite actions below
  // then do nothing.
  const target = { flag: 'g', id: postId, ref: issueDTO?.newspaperCode ?? '' } as const;
  // The marks take the number of favourites as favoriteCount, so it is copied from
  // totalFavoriteCount, after the spread so that it wins. A total of 7 goes in as favoriteCount 7,
  // and keep.count is put back under the record's own name for the content view.
  const marks = useMarks(target, { ...solution, favoriteCount: solution.totalFavoriteCount });
  const { like, keep } = marks;

  return (
    <>
      <CommentedPage
        thread={thread}
        header={
          <IssueWorkHeader
            authorId={solution.postUserId}
            known={solution}
            postTime={solution.postTime}
            historyPostType="graphicSolution"
            gameType={solution.postGametypeRef}
            year={solution.postYear}
            issue={solution.postIssue ?? issueDTO?.issue}
          >
            <GraphicSolutionContentView
              detail={{ ...solution, totalLikeCount: like.count, totalFavoriteCount: keep.count }}
            />
          </IssueWorkHeader>
        }
        onRefresh={reload}
      />
      <BottomBar>
        {thread.bar}
        <IssueDetailBottomBar
          isLike={like.isOn}
          isCollect={keep.isOn}
          showDiagramBtn={false}
          showDownloadBtn={false}
          showSendMessage={thread.isWriting}
          comment={thread.onCommentPress}
          likeAction={() => target.ref && void marks.toggleLike()}
          collectAction={() => target.ref && void marks.toggleKeep()}
        />
      </BottomBar>
    </>
  );
});
