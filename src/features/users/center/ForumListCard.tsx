/*
 * Draws a forum post as a small card: picture, up to two lines of text, then the author and the
 * number of likes. The post comes in as `data`, but its likes are read through `MarkStore`, so the
 * observer can follow a change made elsewhere. A tap on the picture hands the whole post to
 * `contentClick`, and the parent decides where it leads.
 */
import noPicture from '@assets/ad_image/Default_Bg.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { TagIcon } from '@/components/newspapers/tagIcons';
import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { isEmptyStr, stripTags } from '@/lib/texts';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { data: ForumPostRecord; contentClick: (post: ForumPostRecord) => void };

/** A forum post as a tile among others in two columns. Only its picture opens it. */
export const ForumListCard = observer(function ForumListCard({ data, contentClick }: Props) {
  const { attachments, title, content, avatar, nickname } = data;
  // Undefined for a post without attachments. The card then shows the default picture, with 1/2
  // instead of 1 as its usual shape.
  const picture = attachments?.[0]?.url;
  // A blank title is replaced by the content without its tags, as '<b>文</b>' gives '文'. If that is
  // empty too, the text is left out and the button gets a general label.
  const text = isEmptyStr(title) ? stripTags(content) : title;
  // Taken from the store's version of the post, not from `data`. The count may be a number or a
  // string, so it is compared as a string below: both 0 and '0' show '赞'.
  const { likeCount } = MarkStore.applyTo(data);

  return (
    <View style={styles.card}>
      <Touchable exact throttle={2000} role="button" aria-label={text || '查看帖子'} onPress={() => contentClick(data)}>
        <ShapedImage path={picture} defaultImage={noPicture} usualShape={picture ? 1 : 1 / 2} />
      </Touchable>
      {!!text && (
        <Text style={styles.text} numberOfLines={2}>
          {text}
        </Text>
      )}
      <View style={styles.foot}>
        {!isEmptyStr(avatar) && <Avatar path={avatar} size={38} />}
        <Text style={styles.name} numberOfLines={1}>
          {nickname}
        </Text>
        <View style={styles.likes}>
          <TagIcon name="heart" size={30} />
          <Text style={styles.small}>{String(likeCount) === '0' ? '赞' : likeCount}</Text>
        </View>
      </View>
    </View>
  );
});

const styles = scaled({
  card: { margin: 7, overflow: 'hidden', borderRadius: pt(8), backgroundColor: colors.white },
  text: { marginTop: 10, marginHorizontal: 10, fontSize: 28, lineHeight: 38, color: colors.text },
  foot: { height: 38, margin: 10, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 24, lineHeight: 34, color: '#AEAEB1' },
  likes: { minWidth: 90, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  small: { fontSize: 24, lineHeight: 34, color: '#AEAEB1' },
});
