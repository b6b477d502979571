/*
 * Keeps a forum post as one draft, which the title, text, pictures, contest entry and copies from
 * the last issue change through the same edit function. The chosen lottery comes from the store
 * and steers the contest, the last issue and the request. On publishing, the pictures go up first,
 * and then one of two requests is sent, depending on whether the contest holds predictions. The
 * hooks build on each other: the draft has to come first, since the contest, the last issue, the
 * lottery choice and the publishing all take parts of it.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard } from 'react-native';

import { GameTypeSegments } from '@/components/lotteries/GameTypeSegments';
import { type GameTypeEntry, useGameTypeChoice } from '@/components/lotteries/useGameTypeChoice';
import { useDraft, type Writable } from '@/components/writing/drafts';
import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import type { PickedPhoto } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { confirmed } from '@/platform/confirmed';
import { fetchIpData } from '@/services/identity';
import { LotteryStore, publish } from '@/stores';
import { VelToast } from '@/ui/overlays/Toast';
import { useGoBack } from '@/ui/screens/useGoBack';
import { useParams } from '@/ui/screens/useParams';

import { CompetitionBtn } from '../contests/CompetitionBtn';
import { PredictionRules } from '../contests/PredictionRules';
import { type ContestEntry, NO_ENTRY, useContest } from '../contests/useContest';
import { type ColoredText, encodeColoredContent, plainText } from './coloredText';
import { ColoredTextEditor } from './ColoredTextEditor';
import { LastIssuePost } from './LastIssuePost';
import { storedPictures } from './storedPictures';
import { useLastIssue } from './useLastIssue';
import { usePublish } from './usePublish';
import { WritingPage } from './WritingPage';

type Post = { title: string; body: ColoredText; photos: PickedPhoto[]; entry: ContestEntry };

const POST: Writable<Post> = {
  empty: { title: '', body: plainText(), photos: [], entry: NO_ENTRY },
  // A contest entry counts only once it has predictions, and the text only by its characters, so
  // picking a colour leaves the form blank. A single space in the title already makes it not
  // blank, and changing the lottery then asks first.
  isBlank: ({ title, body, photos, entry }) => !title && !body.text && !photos.length && !entry.predictions.length,
};

const tellOfPost = () => emitEvent('POST_CREATED', { success: true });

/** Writes a post for the forum of a lottery, with coloured words and, if wanted, an entry for the contest. */
export default observer(function CreatePostViewController() {
  const goBack = useGoBack();
  const { forumId = '', gameType, imgPath, title = '', content } = useParams<'CreatePostViewController'>();
  // The key is made of what the form was opened with, so another picture, title or text gives
  // another key. JSON writes an undefined element as null: opened with none of them, the key is
  // ["post",null,"",null]. The forum and the game type are not part of it.
  const draft = useDraft(JSON.stringify(['post', imgPath, title, content]), POST, {
    photos: storedPictures([imgPath]),
    title,
    body: plainText(content),
  });
  const { content: written, edit } = draft;
  const { choseGameType: lottery } = LotteryStore;
  // The entry lives in the draft and not in the contest hook, so isBlank sees it and POST.empty
  // takes it away with the rest.
  const contest = useContest(lottery, written.entry, entry => edit({ entry }));
  // The game type from the route serves only while the store has no chosen lottery.
  const lastIssue = useLastIssue(lottery?.gameType ?? gameType, written, edit);

  const { entries, current, choose } = useGameTypeChoice({ selectedAction: draft.reset });
  /** Changing the lottery clears the form, so it asks first. */
  const change = async (entry: GameTypeEntry) => {
    // Pressing the lottery that is already current never asks, even on a filled form.
    const isFree = draft.isBlank || entry.gameTypeCode === current;
    if (isFree || (await confirmed('切换平台', '切换后，已填写的内容将被清空。'))) choose(entry);
  };

  const publishing = usePublish({
    post: written,
    // The text is the only required part; title, pictures and predictions may be absent. Returning
    // undefined lets the sending go on.
    missing: () => (isEmptyStr(written.body.text) ? '内容为必填项目' : undefined),
    // Runs after the upload and gets its result. If the upload gives nothing, usePublish stops
    // before this, so no post is created without its pictures.
    create: async attachments => {
      const post = {
        forumId,
        postGametypeRef: lottery?.gameTypeCode,
        title: written.title,
        postContent: encodeColoredContent(written.body),
        attachments,
      };
      const { predictions } = contest;
      if (!predictions.length) return publish('createPostRequest', { ...post, hasAttachment: 'y', predictFlag: 'n' });
      // The address data is fetched only for a post with predictions, and the request waits for
      // it.
      return publish('createPostWithPredictionRequest', { ...post, fromIp: await fetchIpData(), predictions });
    },
    waiting: '发布中',
    done: () => {
      draft.forget(written);
      tellOfPost();
      VelToast.toast('发布成功', 375);
    },
    closeAfter: 375,
  });

  const leave = () => {
    Keyboard.dismiss();
    goBack();
    tellOfPost();
  };

  return (
    <>
      <WritingPage
        heading="发布（论坛贴）"
        onBack={leave}
        start={
          <LastIssuePost
            lastIssuePost={lastIssue.posts}
            selectedPost={lastIssue.source}
            onLoadContent={lastIssue.copy}
          />
        }
        lotteries={
          <GameTypeSegments
            look="segments"
            entries={entries}
            current={current}
            onPress={entry => void change(entry)}
            tabItemBackgroundColor={colors.white}
          />
        }
        post={written}
        onChange={edit}
        titlePlaceholder="请输入标题"
        onReset={draft.reset}
        publishing={publishing}
      >
        <ColoredTextEditor content={written.body} onChange={write => edit(({ body }) => ({ body: write(body) }))} />
        <CompetitionBtn
          predictions={contest.predictions}
          selectedRule={contest.rule}
          busy={contest.busy}
          onCompetitionPress={contest.enter}
          onDeletePredictions={contest.clear}
        />
      </WritingPage>
      <PredictionRules
        visible={contest.isAsking}
        rules={contest.rules}
        predictedCode={contest.predictedCode}
        currentRule={contest.rule}
        onSureAction={contest.choose}
        onClose={contest.stopAsking}
      />
    </>
  );
});
