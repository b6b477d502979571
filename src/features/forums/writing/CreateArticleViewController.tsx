import off from '@assets/detail/competition_off.png';
import on from '@assets/detail/competition_on.png';
import { Image } from 'expo-image';

import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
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
import { useDraft } from '@/components/writing/useDraft';
import { usePublish } from './usePublish';
import { WritingPage } from './WritingPage';

type Article = { title: string; content: string; photos: PickedPhoto[]; predictFlag: YesNoFlag };

const NOTHING: Article = { title: '', content: '', photos: [], predictFlag: 'n' };

/** Writes a post for Discover: pictures with a title and, if wanted, a few words. */
export default function CreateArticleViewController() {
  const { forumId = '', articleType, imgPath, title = '', content = '' } = useParams<'CreateArticleViewController'>();
  const { draft, edit, ...written } = useDraft({
    form: JSON.stringify(['article', imgPath, title, content]),
    empty: NOTHING,
    given: { photos: storedPictures([imgPath]), title, content },
    isBlank: post => !post.title && !post.content && !post.photos.length,
  });
  const isForContest = draft.predictFlag === 'y';

  const publishing = usePublish({
    post: draft,
    missing: () => {
      if (isEmptyStr(draft.title)) return '标题为必须项目！';
      return draft.photos.length ? undefined : '图片为必须项目！';
    },
    create: attachments =>
      publish('createPostRequest', {
        forumId,
        hasAttachment: 'y',
        postGametypeRef: LotteryStore.choseGameType?.gameTypeCode,
        title: draft.title,
        postContent: encodeColoredContent(plainText(draft.content)),
        attachments,
        predictFlag: draft.predictFlag,
      }),
    done: written.forget,
    closeAfter: 50,
  });

  return (
    <WritingPage
      heading="发布（发现贴）"
      lotteries={<GameTypeBar tabItemBackgroundColor={colors.white} tabTextColor={colors.textSoft} />}
      post={draft}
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
      onReset={written.reset}
      publishing={publishing}
    >
      <LongField
        label="内容:"
        value={draft.content}
        onChangeText={words => edit({ content: words })}
        placeholder="请输入要写的内容"
        maxLength={10_000}
        style={styles.content}
      />
    </WritingPage>
  );
}

const styles = scaled({
  content: { height: 520 },
  contest: { alignSelf: 'center', width: 430, height: 80 },
  picture: { width: '100%', height: '100%' },
});
