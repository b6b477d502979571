/*
 * Shows one prediction as a pressable card: a tag beside the title, the picks as a line of text,
 * the author's row, and a stamp for the result. The isHit field decides both whether the stamp is
 * drawn and how it looks. A press hands the whole record to the list around the card, which does
 * the navigating.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { PredictionRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { AuthorLine } from './AuthorLine';
import { groupStyles } from './groupStyles';

type Props = { cellModel: PredictionRecord; focusClick: (prediction: PredictionRecord) => void };

/** A long row of picks goes on in the next line after one of these, not inside a number. */
const BREAKABLE_COMMA = ',\u200B';

/** What somebody predicts for a newspaper issue, and after the draw whether it was right. */
export const GuessGroupCell = ({ cellModel, focusClick }: Props) => {
  // The defaults keep the word "undefined" out of the picks line and let join run when there are
  // no picks. Picks 鼠 and 牛 of the type 生肖 read "生肖-…: 鼠,牛", with an invisible break point after
  // the comma.
  const { predictTitle, predictionTypeName = '', playTypeSubName = '', predict = [], isHit } = cellModel;
  const { avatar, nickname, createTime } = cellModel;
  return (
    <Touchable exact style={groupStyles.card} role="link" testID="prediction" onPress={() => focusClick(cellModel)}>
      <View style={styles.head}>
        <View style={styles.tag}>
          <Text style={styles.tagText}>竞猜</Text>
        </View>
        <Text style={[groupStyles.title, styles.title]}>{predictTitle}</Text>
      </View>
      <Text style={styles.picks}>{`${predictionTypeName}-${playTypeSubName}: ${predict.join(BREAKABLE_COMMA)}`}</Text>
      <AuthorLine avatar={avatar} nickname={nickname} time={createTime} />
      {isHit !== 'i' && <HitStamp isHit={isHit === 'y'} />}
    </Touchable>
  );
};

/** Printed over the card like a stamp. */
const HitStamp = ({ isHit }: { isHit: boolean }) => {
  const color = isHit ? '#F0643C' : colors.textFaint;
  return (
    <View style={[styles.stamp, { borderColor: color }]}>
      <Text style={[styles.stampText, { color }]}>{isHit ? '中' : '未中'}</Text>
    </View>
  );
};

/**
 * The stamp is positioned absolutely, so the picks must leave room for it themselves. It covers 24
 * to 112 units from the card's right edge (24 + 88), and the picks end at 124 (the card's padding
 * of 24 + 100). Change these numbers together.
 */
const styles = scaled({
  head: { flexDirection: 'row', gap: 12 },
  tag: {
    height: 36,
    marginTop: 4,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.primary,
  },
  tagText: { fontSize: 22, lineHeight: 30, color: colors.white },
  title: { flex: 1 },
  picks: { paddingRight: 100, fontSize: 28, lineHeight: 40, color: colors.textSoft },
  stamp: {
    position: 'absolute',
    right: 24,
    bottom: 24,
    width: 88,
    height: 77,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 40,
    transform: [{ rotate: '-14deg' }],
  },
  stampText: { fontSize: 28, lineHeight: 38, fontWeight: '700' },
});
