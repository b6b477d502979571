/*
 * Shows a message as a card with a head, an excerpt of its HTML and a bottom row that opens it.
 * The excerpt takes no touches, so the bottom row is the one part that reacts; its label for
 * screen readers includes the title, since the visible text is the same on each card. The dot
 * appears unless isRead is exactly true.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { MessageRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { Excerpt } from '@/ui/html/Excerpt';
import { ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { formateDate } from './formateDate';
import { UnreadDot } from './UnreadDot';

type Props = { data: MessageRecord; onGalleryClick: (message: MessageRecord) => void };

/** A message with the start of its text. Only its last line opens it. */
export const MessageListItemCell = ({ data, onGalleryClick }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.title} numberOfLines={1} role="heading">
        {data.title}
      </Text>
      {data.isRead !== true && <UnreadDot />}
      <Text style={styles.date}>{formateDate(data.msgTime)}</Text>
    </View>
    <View style={styles.content}>
      <Excerpt
        html={data.content ?? ''}
        fontSize={calculateResponsiveWidth(30)}
        lineHeight={LINE}
        lines={3}
        color={colors.textSoft}
      />
    </View>
    <Touchable
      style={styles.more}
      throttle={1000}
      role="button"
      aria-label={`查看更多：${data.title ?? ''}`}
      onPress={() => onGalleryClick(data)}
    >
      <Text style={styles.moreText}>查看更多</Text>
      <ChevronIcon size={calculateResponsiveWidth(40)} />
    </Touchable>
  </View>
);

/**
 * Excerpt gets its sizes as props and not through the scaled styles, so they are converted by
 * hand. Three lines of 44 come to 132 before scaling.
 */
const LINE = calculateResponsiveWidth(44);

/**
 * The automatic left margin pushes the date to the right edge, with or without a dot. The card has
 * no bottom padding because the row of 80 that opens the message closes it off.
 */
const styles = scaled({
  card: { paddingTop: 24, paddingHorizontal: 30, borderRadius: 20, backgroundColor: colors.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1, fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
  date: { marginLeft: 'auto', paddingLeft: 12, fontSize: 24, lineHeight: 34, color: colors.textFaint },
  // Otherwise a tap could open a link in place of the message.
  content: { marginTop: 12, marginBottom: 20, pointerEvents: 'none' },
  more: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  moreText: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
});
