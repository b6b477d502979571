/*
 * Draws a picture as a button, chosen by type from a small table. What a press does is left to the
 * caller's onPress; the type settles only the look and the label.
 */
import exchange from '@assets/wallet/btn_exchange.png';
import topUp from '@assets/wallet/btn_top_up.png';
import withdraw from '@assets/wallet/btn_withdraw.png';
import { Image } from 'expo-image';

import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';

/**
 * The button has no text of its own, so the label is what a screen reader says.
 */
const looks = {
  star: { picture: exchange, label: '兑换' },
  withdrawcash: { picture: withdraw, label: '提现' },
  point: { picture: topUp, label: '充值' },
};

export type PointButtonType = keyof typeof looks;

/** What can be done with a balance. */
export function PointButton({ type, onPress }: { type: PointButtonType; onPress: () => void }) {
  const { picture, label } = looks[type];
  return (
    <Touchable onPress={onPress} role="button" aria-label={label} style={styles.button}>
      <Image source={picture} style={styles.picture} />
    </Touchable>
  );
}

const styles = scaled({
  button: { alignSelf: 'flex-start' },
  picture: { width: 166, height: 60 },
});
