/*
 * Draws one search result as a card, choosing the layout by the row's type. Newspapers are
 * reshaped for the shared gallery card, and everything else gets a card built here from whichever
 * of picture, text and heading the row has. Either way a press passes on the original row, so the
 * caller can decide by its type what to open.
 */
import noPicture from '@assets/ad_image/Default_Bg.png';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { ComponentGalleryCard } from '@/components/newspapers/ComponentGalleryCard';
import { likeText } from '@/components/newspapers/galleryFields';
import { TagIcon } from '@/components/newspapers/tagIcons';
import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import { isEmptyStr, stripTags } from '@/lib/texts';
import { MarkStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ShapedImage } from '@/ui/pictures/ShapedImage';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { SearchResultRow } from './rows';

type Props = { row: SearchResultRow; onPress: (row: SearchResultRow) => void };

/** A newspaper or a post that a search has found. */
export const SearchGridItem = ({ row, onPress }: Props) =>
  row.type === 'np' ? <NewspaperCard row={row} onPress={onPress} /> : <PostCard row={row} onPress={onPress} />;

/**
 * The gallery card expects the picture as imgPath, so the row's img is renamed. Its own click
 * argument is ignored in favour of the full row, whose type the caller needs.
 */
const NewspaperCard = ({ row, onPress }: Props) => {
  const { issueId, title, img, seriesName, likeCount } = row;
  // An empty series name is replaced as well as a missing one, hence || and not ??.
  const paper = { issueId, title, imgPath: img, seriesName: seriesName || '图纸', likeCount };
  return <ComponentGalleryCard data={paper} isRecommendTab onGalleryClick={() => onPress(row)} />;
};

/**
 * Being an observer, the card can redraw by itself when observable marks read during its render
 * change, without a new row from the list.
 */
const PostCard = observer(function PostCard({ row, onPress }: Props) {
  const { id, type, img, title, name, postContent, avatar, nickname, seriesName } = row;
  const heading = title || name;
  // Only a row of type "post" shows its content. Once the tags are gone, each run of white space
  // becomes one space, so "a \n  b" reads "a b" and line breaks don't use up the two lines.
  const body = type === 'post' ? stripTags(postContent).replace(/\s+/g, ' ') : '';
  // The row holds the count as the search delivered it; the store gets the id and that count and
  // returns the one to show.
  const { likeCount } = MarkStore.applyTo({ id, likeCount: row.likeCount });

  // The double negations matter: a bare empty string before && would be rendered as text outside a
  // Text, which React Native doesn't allow. The heading gets one line in a post and two in other
  // kinds.
  return (
    <Touchable
      exact
      style={styles.card}
      throttle={1000}
      role="button"
      aria-label={heading || body}
      onPress={() => onPress(row)}
    >
      {!!img && <ShapedImage path={img} defaultImage={noPicture} />}
      <View style={styles.texts}>
        {!!body && (
          <Text style={styles.body} numberOfLines={2}>
            {body}
          </Text>
        )}
        {!isEmptyStr(heading) && (
          <Text style={styles.title} numberOfLines={type === 'post' ? 1 : 2}>
            {heading}
          </Text>
        )}
        <View style={styles.foot}>
          <Avatar path={avatar} size={40} />
          <Text style={styles.name} numberOfLines={1}>
            {seriesName || nickname}
          </Text>
          <TagIcon name="heart" size={30} />
          <Text style={styles.likes}>{likeText(likeCount)}</Text>
        </View>
      </View>
    </Touchable>
  );
});

const styles = scaled({
  // As the newspapers beside it.
  card: {
    margin: 7,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#DDDDDD',
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  texts: { padding: 20, gap: 12 },
  body: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
  title: { fontSize: 32, lineHeight: 44, fontWeight: 'bold', color: colors.text },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 26, lineHeight: 36, color: colors.textFaint },
  likes: { fontSize: 28, lineHeight: 38, color: colors.textSoft },
});
