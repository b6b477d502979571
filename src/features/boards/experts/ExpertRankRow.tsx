/*
 * Lays out one expert as a row: whatever the caller passes as `start`, then the avatar, the name
 * over the figures, and the win rate at the end. The champion cell and the king cell both render
 * through it and differ only in `start`, so a change of layout here shows on both boards. The
 * figures are printed as they come in the item; nothing is worked out here.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import type { ExpertRankEntry } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

export type RankProps = {
  item: ExpertRankEntry;
  /**
   * Counts from 0 and decides the shading only; a place on the board comes from the item.
   */
  index?: number;
  onContentPress: (item: ExpertRankEntry) => void;
};

/** How often an expert was right. What the expert is listed for stands at the start. */
export function ExpertRankRow({ item, index = 0, onContentPress, start }: RankProps & { start: ReactNode }) {
  const { avatar, nickname, total, winTotal, failTotal, longestWinStreak, winRate } = item;
  // Rows 0, 2 and 4 are shaded, 1 and 3 stay white. A caller that leaves out `index` gets 0, so
  // its rows would all be shaded.
  return (
    <View style={[styles.row, index % 2 === 0 && styles.shaded]} testID="expert">
      {start}
      <Avatar path={avatar} size={84} />
      <Touchable style={styles.content} role="button" exact throttle={1000} onPress={() => onContentPress(item)}>
        <View style={styles.words}>
          <Text style={styles.name} numberOfLines={1}>
            {nickname}
          </Text>
          <View style={styles.figures}>
            <Text style={styles.figure}>总:{total}</Text>
            <Text style={styles.figure}>
              胜负:<Text style={styles.red}>{winTotal}</Text>/{failTotal}
            </Text>
            <Text style={styles.figure}>
              最大连胜:<Text style={styles.red}>{longestWinStreak}</Text>
            </Text>
          </View>
        </View>
        <Text style={styles.rate}>{winRate}</Text>
      </Touchable>
    </View>
  );
}

const styles = scaled({
  row: {
    minHeight: 140,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: 20,
    paddingVertical: 6,
    backgroundColor: colors.white,
  },
  shaded: { backgroundColor: '#F7F7F8' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 18 },
  words: { flex: 1, gap: 8 },
  name: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  figure: { fontSize: 24, lineHeight: 34, color: colors.textSoft },
  red: { color: colors.danger },
  rate: { fontSize: 40, lineHeight: 54, fontWeight: '700', color: '#C62828' },
});
