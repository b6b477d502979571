/*
 * Offers fixed amounts and a cell for a typed one, with the points that the fixed ones buy. The
 * amounts and the lowest one come from topUpTerms, which is fed with the loaded pay config.
 * Choosing a cell changes only what is marked, and the own cell also opens the sheet. The pay
 * button and the sheet both end in the same toast, so neither starts a payment.
 */
import pay from '@assets/wallet/btn_pay.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { formatNumberWithCommas } from '@/lib/texts';
import { ask } from '@/services/client';
import { whenSignedIn } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChevronIcon } from '@/ui/icons/icons';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { BalanceFigure } from '../BalanceFigure';
import { useFreshBalance } from '../useFreshBalance';
import { CustomAmountSheet } from './CustomAmountSheet';
import { topUpTerms } from './topUpAmount';

/** The cells show what a yuan buys at the usual rate. */
const POINTS_PER_YUAN = 100;

/** The cell for an amount of one's own, among the places of the others. */
const OWN = -1;

/** Nothing can be paid in the app yet. */
const tellClosed = () => VelToast.toast('通道升级中...');

/** What points cost. */
export default function TopUpCenterView() {
  const navigation = useNavigation();
  // The config can still be missing while it loads, so topUpTerms and the sheet are both called
  // without one at first.
  const { data: config } = useLoad(() => ask('getPayConfig'));
  const { amounts, lowest } = topUpTerms(config);
  // Either a position in amounts, 0 being the first cell, or OWN. As OWN is -1 and the positions
  // start at 0, the own cell can't be marked together with a fixed one.
  const [chosen, choose] = useState(0);
  // Kept apart from chosen, so closing the sheet leaves the own cell marked, and a further tap on
  // it opens the sheet again.
  const [isTyping, setTyping] = useState(false);
  useFreshBalance();

  // A cell's title is its amount times POINTS_PER_YUAN: an amount of 6 gives 600 points, with 6元
  // as the note. The link to the records goes through whenSignedIn, while the pay button needs no
  // such step for its toast.
  return (
    <CommonPageLayout title="充值中心" scrollEnabled={false}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <BalanceFigure unit="points" caption="当前积分余额" />
        <View style={styles.grid}>
          {amounts.map((amount, index) => (
            <Cell
              key={index}
              title={formatNumberWithCommas(amount * POINTS_PER_YUAN)}
              note={`${amount}元`}
              isChosen={chosen === index}
              onPress={() => choose(index)}
            />
          ))}
          <Cell
            title="输入金额"
            note={`最低${lowest}元`}
            isChosen={chosen === OWN}
            onPress={() => {
              // Both updates belong to one press and React applies them together, so the cell is
              // marked in the same render that opens the sheet.
              choose(OWN);
              setTyping(true);
            }}
          />
        </View>
        <Touchable still onPress={tellClosed} role="button" aria-label="立即充值" style={styles.pay}>
          <Image source={pay} style={styles.payPicture} />
        </Touchable>
        <Touchable
          onPress={() => whenSignedIn(() => navigation.navigate('TopUpRecord'))}
          role="link"
          style={styles.link}
        >
          <Text style={styles.linkText}>充值记录</Text>
          <ChevronIcon size={calculateResponsiveWidth(36)} />
        </Touchable>
        <SystemBarRoom />
      </ScrollView>
      <CustomAmountSheet visible={isTyping} onClose={() => setTyping(false)} config={config} onPay={tellClosed} />
    </CommonPageLayout>
  );
}

/**
 * The cell holds no state of its own: isChosen comes from the screen, so the marking moves as soon
 * as chosen changes.
 */
type CellProps = { title: string; note: string; isChosen: boolean; onPress: () => void };

const Cell = ({ title, note, isChosen, onPress }: CellProps) => (
  <Touchable
    exact
    style={[styles.cell, isChosen && styles.chosenCell]}
    role="radio"
    aria-checked={isChosen}
    onPress={onPress}
  >
    <Text style={[styles.cellTitle, isChosen && styles.chosenText]}>{title}</Text>
    <Text style={[styles.cellNote, isChosen && styles.chosenText]}>{note}</Text>
  </Touchable>
);

/**
 * The border is 2 wide whether or not a cell is chosen, and is white on white before. Choosing
 * therefore changes only colours and doesn't shift the content.
 */
const styles = scaled({
  content: { paddingBottom: 40 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 20, padding: 32 },
  cell: {
    width: 215,
    height: 150,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 2,
    borderRadius: 20,
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  chosenCell: { borderColor: colors.accent, backgroundColor: '#FFF6EC' },
  cellTitle: { fontSize: 36, lineHeight: 50, fontWeight: '600', color: colors.text },
  cellNote: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  chosenText: { color: colors.accent },
  pay: { alignSelf: 'center', marginTop: 24 },
  payPicture: { width: 600, height: 100 },
  link: { alignSelf: 'center', flexDirection: 'row', alignItems: 'center', marginTop: 16, padding: 16 },
  linkText: { fontSize: 28, lineHeight: 40, color: colors.textSoft },
});
