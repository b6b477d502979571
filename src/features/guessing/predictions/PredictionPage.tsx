/*
 * Shows a loaded prediction with the comments and marks of its issue. Author, time and draw in the
 * header come from the prediction, while comments, likes and favourites are addressed by the
 * issue's id. The counts from useMarks are laid over the issue before it goes to the content view,
 * so the numbers on the card and the buttons in the bar come from one source. A download goes from
 * the bar through the picture ref to the IssuePicture inside the content view.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useMemo, useRef } from 'react';

import { CommentedPage } from '@/components/comments/CommentedPage';
import { issueComments } from '@/components/comments/issueComments';
import { useCommentThread } from '@/components/comments/useCommentThread';
import { IssueDetailBottomBar } from '@/components/issues/IssueDetailBottomBar';
import type { PictureHandle } from '@/components/issues/IssuePicture';
import { useMarks } from '@/components/issues/useMarks';
import type { IssueDetailRecord, PredictionDetail } from '@/lib/records';
import { BottomBar } from '@/ui/screens/BottomBar';

import { IssueWorkHeader } from '../IssueWorkHeader';
import { GuessingGroupContentView } from './GuessingGroupContentView';

type Props = {
  prediction: PredictionDetail;
  /**
   * Passed separately from `issue`, so the comments can be requested before the issue itself has
   * arrived.
   */
  issueId: string;
  /** Nothing until it is there. */
  issue?: IssueDetailRecord;
  reload: () => Promise<boolean>;
};

/** A loaded prediction. Its likes, favourites and comments are those of its newspaper issue. */
export const PredictionPage = observer(function PredictionPage({ prediction, issueId, issue = {}, reload }: Props) {
  const navigation = useNavigation();
  const picture = useRef<PictureHandle>(null);
  // Keeps one source object between renders; a new one is made only for another issue.
  const comments = useMemo(() => issueComments(issueId), [issueId]);
  const thread = useCommentThread(comments, reload);

  // The empty default for the `issue` prop makes this line work before the issue is there. The
  // record's own `issue` field is renamed to `number` because the prop already has that name.
  const { newspaperCode = '', newspaperName = '', gameType, issue: number = '' } = issue;
  // The ref is an empty string until the issue has loaded. The like and favourite buttons test
  // newspaperCode first and do nothing while it is empty, so no mark is sent with half a target;
  // commenting does not wait for it.
  const target = { flag: 't', id: issueId, ref: newspaperCode } as const;
  const { like, keep, toggleLike, toggleKeep } = useMarks(target, issue);

  return (
    <>
      <CommentedPage
        thread={thread}
        header={
          <IssueWorkHeader
            authorId={prediction.userId}
            postTime={prediction.createTime}
            historyPostType="userPublic"
            gameType={prediction.gameType}
            year={prediction.year}
            issue={prediction.issue}
          >
            <GuessingGroupContentView
              ref={picture}
              detail={prediction}
              issueSource={{ ...issue, totalLikeCount: like.count, favoriteCount: keep.count }}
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
          showDiagram={false}
          showSendMessage={thread.isWriting}
          comment={thread.onCommentPress}
          viewDiagram={() =>
            navigation.navigate('TaoliaoArticleComment', { issueId, newspaperName, gameType, issue: number })
          }
          likeAction={() => newspaperCode && void toggleLike()}
          collectAction={() => newspaperCode && void toggleKeep()}
          downloadAction={() => picture.current?.downloadAction()}
        />
      </BottomBar>
    </>
  );
});
