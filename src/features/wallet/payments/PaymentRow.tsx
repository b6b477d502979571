/*
 * Lays out one payment: order number and state above, title and time below, and the caller's
 * children at the right. The caller brings finished texts and colours, so nothing here depends on
 * what a state means.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { formatDateTime } from '@/lib/times';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { recordStyles } from '../recordStyles';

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
  // The time prop goes by the name of at in here, because time is taken by the formatted part.
  const { date, time } = formatDateTime(at);
  const content = (
    <>
      <View style={recordStyles.line}>
        <Text style={[recordStyles.note, styles.number]} numberOfLines={1}>
          订单编号：{number}
        </Text>
        <Text style={[styles.state, { color: stateColor }]}>{state}</Text>
      </View>
      <View style={recordStyles.line}>
        <View style={styles.side}>
          <Text style={recordStyles.title}>{title}</Text>
          <Text style={recordStyles.note}>
            {date} {time}
          </Text>
        </View>
        <View style={[styles.side, styles.end]}>{children}</View>
      </View>
    </>
  );
  // Without onPress the row is a plain View, so it has no button role. Both branches share the
  // content and the row style, so a change of layout belongs in content.
  if (!onPress) return <View style={recordStyles.row}>{content}</View>;
  return (
    <Touchable exact onPress={onPress} role="button" style={recordStyles.row}>
      {content}
    </Touchable>
  );
}

const styles = scaled({
  number: { flexShrink: 1 },
  state: { fontSize: 26, lineHeight: 34 },
  side: { gap: 8 },
  end: { alignItems: 'flex-end' },
});
