/*
 * Fills the feed's card frame for one post: media on top, then text, then the author, with the
 * likes at the end. Whether the post has an img decides both what stands on top and how much text
 * follows. The frame handles the tap, so nothing in here reacts by itself.
 */
import noPicture from '@assets/common/Default_Bg.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { containsHtml, isEmptyStr } from '@/lib/texts';
import { MarkStore } from '@/stores';
import { Excerpt } from '@/ui/html/Excerpt';
import { PlayIcon } from '@/ui/icons/icons';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { Avatar } from '../people/Avatar';
import { FeedCard, type FeedCellProps, FeedTitle } from './FeedCard';
import { getFileType } from './getFileType';

/** A post in the recommendation feed: its picture or video with its title, or else its text. */
export const DiscoverRecommendPostCell = observer(function DiscoverRecommendPostCell({
  data,
  contentClick,
}: FeedCellProps) {
  const { id, img, title, content, avatar, nickname, likeCount } = data;
  // With media and a title, the body is left out. With media but no title, two lines of the body
  // stand in for it. Without media, the body shows, and the title below it if there is one.
  const hasMedia = !isEmptyStr(img);
  return (
    <FeedCard
      data={data}
      contentClick={contentClick}
      media={hasMedia && <Media path={img!} />}
      foot={
        <>
          <Avatar path={avatar} size={40} />
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
        </>
      }
      likeCount={MarkStore.applyTo({ id, likeCount }).likeCount}
    >
      {!!content && (!hasMedia || !title) && <Body content={content} isShort={hasMedia} />}
      {!!title && <FeedTitle title={title} />}
    </FeedCard>
  );
});

/**
 * Only images are loaded. A video shows as a black box with a play icon, and an unknown type draws
 * nothing.
 */
function Media({ path }: { path: string }) {
  const type = getFileType(path);
  if (type === 'image') return <ShapedImage path={path} defaultImage={noPicture} />;
  if (type === 'unknown') return null;
  return (
    <View style={styles.video}>
      <PlayIcon size={calculateResponsiveWidth(60)} />
    </View>
  );
}

/** A plain text without a picture or video shows whole; all others show two lines. */
const Body = ({ content, isShort }: { content: string; isShort: boolean }) => (
  <Excerpt
    html={content}
    fontSize={calculateResponsiveWidth(28)}
    lineHeight={LINE}
    lines={isShort || containsHtml(content) ? 2 : undefined}
    color={colors.textSoft}
  />
);

/**
 * Scaled by hand, since it is passed as a prop and doesn't go through scaled() as the styles do.
 */
const LINE = calculateResponsiveWidth(40);

/**
 * The name takes all the free width, which pushes the heart and the likes to the end of the line.
 */
const styles = scaled({
  video: { height: 235, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
  name: { flex: 1, marginHorizontal: 8, fontSize: 28, lineHeight: 40, color: colors.textSoft },
});
