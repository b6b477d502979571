/*
 * Draws a row of round buttons from the table ENTRIES, each leading to its own screen and carrying
 * a badge with a count. The counts come from messageStore.unread and are read while MessageEntries
 * renders, so this observer redraws when they are replaced. The store keeps them by reference
 * (deep: false), so a new object must be assigned; changing a field in place would not show.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { messageStore, type UnreadCounts } from './MessageStore';

type Entry = {
  title: string;
  /**
   * Limited to these screens because the tap navigates with the name alone, without parameters.
   */
  route: 'FavoritesAndLikes' | 'FollowedList' | 'CommentList' | 'Activity';
  /**
   * Names the count instead of holding it, so the number is looked up anew at each render.
   */
  unread: keyof UnreadCounts;
  colour: string;
  /** In a box of 24. */
  path: string;
};

/**
 * The order here is the order on the screen. The route is also the React key, so it must not occur
 * twice. The paths are filled by the even-odd rule, which turns shapes inside a shape into holes,
 * such as the two lines of text in the speech bubble.
 */
const ENTRIES: Entry[] = [
  {
    title: '喜欢和收藏',
    route: 'FavoritesAndLikes',
    unread: 'unreadFavorate',
    colour: '#FF6B81',
    path: 'M12 20.2 4.6 12.9a4.7 4.7 0 0 1 6.7-6.7l.7.7.7-.7a4.7 4.7 0 0 1 6.7 6.7Z',
  },
  {
    title: '已关注',
    route: 'FollowedList',
    unread: 'newFollow',
    colour: '#4C9BF5',
    path: 'M10 12a4 4 0 1 0 0-8 4 4 0 0 0 0 8Zm-7.2 8c.3-4 3.3-6.4 7.2-6.4s6.9 2.4 7.2 6.4ZM18 5v3h3v2h-3v3h-2v-3h-3V8h3V5Z',
  },
  {
    title: '评论和@',
    route: 'CommentList',
    unread: 'comment',
    colour: colors.primary,
    path: 'M5.5 4h13A2.5 2.5 0 0 1 21 6.5v8a2.5 2.5 0 0 1-2.5 2.5H12l-5 4v-4H5.5A2.5 2.5 0 0 1 3 14.5v-8A2.5 2.5 0 0 1 5.5 4ZM7 8v1.8h10V8Zm0 3.7v1.8h6.5v-1.8Z',
  },
  {
    title: '活动',
    route: 'Activity',
    unread: 'comment',
    colour: '#FFA53D',
    path: 'M3.5 8h17v4h-17Zm1.2 5.5h6.5V21H4.7Zm8.1 0h6.5V21h-6.5ZM11 7C7 7 6 5.7 6 4.5 6 3.2 7 2.5 8.2 2.5 10 2.5 11.4 4 12 5.5c.6-1.5 2-3 3.8-3 1.2 0 2.2.7 2.2 2C18 5.7 17 7 13 7Z',
  },
];

/** The lists of what others have done, with what is new in them. */
export const MessageEntries = observer(function MessageEntries() {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      {ENTRIES.map(({ title, route, unread, colour, path }) => (
        <Touchable key={route} style={styles.entry} role="button" onPress={() => navigation.navigate(route)}>
          <View style={[styles.icon, { backgroundColor: colour }]}>
            <Svg width={GLYPH} height={GLYPH} viewBox="0 0 24 24">
              <Path d={path} fill={colors.white} fillRule="evenodd" />
            </Svg>
            <UnRead count={messageStore.unread[unread]} />
          </View>
          <Text style={styles.title} numberOfLines={1}>
            {title}
          </Text>
        </Touchable>
      ))}
    </View>
  );
});

/**
 * Draws nothing for 0 or a missing count. 99 is shown as it is, 100 becomes 99+. It is no observer
 * itself, so its parent has to read the count.
 */
const UnRead = ({ count }: { count?: number }) =>
  count ? <Text style={styles.unread}>{count > 99 ? '99+' : count}</Text> : null;

const GLYPH = calculateResponsiveWidth(52);

/**
 * The badge is pinned at 66 in an icon 100 wide. With its least width of 36 it ends at 102, just
 * past the edge, and wider counts grow to the right. A radius of 18 at a line height of 36 makes
 * the shortest badge a circle.
 */
const styles = scaled({
  row: { paddingVertical: 24, flexDirection: 'row', borderRadius: 20, backgroundColor: colors.white },
  entry: { flex: 1, alignItems: 'center', gap: 12 },
  icon: { width: 100, height: 100, borderRadius: 50, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 26, lineHeight: 36, color: colors.text },
  unread: {
    position: 'absolute',
    top: -6,
    left: 66,
    minWidth: 36,
    paddingHorizontal: 8,
    borderRadius: 18,
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: 22,
    lineHeight: 36,
    color: colors.white,
    backgroundColor: colors.danger,
  },
});
