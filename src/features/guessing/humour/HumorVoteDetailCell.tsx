/*
 * Draws one guess post: its title and HTML text where they are not empty, then a card with a
 * picture or a film above the row of counts. The post's forumId decides which of the two media is
 * drawn, and the attachment for it is looked up by file type. A picture without a path gives way
 * to the NotFound placeholder, which is exported because the header shows the same one when a draw
 * has no guess.
 */
import notFound from '@assets/mine/starEmpty.png';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';

import { IssueCounts } from '@/components/issues/IssueCounts';
import { LotteryTag } from '@/components/lotteries/LotteryTag';
import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { isEmptyStr } from '@/lib/texts';
import { getFullImageUrl } from '@/services/pictureUrls';
import { HtmlText } from '@/ui/html/HtmlText';
import { Empty } from '@/ui/lists/Empty';
import { EncipheredImage } from '@/ui/pictures/EncipheredImage';
import { type VideoHandle, VideoPlayerView } from '@/ui/pictures/VideoPlayerView';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/** The humour guess itself: a riddle in words, with a picture or a film. */
export function HumorVoteDetailCell({ detail }: { detail: ForumPostRecord }) {
  const { title, postContent = '', forumId, attachments = [] } = detail;
  // Takes the first attachment of the wanted type; without a match, or without a url on it, the
  // result is an empty string. With the single entry { fileType: 'v', url: 'a.mp4' }, pathOf('v')
  // gives 'a.mp4' and pathOf('p') gives ''.
  const pathOf = (wanted: string) => attachments.find(({ fileType }) => fileType === wanted)?.url ?? '';
  return (
    <View style={styles.area}>
      {!isEmptyStr(title) && <Text style={styles.title}>{title}</Text>}
      {!isEmptyStr(postContent) && (
        <HtmlText html={postContent} width={TEXT_WIDTH} fontSize={16} lineHeight={24} tagStyles={PARAGRAPH} />
      )}
      <View style={styles.card}>
        {forumId === 'guessImg' && <Picture path={pathOf('p')} />}
        {forumId === 'guessVideo' && <Film path={pathOf('v')} />}
        <IssueCounts
          counts={{
            like: detail.likeCount,
            comment: detail.threadCount,
            favourite: detail.favoriteCount,
            read: detail.readCount,
          }}
          end={<LotteryTag gameType={detail.postGametypeRef} isHot={detail.isHot} />}
        />
      </View>
    </View>
  );
}

/**
 * Using the path as key mounts a fresh image when the path changes, so nothing of the former
 * picture is carried over.
 */
const Picture = ({ path }: { path: string }) =>
  path ? (
    <EncipheredImage key={path} path={path} width={WIDTH} ownShape contentFit="fill" style={picture} />
  ) : (
    <NotFound />
  );

/** The video stops as soon as another screen covers it. */
function Film({ path }: { path: string }) {
  const player = useRef<VideoHandle>(null);
  // Nothing happens on focus; the inner function is the cleanup, run when the screen loses focus
  // or the film unmounts. The empty dependency list matters: with a new callback at each render,
  // the cleanup would also run on re-renders and stop the film.
  useFocusEffect(useCallback(() => () => player.current?.stopVideo(), []));
  return (
    <View style={styles.film}>
      <VideoPlayerView ref={player} videoUrl={path && getFullImageUrl(path)} volume={1} controls rounded />
    </View>
  );
}

/** Stands where there is no guess. */
export const NotFound = () => (
  <View style={styles.missing}>
    <Empty icon={notFound} tips="暂无数据" />
  </View>
);

/**
 * These constants may stand below the components because they are read only while rendering, after
 * the whole module has been evaluated.
 */
const WIDTH = calculateResponsiveWidth(710);
const picture = { width: WIDTH };
const TEXT_WIDTH = calculateResponsiveWidth(670);
const PARAGRAPH = { p: { margin: 0, padding: 0 } };

const styles = scaled({
  area: { marginHorizontal: 20, gap: 16 },
  title: { textAlign: 'center', fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  card: { borderRadius: 20, overflow: 'hidden', backgroundColor: colors.white },
  film: { height: 420, paddingBottom: 20 },
  missing: { height: 400, paddingBottom: 60 },
});
