/*
 * Shows a message as a compact row: icon, title with an unread dot, one line of text and the date.
 * The text loses its tags first, and then each run of white space, line breaks included, becomes
 * one space, so that the single line isn't cut at the first break. A message counts as unread
 * unless isRead is exactly true, so one without the field gets the dot too.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { MessageRecord } from '@/lib/records';
import { stripTags } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { MessageIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { formateDate } from './formateDate';
import { UnreadDot } from './UnreadDot';

/**
 * The whole message is handed back on a tap, and the caller picks what it needs; SocialMessageView
 * takes only the type.
 */
type Props = { data: MessageRecord; onGalleryClick: (message: MessageRecord) => void };

/** A message in two lines, which leads to all of its kind. */
export const MessageItemCell = ({ data, onGalleryClick }: Props) => (
  <Touchable exact throttle={1000} style={styles.card} role="button" onPress={() => onGalleryClick(data)}>
    <View style={styles.icon}>
      <MessageIcon size={calculateResponsiveWidth(56)} />
    </View>
    <View style={styles.lines}>
      <View style={styles.head}>
        <Text style={styles.title} numberOfLines={1}>
          {data.title}
        </Text>
        {data.isRead !== true && <UnreadDot />}
      </View>
      <Text style={styles.content} numberOfLines={1}>
        {stripTags(data.content).replace(/\s+/g, ' ')}
      </Text>
    </View>
    <View style={styles.end}>
      <Text style={styles.date}>{formateDate(data.msgTime)}</Text>
      <Text style={styles.tag}>消息</Text>
    </View>
  </Touchable>
);

/**
 * The title may shrink, so a long one is cut short and the unread dot beside it keeps its place.
 */
const styles = scaled({
  card: {
    minHeight: 140,
    padding: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  icon: {
    width: 100,
    height: 100,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E8F8EC',
  },
  lines: { flex: 1, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
  content: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  end: { alignItems: 'flex-end', gap: 8 },
  date: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  tag: {
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: 20,
    lineHeight: 32,
    color: colors.textFaint,
    backgroundColor: colors.field,
  },
});
