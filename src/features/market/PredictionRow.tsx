/*
 * Lays out one prediction as a row: the result, date, view count and category on top, the title
 * and a button below. Two exported wrappers fill the same row from different fields of the record.
 * Presses hand the whole record back to the owner, which decides what opens.
 */
import { View } from 'react-native';

import { ViewCount } from '@/components/predictions/ViewCount';
import { colors } from '@/lib/colors';
import type { PredictionRecord } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { HitMark } from './HitMark';

type RowProps = {
  item: PredictionRecord;
  onPurchasePress: (item: PredictionRecord) => void;
  /**
   * Taken up for the user's own sales only; the cell on the expert's page drops it. Without it,
   * `ViewCount` gets no press handler at all.
   */
  onViewCountPress?: (item: PredictionRecord) => void;
};

/** One of the user's own sales. */
export const SalesListItem = (props: RowProps) => (
  <PredictionRow {...props} category={props.item.playTypeSubName} title={props.item.predictTitle} />
);

/** A past prediction on its expert's page. */
export const ExpertOpenedPageCell = ({ item, onPurchasePress }: RowProps) => (
  <PredictionRow item={item} onPurchasePress={onPurchasePress} category={item.gameName} title={item.title} />
);

/**
 * Category and title come in apart from the item, because a sale has them in `playTypeSubName` and
 * `predictTitle`, a past prediction in `gameName` and `title`.
 */
function PredictionRow({
  item,
  category,
  title,
  onPurchasePress,
  onViewCountPress,
}: RowProps & { category?: string; title?: string }) {
  return (
    <View style={styles.row} testID="prediction">
      <View style={styles.head}>
        <HitMark isHit={item.isHit} />
        <Text style={styles.date} numberOfLines={1}>
          {item.openDate}
        </Text>
        <ViewCount count={item.saleCount} onPress={onViewCountPress && (() => onViewCountPress(item))} />
        <Text style={styles.category} numberOfLines={1}>
          {category}
        </Text>
      </View>
      <View style={styles.content}>
        <Text style={styles.title} numberOfLines={1}>
          {title}
        </Text>
        <OpenButton onPress={() => onPurchasePress(item)} />
      </View>
    </View>
  );
}

/**
 * Knows nothing of the record, so the caller has to bind it into `onPress`.
 */
export const OpenButton = ({ onPress }: { onPress: () => void }) => (
  <Button title="查看" style={styles.button} titleStyle={styles.buttonTitle} onPress={onPress} />
);

/**
 * The date takes the spare width and so pushes the count and category to the right. Heights of 72
 * and 104 make a row 176 high, plus a margin of 16, before scaling.
 */
const styles = scaled({
  row: { marginBottom: 16, paddingHorizontal: 24, backgroundColor: colors.white },
  head: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  date: { flex: 1, fontSize: 26, lineHeight: 36, color: colors.textSoft },
  category: { flexShrink: 1, fontSize: 26, lineHeight: 36, color: colors.text },
  content: { height: 104, flexDirection: 'row', alignItems: 'center', gap: 20 },
  title: { flex: 1, fontSize: 30, lineHeight: 42, fontWeight: 'bold', color: colors.primary },
  button: { height: 60, paddingHorizontal: 36, borderRadius: 12 },
  buttonTitle: { fontSize: 28, lineHeight: 38 },
});
