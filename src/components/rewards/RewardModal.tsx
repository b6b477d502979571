/*
 * Asks for an amount in a sheet and passes it on once it is valid. Each keystroke is filtered by
 * `amountText`, read by `amountOf` and judged by `amountFault`; the verdict feeds the hint under
 * the field, and `give` asks for it again before it accepts. An accepted amount first closes the
 * keyboard, then the sheet, and only then reaches the caller.
 */
import coin from '@assets/images/icon_recharge.png';
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { FormSheet } from '@/ui/dialogs/FormSheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';

import { amountFault, amountOf, amountText, type RewardBounds } from './amounts';

type Props = {
  /** Nothing until they are known. */
  bounds?: RewardBounds;
  visible: boolean;
  onClose: () => void;
  /** Called at most once for each opening. */
  onReward: (amount: number) => void;
};

/** Milliseconds for the keyboard to close. */
const KEYBOARD_CLOSES_IN = 200;
const UNKNOWN = '--';

/** Asks how many points to give. The caller sends them. Each opening starts with an empty form. */
export const RewardModal = ({ visible, onClose, ...form }: Props) => (
  <FormSheet visible={visible} onClose={onClose} title="打赏">
    <Amount onClose={onClose} {...form} />
  </FormSheet>
);

/**
 * The text, the tried mark and the guard live inside the sheet's content, not in `RewardModal`, so
 * they start afresh when this component is mounted anew.
 */
function Amount({ onClose, onReward, bounds }: Omit<Props, 'visible'>) {
  const [text, setText] = useState('');
  const [isTried, setTried] = useState(false);
  // A ref, not state, because it changes at once: a second press during the wait for the keyboard
  // already sees it. It is never set back, which keeps `onReward` to one call.
  const isGiven = useRef(false);
  const amount = amountOf(text);
  // An empty field gives NaN and stays without a fault until the user has tried to send it. A
  // typed 5 with a minimum of 10 is told at once. Without bounds nothing can be judged.
  const fault = bounds && (isTried || !Number.isNaN(amount)) ? amountFault(amount, bounds) : undefined;
  const { balance, minReward = UNKNOWN, maxReward = UNKNOWN } = bounds ?? {};

  const type = (typed: string) => {
    setText(amountText(typed));
    // Emptying the field after a failed try brings back the neutral hint instead of the fault.
    setTried(false);
  };

  const give = () => {
    setTried(true);
    // Bounds are checked here too, as the keyboard's done key also leads here and not only the
    // button. `fault` can't serve as the check, since it is still undefined for an empty field at
    // the first try; `amountFault` refuses NaN because it fails both range comparisons.
    if (!bounds || amountFault(amount, bounds) || isGiven.current) return;
    isGiven.current = true;
    Keyboard.dismiss();
    // `onClose` comes first: `useReward` keeps both of its dialogs in one state, so a close that
    // came last could hide what `onReward` had just shown. The amount is the one from the moment
    // of the press.
    setTimeout(() => {
      onClose();
      onReward(amount);
    }, KEYBOARD_CLOSES_IN);
  };

  return (
    <View style={styles.form}>
      <View style={styles.balance}>
        <Text style={styles.label}>积分余额：</Text>
        <Image source={coin} style={styles.coin} contentFit="contain" />
        <Text style={styles.amount}>{balance?.toLocaleString() ?? UNKNOWN}</Text>
      </View>
      <TextInput
        aria-label="打赏积分"
        style={styles.input}
        value={text}
        onChangeText={type}
        placeholder="请输入打赏积分"
        inputMode="numeric"
        returnKeyType="done"
        onSubmitEditing={give}
      />
      <Text style={[styles.hint, !!fault && styles.fault]} numberOfLines={1} role={fault ? 'alert' : undefined}>
        {fault ?? `打赏金额必须为${minReward}～${maxReward}个积分`}
      </Text>
      <Button title="打赏" style={styles.button} busy={!bounds} onPress={give} />
    </View>
  );
}

const styles = scaled({
  form: { paddingTop: 20, paddingHorizontal: 40, paddingBottom: 40 },
  balance: { flexDirection: 'row', alignItems: 'center', marginBottom: 24 },
  label: { fontSize: 30, lineHeight: 42, color: colors.textSoft },
  coin: { width: 40, height: 40, marginRight: 8 },
  amount: { fontSize: 34, lineHeight: 46, fontWeight: '700', color: colors.text },
  input: {
    height: 80,
    paddingHorizontal: 28,
    borderRadius: 16,
    backgroundColor: colors.field,
    fontSize: 32,
    color: colors.text,
  },
  hint: { marginTop: 16, marginBottom: 28, fontSize: 26, lineHeight: 36, color: colors.textFaint },
  fault: { color: colors.accent },
  button: { height: 80 },
});
