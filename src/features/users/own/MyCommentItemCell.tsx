/*
 * Draws one comment as a card in three parts: the person answered, the text answered with its
 * lottery, and the user's own words with perhaps a picture. Touchables are nested, so a press on
 * the author or the picture is handled by that part and not by the card. The content comes from
 * the item, except the user's own avatar, which is read from UserStore inside observer.
 */
import noPicture from '@assets/ad_image/Live_lottery_initial_screen.png';
import site from '@assets/icon/avatar_88.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { openPerson } from '@/components/people/openPerson';
import { colors } from '@/lib/colors';
import { UserStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Excerpt } from '@/ui/html/Excerpt';
import { VelAsyncImage } from '@/ui/pictures/VelAsyncImage';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { MyCommentItem } from './formatData';
import { LotteryPill } from './LotteryPill';

/**
 * The list decides what a press on the card or the picture does, as it owns the navigation and the
 * viewer. The author is opened from here.
 */
type Props = { item: MyCommentItem; onPress: () => void; onPicturePress: () => void };

/** A comment of the user's own under what it answers. */
export const MyCommentItemCell = observer(function MyCommentItemCell({ item, onPress, onPicturePress }: Props) {
  // Names with main belong to what is answered; commentContent and me belong to the user.
  const { mainAuthor, mainCreateTime, mainTitle, commentContent, isMain, me } = item;
  // The author can be pressed only with a userId, which a comment on a newspaper itself lacks. An
  // answer to another comment is set in by 80, while one on the newspaper or post itself keeps the
  // full width.
  return (
    <Touchable exact style={styles.card} onPress={onPress} testID="own-comment">
      <Touchable
        style={styles.author}
        disabled={!mainAuthor.userId}
        role="button"
        onPress={() => openPerson(mainAuthor.userId, { nickname: mainAuthor.name, avatar: mainAuthor.avatar })}
      >
        <Avatar path={mainAuthor.avatar} defaultImage={site} size={80} />
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={1}>
            {mainAuthor.name}
          </Text>
          {!!mainCreateTime && <Text style={styles.time}>{mainCreateTime}</Text>}
        </View>
      </Touchable>

      <View style={styles.titleRow}>
        <View style={styles.titleRoom}>
          {/* For a post this is its text, which may be HTML. */}
          <Excerpt html={mainTitle} fontSize={FONT_SIZE} lineHeight={LINE} lines={1} />
        </View>
        <LotteryPill {...item.lottery} />
      </View>

      <View style={[styles.own, !isMain && styles.answer]}>
        <Avatar path={UserStore.userInfo.avatar} size={48} />
        <View style={styles.names}>
          <Text style={styles.time}>我</Text>
          <Text style={styles.comment} numberOfLines={3}>
            {commentContent}
          </Text>
          {!!me.imgPath && (
            <Touchable
              exact
              style={styles.pictureButton}
              throttle={1000}
              role="button"
              aria-label="查看图片"
              onPress={onPicturePress}
            >
              <VelAsyncImage imagePath={me.imgPath} defaultImage={noPicture} style={styles.picture} />
            </Touchable>
          )}
        </View>
      </View>
    </Touchable>
  );
});

/**
 * Excerpt takes its sizes as props, outside the style sheet, so these two are converted by hand.
 * That happens once, when the module loads.
 */
const FONT_SIZE = calculateResponsiveWidth(30);
const LINE = calculateResponsiveWidth(44);

/**
 * The names and the title's room flex, so a long text is cut at the space left instead of pushing
 * its neighbours out. Without flex-start the picture's button would stretch across the column and
 * catch presses beside the picture.
 */
const styles = scaled({
  card: { gap: 16, marginHorizontal: 20, padding: 24, borderRadius: 16, backgroundColor: colors.white },
  author: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  names: { flex: 1 },
  name: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  titleRoom: { flex: 1 },
  own: { flexDirection: 'row', gap: 16, padding: 20, borderRadius: 12, backgroundColor: colors.page },
  answer: { marginLeft: 80 },
  comment: { fontSize: 28, lineHeight: 40, color: colors.text },
  pictureButton: { alignSelf: 'flex-start', marginTop: 12 },
  picture: { width: 150, height: 150, borderRadius: 12 },
});
