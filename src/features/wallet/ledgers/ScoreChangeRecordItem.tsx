/*
 * Draws one change of a balance as a row: description and amount above, time and the balance
 * afterwards below.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { ScoreChangeRecord } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { formatDateTime } from '@/lib/times';
import { Text } from '@/ui/Text';

import { recordStyles as styles } from '../recordStyles';

type Props = {
  item: ScoreChangeRecord;
  /** 0 for what was gained, 1 for what was spent; without it the amount tells. */
  tabIndex?: number;
};

/** A change of the user's points or stars. */
export function ScoreChangeRecordItem({ item, tabIndex }: Props) {
  // Points come first, then stars. Since ?? skips only null and undefined, a changeScore of 0
  // stays 0 and doesn't fall through to changeStar.
  const change = item.changeScore ?? item.changeStar ?? 0;
  // A given tab decides alone: tab 0 brings the plus and the primary colour even for a change of
  // 0. Without a tab, only a change above 0 does.
  const isGain = tabIndex === undefined ? change > 0 : tabIndex === 0;
  const { date, time } = formatDateTime(item.createTime);
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.title} numberOfLines={1}>
          {item.bizDesc}
        </Text>
        <Text style={[styles.amount, { color: isGain ? colors.primary : colors.accent }]}>
          {isGain && '+'}
          {formatNumberWithCommas(change)}
        </Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.note}>
          {date} {time}
        </Text>
        <Text style={styles.note}>变动后余额: {formatNumberWithCommas(item.afterScore ?? item.afterStar ?? 0)}</Text>
      </View>
    </View>
  );
}
