import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { GameTypeSegments } from '@/components/lotteries/GameTypeSegments';
import { type GameTypeEntry, useGameTypeChoice } from '@/components/lotteries/useGameTypeChoice';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { emitEvent } from '@/lib/events';
import type { AttachmentRecord, ForumPostRecord } from '@/lib/records';
import { filterHTMLTag, isEmptyObject, isEmptyStr } from '@/lib/texts';
import { systemAlert } from '@/platform/systemAlert';
import { ask } from '@/services/client';
import { fetchIpData } from '@/services/identity';
import { LotteryStore, tellRefusal } from '@/stores';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { afterTransitions, closeScreen } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';

import { CompetitionBtn } from '../contests/CompetitionBtn';
import { PredictionRules } from '../contests/PredictionRules';
import { useContest } from '../contests/useContest';
import { ColoredTextEditor } from './ColoredTextEditor';
import { encodeColoredContent, plainText } from './coloredText';
import { LastIssuePost, type LoadKind } from './LastIssuePost';
import { storedPictures } from './storedPictures';
import { usePublish } from './usePublish';
import { WritingPage } from './WritingPage';

const tellOfPost = () => emitEvent('POST_CREATED', { success: true });

/** Writes a post for the forum of a lottery, with coloured words and, if wanted, an entry for the contest. */
export default observer(function CreatePostViewController() {
  const route = useRoute();
  const { forumId = '', ...given } = useParams<'CreatePostViewController'>();
  const [photos, setPhotos] = useState(() => storedPictures([given.imgPath]));
  const [title, setTitle] = useState(given.title ?? '');
  const [body, setBody] = useState(() => plainText(given.content));
  const [source, setSource] = useState<ForumPostRecord>();
  const { choseGameType: lottery } = LotteryStore;
  const contest = useContest(lottery);
  const lastIssue = useLoad(() => loadLastIssuePosts(lottery?.gameType ?? given.gameType), lottery);

  const reset = () => {
    setPhotos([]);
    setTitle('');
    setBody(plainText());
    contest.clear();
  };
  const { entries, current, choose } = useGameTypeChoice({ selectedAction: reset });
  /** What was written belongs to its lottery. */
  const change = (entry: GameTypeEntry) => {
    const isEmpty = !title && !body.text && !photos.length && !contest.predictions.length;
    if (isEmpty || entry.gameTypeCode === current) return choose(entry);
    systemAlert('切换平台', '切换后，已填写的内容将被清空。', [
      { text: '取消', style: 'cancel' },
      { text: '确认', onPress: () => choose(entry) },
    ]);
  };

  const take = (post: ForumPostRecord | null, kind: LoadKind) => {
    // Nobody knows yet whether there is one.
    if (!lastIssue.data) {
      void lastIssue.reload();
      return VelToast.toast(CommonString.LoadMoreList);
    }
    if (!post || isEmptyObject(post)) return VelToast.toast('上一期沒有發布帖子');
    if (kind === 'title') setTitle(post.title ?? '');
    if (kind === 'content') setBody(plainText(filterHTMLTag(post.postContent)));
    if (kind === 'pic') setPhotos(picturesOf(post));
    setSource(post);
  };

  const publishing = usePublish({
    photos,
    missing: () => (isEmptyStr(body.text) ? '内容为必填项目' : undefined),
    create: async attachments => {
      const post = {
        forumId,
        postGametypeRef: lottery?.gameTypeCode,
        title,
        postContent: encodeColoredContent(body),
        attachments,
      };
      const { predictions } = contest;
      if (!predictions.length) return ask('createPostRequest', { ...post, hasAttachment: 'y', predictFlag: 'n' });
      return ask('createPostWithPredictionRequest', { ...post, fromIp: await fetchIpData(), predictions });
    },
    waiting: '发布中',
    done: () => {
      tellOfPost();
      VelToast.toast('发布成功', 375);
    },
    closeAfter: 375,
  });

  const leave = () => {
    Keyboard.dismiss();
    afterTransitions(() => closeScreen(route));
    tellOfPost();
  };

  return (
    <>
      <WritingPage
        heading="发布（论坛贴）"
        onBack={leave}
        start={<LastIssuePost lastIssuePost={lastIssue.data} selectedPost={source} onLoadContent={take} />}
        lotteries={
          <GameTypeSegments
            look="segments"
            entries={entries}
            current={current}
            onPress={change}
            tabItemBackgroundColor={colors.white}
          />
        }
        title={title}
        onTitleChange={setTitle}
        titlePlaceholder="请输入标题"
        photos={photos}
        onPhotosChange={setPhotos}
        onReset={reset}
        publishing={publishing}
      >
        <ColoredTextEditor content={body} onChange={setBody} />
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

async function loadLastIssuePosts(gameType?: number | string | null) {
  const outcome = await ask('lastIssuePostRequest', {
    forumId: 'userPublic',
    postGametypeRef: gameType,
    page: 1,
    size: 10,
    sortOrder: 'DESC',
  });
  tellRefusal(outcome);
  return outcome.ok ? ({ ok: true, data: outcome.data?.list ?? [] } as const) : outcome;
}

const picturesOf = ({ attachments = [] }: ForumPostRecord) =>
  storedPictures(attachments.flatMap(({ fileType, url }: AttachmentRecord) => (fileType === 'v' ? [] : url)));
