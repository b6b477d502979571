/*
 * Lists the user's top-ups as cards. The loader from topUpPages goes into usePages, whose result
 * PageList draws with one OrderCard for each order. A card asks topUpState for the text and the
 * result of its order, and the result picks the icon and the colour.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { TopUpOrder } from '@/lib/records';
import { formatNumberWithCommas } from '@/lib/texts';
import { formatDateTime } from '@/lib/times';
import { CheckIcon, ClockIcon } from '@/ui/icons/icons';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { DetailLine } from './DetailLine';
import { topUpPages } from './paymentPages';
import { resultColors, topUpState } from './topUpStates';

/** What the user has paid for points. */
export default function TopUpRecordView() {
  // Orders are keyed by payOrderId and not by paySerialNo, which can be missing, as the fallback
  // in the card shows.
  const pages = usePages(topUpPages(), { keyOf: ({ payOrderId }) => payOrderId });
  // refresh has to stand after the spread, or the function from pages would overwrite the
  // undefined. PageList thus gets everything from usePages except a way to refresh.
  return (
    <CommonPageLayout title="充值记录" scrollEnabled={false}>
      <PageList
        pages={{ ...pages, refresh: undefined }}
        emptyText="暂无充值记录"
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <OrderCard order={item} />}
      />
    </CommonPageLayout>
  );
}

function OrderCard({ order }: { order: TopUpOrder }) {
  // Only a success gets the check mark. Pending and failed orders share the clock, with the colour
  // and the text taken from their own result.
  const { short, result } = topUpState(order.state);
  const { date, time } = formatDateTime(order.createTime);
  // A missing amount counts as 0 and reads ¥0.00, while 12.5 reads ¥12.50. The order number uses
  // || and not ??, so that an empty serial number also gives way to payOrderId.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {result === 'success' ? (
          <CheckIcon size={ICON_SIZE} isChecked />
        ) : (
          <ClockIcon size={ICON_SIZE} color={resultColors[result]} />
        )}
        <Text style={[styles.state, { color: resultColors[result] }]}>{short}</Text>
        <Text style={styles.note}>{date}</Text>
      </View>
      <DetailLine name="充值金额">¥{(order.amount ?? 0).toFixed(2)}</DetailLine>
      <DetailLine name="获得积分" color={colors.accent}>
        {formatNumberWithCommas(order.score ?? 0)}
      </DetailLine>
      <View style={styles.foot}>
        <Text style={styles.note}>{time}</Text>
        <Text style={[styles.note, styles.number]} numberOfLines={1}>
          订单号：{order.paySerialNo || order.payOrderId}
        </Text>
      </View>
    </View>
  );
}

/**
 * Can stand below OrderCard because the card reads it only while rendering, when the module has
 * already run to its end.
 */
const ICON_SIZE = calculateResponsiveWidth(44);

const styles = scaled({
  list: { gap: 20, padding: 24, paddingBottom: 0 },
  card: { gap: 16, padding: 28, borderRadius: 20, backgroundColor: colors.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  state: { flex: 1, fontSize: 30, lineHeight: 42, fontWeight: '600' },
  note: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 20,
    paddingTop: 20,
    borderTopWidth: pt(1),
    borderTopColor: colors.line,
  },
  number: { flexShrink: 1 },
});
