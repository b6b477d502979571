/*
 * Loads the guess for one lottery, kind and draw, and joins it with its comments, its marks and
 * the bottom bar. The kind is state of this page, while the draw belongs to the parent and changes
 * only through onChoose; a change of either loads another guess. The post id that comes back then
 * feeds the comment source and the target of the marks. The page is an observer, so it redraws
 * when observable marks read through MarkStore change.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';

import { CommentedPage } from '@/components/comments/CommentedPage';
import { awaitedComments } from '@/components/comments/commentSource';
import { useCommentThread } from '@/components/comments/useCommentThread';
import { issueBeside, type IssueChoice } from '@/components/issues/issueChoice';
import { IssueFilterSheet } from '@/components/issues/IssueFilterSheet';
import { marksOfPost, useMarks } from '@/components/issues/useMarks';
import { useOnUserChange } from '@/components/people/useOnUserChange';
import { PostDetailBottomBar } from '@/components/posts/PostDetailBottomBar';
import type { IssueYearGroup, LotteryTypeCode } from '@/lib/records';
import { DetailStore, MarkStore } from '@/stores';
import { ScrollArrowButton } from '@/ui/buttons/ScrollArrowButton';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { BottomBar } from '@/ui/screens/BottomBar';
import { useParams } from '@/ui/screens/useParams';
import { calculateResponsiveWidth, scaled, VelUseInsets } from '@/ui/sizing';

import { humourComments } from './humourComments';
import { HumourHeader } from './HumourHeader';

type Props = {
  code: LotteryTypeCode;
  years: IssueYearGroup[];
  shown: IssueChoice;
  onChoose: (choice: IssueChoice) => void;
};

/** The guess on one draw, with what people say about it. */
export const HumourPage = observer(function HumourPage({ code, years, shown, onChoose }: Props) {
  const { initialGuessType = 'guessImg' } = useParams<'HumorVote'>();
  const { bottom } = VelUseInsets();
  // The route parameter only sets the first tab. After that the user's choice counts, and a later
  // change of the parameter does not move it.
  const [forumId, setForumId] = useState(initialGuessType);
  const [isChoosing, setChoosing] = useState(false);
  // Year and issue are listed one by one instead of `shown`, so that an equal choice in a new
  // object does not count as a change.
  const guess = useLoad(() => findGuess(code, forumId, shown), [forumId, shown.year, shown.issue]);
  useOnUserChange(guess.reload);

  const postId = guess.data?.postId ?? '';
  const comments = useMemo(() => (guess.loading ? awaitedComments : humourComments(postId)), [guess.loading, postId]);
  // Undefined before any data has come. For a draw without a guess the data is an empty object,
  // which is truthy, so checks for a guess must look at the postId and not at the post.
  const post = guess.data && MarkStore.applyTo(guess.data);
  const thread = useCommentThread(comments, () => void guess.reload());

  const target = { flag: 'p', id: postId, ref: forumId } as const;
  const { like, keep, toggleLike, toggleKeep } = useMarks(target, marksOfPost(post));
  /** Runs an action only if there is a guess. */
  const withGuess = (action: () => void) => () => {
    // The id is tested when the button is pressed, not when the handler is made. Without one,
    // which includes the time before the first guess has loaded, the user gets a toast and the
    // action does not run.
    if (postId) action();
    else VelToast.toast('当前暂无数据');
  };
  // The same guarded handler goes to the comment list and to the bottom bar, so neither way of
  // commenting gets past the check.
  const comment = withGuess(thread.onCommentPress);
  // Nothing if there is no such draw in the list; then both the arrow and the extra room under the
  // comments are left out.
  const earlier = issueBeside(years, shown, 1);

  return (
    <>
      <CommentedPage
        thread={{ ...thread, onCommentPress: comment }}
        header={
          <HumourHeader
            code={code}
            years={years}
            shown={shown}
            onChoose={onChoose}
            onOpenMore={() => setChoosing(true)}
            forumId={forumId}
            onForum={setForumId}
            guess={guess}
            post={post}
          />
        }
        shown={shown.issue}
        onRefresh={guess.reload}
        contentContainerStyle={earlier && styles.underArrow}
      />
      {earlier && (
        <ScrollArrowButton
          label="上一期"
          style={[styles.arrow, { bottom: bottom + ARROW_PLACE }]}
          btnAction={() => onChoose(earlier)}
        />
      )}
      <IssueFilterSheet
        {...shown}
        issueList={years}
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        textKey="issueShort"
        searchList={onChoose}
      />
      <BottomBar>
        {thread.bar}
        <PostDetailBottomBar
          isLike={!!like.isOn}
          isCollect={!!keep.isOn}
          showSendMessage={thread.isWriting}
          likeAction={withGuess(() => void toggleLike())}
          comment={comment}
          collectAction={withGuess(() => void toggleKeep())}
        />
      </BottomBar>
    </>
  );
});

/** Not every draw has one of each kind. */
async function findGuess(gameType: LotteryTypeCode, forumId: string, { year, issue }: IssueChoice) {
  // The page shows one guess, so one record is requested.
  const wanted = { page: 1, size: 1, forumId, gameType, postIssue: issue, postYear: year };
  const outcome = await DetailStore.requestHumorGuessFormList(wanted);
  // An empty list is a success with an empty object, not a failure: for `list: []` the result is {
  // ok: true, data: {} }, and the header shows its placeholder. A failed outcome is passed on
  // unchanged, which lets the header show the failure and offer a retry.
  return outcome.ok ? ({ ok: true, data: outcome.data?.list?.[0] ?? {} } as const) : outcome;
}

/**
 * Added to the bottom inset while rendering, since the inset comes from a hook and cannot be part
 * of the static styles.
 */
const ARROW_PLACE = calculateResponsiveWidth(206);

const styles = scaled({
  arrow: { position: 'absolute', right: 20 },
  // With this room the last comment can be scrolled up until the arrow no longer covers it.
  underArrow: { paddingBottom: 50 },
});
