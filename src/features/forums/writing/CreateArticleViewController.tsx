import off from '@assets/detail/competition_off.png';
import on from '@assets/detail/competition_on.png';
import { Image } from 'expo-image';
import { useState } from 'react';

import { GameTypeBar } from '@/components/lotteries/GameTypeBar';
import { colors } from '@/lib/colors';
import type { YesNoFlag } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { ask } from '@/services/client';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { LongField } from '@/ui/forms/LongField';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { encodeColoredContent, plainText } from './coloredText';
import { storedPictures } from './storedPictures';
import { usePublish } from './usePublish';
import { WritingPage } from './WritingPage';

/** Writes a post for Discover: pictures with a title and, if wanted, a few words. */
export default function CreateArticleViewController() {
  const { forumId = '', articleType, ...given } = useParams<'CreateArticleViewController'>();
  const [photos, setPhotos] = useState(() => storedPictures([given.imgPath]));
  const [title, setTitle] = useState(given.title ?? '');
  const [content, setContent] = useState(given.content ?? '');
  const [predictFlag, setPredictFlag] = useState<YesNoFlag>('n');

  const reset = () => {
    setPhotos([]);
    setTitle('');
    setContent('');
    setPredictFlag('n');
  };

  const publishing = usePublish({
    photos,
    missing: () => {
      if (isEmptyStr(title)) return '标题为必须项目！';
      return photos.length ? undefined : '图片为必须项目！';
    },
    create: attachments =>
      ask('createPostRequest', {
        forumId,
        hasAttachment: 'y',
        postGametypeRef: LotteryStore.choseGameType?.gameTypeCode,
        title,
        postContent: encodeColoredContent(plainText(content)),
        attachments,
        predictFlag,
      }),
    closeAfter: 50,
  });

  return (
    <WritingPage
      heading="发布（发现贴）"
      lotteries={<GameTypeBar tabItemBackgroundColor={colors.white} tabTextColor={colors.textSoft} />}
      title={title}
      onTitleChange={setTitle}
      titlePlaceholder="请输入发布的标题"
      photos={photos}
      onPhotosChange={setPhotos}
      end={
        !!articleType && (
          <Touchable
            style={styles.contest}
            role="switch"
            aria-label="参赛"
            aria-checked={predictFlag === 'y'}
            onPress={() => setPredictFlag(predictFlag === 'y' ? 'n' : 'y')}
          >
            <Image source={predictFlag === 'y' ? off : on} style={styles.picture} contentFit="contain" />
          </Touchable>
        )
      }
      onReset={reset}
      publishing={publishing}
    >
      <LongField
        label="内容:"
        value={content}
        onChangeText={setContent}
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
