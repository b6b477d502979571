/*
 * Tells the user that a payment is being processed and repeats its details from the route's
 * parameters. It asks the server for nothing, so the pending state shown here doesn't change while
 * the screen is open. From here the user goes on to the records or back home.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { ClockIcon } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { goHome } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { DetailLine } from './DetailLine';

/** A payment that was made, and is not confirmed yet. */
export default function TopUpResultView() {
  const navigation = useNavigation();
  // amount needs its default because toFixed would throw on undefined; without a parameter the
  // line reads ¥0.00. A missing orderId or orderTime just leaves its value blank, and orderTime is
  // shown as it was passed, without formatting.
  const { amount = 0, orderId, orderTime } = useParams<'TopUpResult'>();
  return (
    <CommonPageLayout title="充值结果" contentContainerStyle={styles.content}>
      <ClockIcon size={calculateResponsiveWidth(160)} color={colors.accent} />
      <Text style={styles.title}>充值处理中</Text>
      <Text style={styles.hint}>请稍后查看充值记录确认结果</Text>
      <View style={styles.card}>
        <DetailLine name="充值金额">¥{amount.toFixed(2)}</DetailLine>
        <DetailLine name="订单号">{orderId}</DetailLine>
        <DetailLine name="充值时间">{orderTime}</DetailLine>
      </View>
      <Button title="查看充值记录" onPress={() => navigation.navigate('TopUpRecord')} style={styles.button} />
      <Button
        look="plain"
        title="返回首页"
        onPress={goHome}
        style={[styles.button, styles.outlined]}
        titleStyle={styles.outlinedTitle}
      />
    </CommonPageLayout>
  );
}

/**
 * The content centres its children, which would shrink them to their own width. The card and the
 * buttons therefore stretch themselves to fill the space between the paddings.
 */
const styles = scaled({
  content: { alignItems: 'center', paddingTop: 80, paddingHorizontal: 32 },
  title: { marginTop: 24, fontSize: 40, lineHeight: 56, fontWeight: '600', color: colors.text },
  hint: { marginTop: 12, fontSize: 28, lineHeight: 40, color: colors.textFaint },
  card: {
    alignSelf: 'stretch',
    gap: 28,
    marginTop: 56,
    marginBottom: 40,
    padding: 32,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  button: { alignSelf: 'stretch', marginTop: 24 },
  outlined: { borderWidth: 2, borderColor: colors.primary },
  outlinedTitle: { color: colors.primary },
});
