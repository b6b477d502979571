/*
 * Draws a shared post as a card: a picture on top if there is one, then the words, then the author
 * with the likes. A press on the likes and one on the rest of the card go to different callbacks,
 * and neither is handled here. `Words` gets the same data and decides on its own whether the text
 * is shown.
 */
import defaultPicture from '@assets/common/Default_Bg.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { ChatCreationMsg } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { HtmlText } from '@/ui/html/HtmlText';
import { ThumbIcon } from '@/ui/icons/icons';
import { EncipheredImage } from '@/ui/pictures/EncipheredImage';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  data: ChatCreationMsg;
  /** The like opens the post, where it can be liked. */
  contentClick: () => void;
  onCardPress: () => void;
};

const WIDTH = calculateResponsiveWidth(360);
/**
 * The card is 360 wide with a padding of 20 on either side, which leaves 320 for the text; change
 * these together.
 */
const TEXT_WIDTH = calculateResponsiveWidth(320);
/**
 * This size and the line height go to `HtmlText` as props and not through the style sheet, so they
 * are converted here.
 */
const FONT_SIZE = calculateResponsiveWidth(28);
const LINE = calculateResponsiveWidth(40);

/** A shared post. */
export function ChatRecommendPostCell({ data, contentClick, onCardPress }: Props) {
  const { img, bbsId, title, avatar, nickname, likeCount } = data;
  // Without a picture of its own, only a post with this `bbsId` gets the default one; other cards
  // begin with the words.
  const isOfDiscover = bbsId === 'myForum';
  return (
    <Touchable still exact style={styles.card} role="button" aria-label={title || '创作'} onPress={onCardPress}>
      {img ? (
        <EncipheredImage path={img} width={WIDTH} ownShape contentFit="fill" defaultImage={defaultPicture} />
      ) : (
        isOfDiscover && <Image source={defaultPicture} style={styles.noPicture} />
      )}
      <View style={styles.lower}>
        <Words data={data} />
        <View style={styles.author}>
          <Avatar path={avatar} size={40} />
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
          <Touchable
            style={styles.likes}
            role="button"
            aria-label={`${likeCount ?? 0}个赞`}
            throttle={1000}
            onPress={contentClick}
          >
            <ThumbIcon size={calculateResponsiveWidth(36)} />
            <Text style={styles.count}>{String(likeCount) === '0' ? '赞' : likeCount}</Text>
          </Touchable>
        </View>
      </View>
    </Touchable>
  );
}

/** A post without a picture shows its text as well as its title. */
function Words({ data: { img, title, content, postContent } }: { data: ChatCreationMsg }) {
  // `postContent` steps in when `content` is missing or empty.
  const text = content || postContent;
  // With a picture and a title the text is left out; with a picture alone it takes the place of
  // the title. Without a picture it stands above the title, if there is one.
  const showsText = !!text && (!img || !title);
  return (
    <>
      {showsText && <HtmlText html={text} width={TEXT_WIDTH} fontSize={FONT_SIZE} lineHeight={LINE} />}
      {!!title && (
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
      )}
    </>
  );
}

const styles = scaled({
  card: { width: 360, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.white },
  noPicture: { width: 360, height: 360 },
  lower: { padding: 20, gap: 12 },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '700', color: colors.text },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, fontSize: 24, lineHeight: 34, color: colors.textSoft },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { fontSize: 22, lineHeight: 34, color: colors.textFaint },
});
