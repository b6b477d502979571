/*
 * Draws the card that thanks the user after a reward: a picture, the receiver's name, the points
 * and one button. It holds no state; `useReward` stores the amount, makes the card visible once
 * the payment has succeeded, and hides it on confirmation.
 */
import gift from '@assets/images/reward.png';
import { Image } from 'expo-image';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Dialog } from '@/ui/dialogs/Dialog';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  /**
   * `useReward` derives this from the same state as the amount sheet's visibility, so the two are
   * never asked to show together.
   */
  visible: boolean;
  /** Who got the points. */
  username: string;
  /**
   * The amount the user gave, not a balance. It is written with the separators of the locale, such
   * as 12,000 for 12000 in English. Before the first reward `useReward` passes 0 while the card is
   * hidden.
   */
  score: number;
  /**
   * Called by the button alone. The card doesn't hide itself, so the owner must set `visible` to
   * false here.
   */
  onConfirm: () => void;
};

/** Confirms a reward. */
export const RewardSuccessModal = ({ visible, username, score, onConfirm }: Props) => (
  <Dialog visible={visible} style={styles.card} label="打赏成功">
    <Image source={gift} style={styles.picture} contentFit="contain" />
    <Text style={styles.title}>打赏成功</Text>
    <Text style={styles.line} numberOfLines={1}>
      打赏 <Text style={styles.name}>{username}</Text>
    </Text>
    <Text style={styles.score}>{score.toLocaleString()}积分</Text>
    <Text style={styles.thanks}>感谢你的支持和打赏</Text>
    <Button title="确定" style={styles.button} onPress={onConfirm} />
  </Dialog>
);

const styles = scaled({
  card: { width: 660, padding: 48, alignItems: 'center' },
  picture: { width: 100, height: 100 },
  title: { marginTop: 20, fontSize: 38, lineHeight: 52, fontWeight: '700', color: colors.text },
  line: { marginTop: 24, fontSize: 30, lineHeight: 42, color: colors.textSoft },
  name: { fontWeight: '600', color: colors.primary },
  score: { marginTop: 8, fontSize: 44, lineHeight: 60, fontWeight: '700', color: colors.accent },
  thanks: { marginTop: 8, marginBottom: 36, fontSize: 26, lineHeight: 36, color: colors.textFaint },
  button: { alignSelf: 'stretch', height: 80 },
});
