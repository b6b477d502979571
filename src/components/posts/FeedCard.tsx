import type { ReactNode } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { Count, DiscoverFeedItem } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { likeText } from '../newspapers/galleryFields';
import { TagIcon } from '../newspapers/tagIcons';

export type FeedCellProps = { data: DiscoverFeedItem; contentClick: (item: DiscoverFeedItem) => void };

type Props = FeedCellProps & {
  media?: ReactNode;
  /** What stands above the last line; the title, unless a card says more. */
  children?: ReactNode;
  /** The start of the last line; the likes stand at its end. */
  foot: ReactNode;
  likeCount?: Count;
};

/** The frame of the feed's cards. A tap anywhere opens the card's page, also on the heart. */
export const FeedCard = ({ data, contentClick, media, children, foot, likeCount }: Props) => (
  <Touchable
    exact
    throttle={1000}
    style={styles.card}
    role="button"
    aria-label={data.title || data.nickname}
    onPress={() => contentClick(data)}
  >
    {media}
    <View style={styles.texts}>
      {children}
      <View style={styles.foot}>
        {foot}
        <TagIcon name="heart" size={30} />
        <Text style={styles.likes}>{likeText(likeCount)}</Text>
      </View>
    </View>
  </Touchable>
);

export const FeedTitle = ({ title }: { title: string }) => (
  <Text style={styles.title} numberOfLines={2}>
    {title}
  </Text>
);

const styles = scaled({
  card: { margin: 7, overflow: 'hidden', borderRadius: pt(8), backgroundColor: colors.white },
  texts: { padding: 20, gap: 16 },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  foot: { height: 44, flexDirection: 'row', alignItems: 'center' },
  likes: { marginLeft: 8, fontSize: 28, lineHeight: 40, color: colors.textSoft },
});
