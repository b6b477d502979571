/*
 * Shows the signed-in user's two balances beside four wallet shortcuts, in a white card that is
 * pulled up over the header above it. The figures are read from UserStore while rendering, and
 * observer redraws the card when they change. A press on a balance or a shortcut hands a route
 * name to openScreen, which decides whether the person must be signed in first. The card keeps no
 * state of its own.
 */
import exchange from '@assets/images/exchange.png';
import recharge from '@assets/images/recharge.png';
import reward from '@assets/images/reward.png';
import withdraw from '@assets/images/withdraw.png';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { RouteName } from '@/lib/routes';
import { UserStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { openScreen } from './menuTargets';

/**
 * The order here is the order on the card, two to a line. The title is also the React key, so two
 * entries must not share one.
 */
const wallet: { title: string; picture: number; route: RouteName }[] = [
  { title: '兑换', picture: exchange, route: 'StarExchange' },
  { title: '充值', picture: recharge, route: 'TopUpCenter' },
  { title: '打赏', picture: reward, route: 'ExpertForumScreen' },
  { title: '提现', picture: withdraw, route: 'Withdraw' },
];

/** What the user owns, and what can be done with it. */
export const BalanceCard = observer(function BalanceCard() {
  // The store has to be read inside this render, as here: MobX tracks what is read while an
  // observer renders, and a value copied out beforehand would not refresh the card.
  return (
    <View style={styles.card}>
      <View style={styles.balances}>
        <Balance title="星星" count={UserStore.stars} route="StarCenter" />
        <Balance title="积分" count={UserStore.points} route="PointsCenter" />
      </View>
      <View style={styles.divider} />
      <View style={styles.wallet}>
        {wallet.map(({ title, picture, route }) => (
          <Touchable key={title} style={styles.button} onPress={() => openScreen(route)} role="button">
            <Image source={picture} style={styles.picture} />
            <Text style={styles.text}>{title}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
});

/**
 * A balance is a button as well as a figure: its route opens the page behind that number.
 */
const Balance = ({ title, count, route }: { title: string; count: number; route: RouteName }) => (
  <Touchable style={styles.balance} onPress={() => openScreen(route)} role="button">
    <Text style={styles.text} numberOfLines={1}>
      {title}: <Text style={styles.count}>{count}</Text>
    </Text>
  </Touchable>
);

/**
 * Both halves come to the same height: two balances of 84 make 168, and so do four half-width
 * buttons of 84 wrapped into two rows. With 20 of padding above and below, the card is 208 high,
 * and the negative margin lays 105 of that over the header.
 */
const styles = scaled({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -105,
    marginHorizontal: 32,
    paddingVertical: 20,
    borderRadius: 20,
    backgroundColor: colors.white,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.1)',
  },
  balances: { minWidth: 300, paddingLeft: 32, paddingRight: 16 },
  balance: { height: 84, justifyContent: 'center' },
  count: { fontSize: 30, fontWeight: '600', color: colors.primary },
  divider: { width: pt(1), height: 128, backgroundColor: colors.line },
  wallet: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  button: { width: '50%', height: 84, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  picture: { width: 56, height: 56 },
  text: { fontSize: 28, lineHeight: 44, color: colors.text },
});
