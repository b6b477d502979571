/*
 * Draws a liked or read newspaper or post in two lines: a picture with title and time, then the
 * title again with the lottery. The rows come ready made, with their own press handler, and only
 * the time still needs turning into text here.
 */
import noPicture from '@assets/ad_image/Default_Bg.png';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import { formatTimestamp } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { LotteryPill } from './LotteryPill';
import type { Marked } from './marked';

/** Something that the user likes, or a guest has read. */
export function MineLikeListItem({ row }: { row: Marked }) {
  const title = row.title || '暫無標題';
  // An empty text drops the line under the name.
  const time = timeText(row.time);
  return (
    <Touchable exact style={styles.row} role="button" onPress={row.open}>
      <View style={styles.line}>
        <Avatar path={row.picture || row.head} defaultImage={noPicture} size={80} />
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={1}>
            {title}
          </Text>
          {!!time && <Text style={styles.time}>{time}</Text>}
        </View>
      </View>
      <View style={styles.line}>
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
        <LotteryPill {...row.lottery} />
      </View>
    </Touchable>
  );
}

/** Dates that come as texts stay as they are. */
function timeText(time?: number | string) {
  // Catches 0 and an empty text as well as a missing time.
  if (!time) return '';
  const text = String(time);
  // A dash is taken as the sign of a finished date. Anything else goes to formatTimestamp, whose
  // first double space is narrowed to one; should that give an empty text, the raw value is shown.
  return text.includes('-') ? text : formatTimestamp(time).replace('  ', ' ') || text;
}

const styles = scaled({
  row: { padding: 24, gap: 16, borderBottomWidth: pt(1), borderBottomColor: colors.page },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  names: { flex: 1 },
  name: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  time: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  title: { flex: 1, fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
