/*
 * Draws one row of the streak board in three columns: the expert, the words with the button, and
 * the play type. The whole card is touchable and the button lies inside it, so the two presses
 * have separate callbacks. The cell keeps no state and decides nothing about payment; it hands the
 * item back and leaves the rest to the board.
 */
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { ViewCount } from '@/components/predictions/ViewCount';
import { colors } from '@/lib/colors';
import type { PredictionRecord } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { SideTag } from './SideTag';

type Props = {
  /**
   * Its texts are drawn as they come. A missing `playTypeName` makes `SideTag` fall back on its
   * empty default.
   */
  item: PredictionRecord;
  /**
   * For a tap on the card outside the button. The board passes a function that reads just `userId`
   * and does nothing if that is blank.
   */
  onContentPress: (item: PredictionRecord) => void;
  /** For the button that opens the prediction. */
  onPress: (item: PredictionRecord) => void;
};

/** A prediction on sale, with the streak of the expert who made it. */
export const WinningStreakCell = ({ item, onContentPress, onPress }: Props) => (
  <Touchable style={styles.card} exact onPress={() => onContentPress(item)}>
    <View style={styles.expert}>
      <Avatar path={item.avatar} size={100} />
      <Text style={styles.name} numberOfLines={1}>
        {item.nickname}
      </Text>
    </View>
    <View style={styles.words}>
      <Text style={styles.title} numberOfLines={1}>
        {item.predictTitle}
      </Text>
      <View style={styles.figures}>
        <Text style={styles.figure}>
          已连胜:<Text style={styles.streak}>{item.recentContinueWinCount}</Text>
        </Text>
        <ViewCount count={item.saleCount} />
      </View>
      <Button title="查看" style={styles.button} titleStyle={styles.buttonTitle} onPress={() => onPress(item)} />
    </View>
    <View>
      <SideTag text={item.playTypeName} />
    </View>
  </Touchable>
);

/**
 * The words take the width that the other two columns leave, so a long title is cut to one line
 * rather than pushing the tag out. In the expert column, 160 less 24 of padding leaves about 136
 * for picture and name.
 */
const styles = scaled({
  card: {
    flexDirection: 'row',
    gap: 24,
    padding: 24,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  expert: {
    width: 160,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingRight: 24,
    borderRightWidth: pt(1),
    borderRightColor: colors.line,
  },
  name: { fontSize: 24, lineHeight: 34, color: colors.text },
  words: { flex: 1, gap: 12 },
  title: { fontSize: 30, lineHeight: 42, fontWeight: '700', color: colors.primary },
  figures: { flexDirection: 'row', gap: 32 },
  figure: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  streak: { color: colors.danger },
  button: { height: 64, borderRadius: 12 },
  buttonTitle: { fontSize: 28, lineHeight: 38 },
});
