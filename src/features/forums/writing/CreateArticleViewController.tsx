/*
 * Lets the user write a picture post and publish it to a forum. The draft holds the whole state:
 * fields change it through edit, usePublish checks and sends it, and success makes the draft
 * forget what was sent. Parameters of the route prefill the draft and are part of its key.
 */
import off from '@assets/detail/competition_off.png';
import on from '@assets/detail/competition_on.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';

import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { useDraft, type Writable } from '@/components/writing/drafts';
import { colors } from '@/lib/colors';
import type { PickedPhoto, YesNoFlag } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { LotteryStore, publish } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { LongField } from '@/ui/forms/LongField';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { encodeColoredContent, plainText } from './coloredText';
import { storedPictures } from './storedPictures';
import { usePublish } from './usePublish';
import { WritingPage } from './WritingPage';

type Article = { title: string; content: string; photos: PickedPhoto[]; predictFlag: YesNoFlag };

/**
 * What an untouched draft looks like, and how to tell that one holds nothing worth keeping.
 */
const ARTICLE: Writable<Article> = {
  empty: { title: '', content: '', photos: [], predictFlag: 'n' },
  // The contest flag is not counted: a draft in which only the switch was changed is still blank.
  isBlank: ({ title, content, photos }) => !title && !content && !photos.length,
};

/** Writes a post for Discover: pictures with a title and, if wanted, a few words. */
export default observer(function CreateArticleViewController() {
  const { forumId = '', articleType, imgPath, title = '', content = '' } = useParams<'CreateArticleViewController'>();
  // The key is a JSON array, so neighbouring values cannot run together: 'ab' with 'c' differs
  // from 'a' with 'bc'. Opening the screen with another picture, title or text therefore uses
  // another draft.
  const draft = useDraft(JSON.stringify(['article', imgPath, title, content]), ARTICLE, {
    photos: storedPictures([imgPath]),
    title,
    content,
  });
  const { content: post, edit } = draft;
  const isForContest = post.predictFlag === 'y';

  // The three functions are made again on every render and close over the current post, so the
  // check, the request and the forgetting speak of the same content.
  const publishing = usePublish({
    post,
    // Returns the message for the first thing that is missing, title before picture, or undefined
    // when the post may be sent. The text is not required.
    missing: () => {
      if (isEmptyStr(post.title)) return '标题为必须项目！';
      return post.photos.length ? undefined : '图片为必须项目！';
    },
    // hasAttachment can be a fixed 'y' because missing demands at least one photo. The text has no
    // colours here, so plainText first brings it into the form that encodeColoredContent takes.
    // Without a chosen lottery, postGametypeRef is undefined.
    create: attachments =>
      publish('createPostRequest', {
        forumId,
        hasAttachment: 'y',
        postGametypeRef: LotteryStore.choseGameType?.gameTypeCode,
        title: post.title,
        postContent: encodeColoredContent(plainText(post.content)),
        attachments,
        predictFlag: post.predictFlag,
      }),
    // Passes the post that was sent, so the draft is told which content is done with.
    done: () => draft.forget(post),
    closeAfter: 50,
  });

  // The contest switch appears only if the route names an articleType; otherwise predictFlag keeps
  // the value in the draft, which is 'n' for a new one. Each edit hands over just the field that
  // changes.
  return (
    <WritingPage
      heading="发布（发现贴）"
      lotteries={<GameTypeBar tabItemBackgroundColor={colors.white} tabTextColor={colors.textSoft} />}
      post={post}
      onChange={edit}
      titlePlaceholder="请输入发布的标题"
      end={
        !!articleType && (
          <Touchable
            style={styles.contest}
            role="switch"
            aria-label="参赛"
            aria-checked={isForContest}
            onPress={() => edit({ predictFlag: isForContest ? 'n' : 'y' })}
          >
            <Image source={isForContest ? off : on} style={styles.picture} contentFit="contain" />
          </Touchable>
        )
      }
      onReset={draft.reset}
      publishing={publishing}
    >
      <LongField
        label="内容:"
        value={post.content}
        onChangeText={words => edit({ content: words })}
        placeholder="请输入要写的内容"
        maxLength={10_000}
        style={styles.content}
      />
    </WritingPage>
  );
});

const styles = scaled({
  content: { height: 520 },
  contest: { alignSelf: 'center', width: 430, height: 80 },
  picture: { width: '100%', height: '100%' },
});
