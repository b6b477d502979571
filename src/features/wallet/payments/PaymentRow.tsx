import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { formatDateTime } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = PropsWithChildren<{
  number?: string;
  state: string;
  stateColor: string;
  title: string;
  time?: number | string;
  onPress?: () => void;
}>;

/** A payment in the account centre. What it has changed stands at its right. */
export function PaymentRow({ number, state, stateColor, title, time: at, onPress, children }: Props) {
  const { date, time } = formatDateTime(at);
  const content = (
    <>
      <View style={styles.line}>
        <Text style={styles.number} numberOfLines={1}>
          订单编号：{number}
        </Text>
        <Text style={[styles.state, { color: stateColor }]}>{state}</Text>
      </View>
      <View style={styles.line}>
        <View style={styles.side}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.note}>
            {date} {time}
          </Text>
        </View>
        <View style={[styles.side, styles.end]}>{children}</View>
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable exact onPress={onPress} role="button" style={styles.row}>
      {content}
    </Touchable>
  );
}

const styles = scaled({
  row: {
    gap: 16,
    paddingVertical: 24,
    marginHorizontal: 32,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  number: { flexShrink: 1, fontSize: 24, lineHeight: 34, color: colors.textFaint },
  state: { fontSize: 26, lineHeight: 34 },
  side: { gap: 8 },
  end: { alignItems: 'flex-end' },
  title: { fontSize: 30, lineHeight: 42, color: colors.text },
  note: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
