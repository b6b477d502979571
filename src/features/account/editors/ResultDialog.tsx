/*
 * Shows an outcome on a card with a picture, a title, a message and one button. It keeps no open
 * state of its own: the card is visible exactly while `result` is set, and the button and the
 * dialog's own closing both call `onClose`. The caller must clear `result` there, or the card
 * stays; `closeResult` in usePromoter does that.
 */
import failure from '@assets/images/dialog_error.png';
import success from '@assets/images/dialog_success.png';
import { Image } from 'expo-image';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Dialog } from '@/ui/dialogs/Dialog';
import { useChoice } from '@/ui/hooks/useChoice';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * `type` selects nothing but the picture; the words come ready-made from whoever builds the
 * result.
 */
export type Result = { type: 'success' | 'error'; title: string; message: string };

/** Says how something ended that matters more than a toast; it shows while there is a result. */
export function ResultDialog({ result, onClose }: { result?: Result; onClose: () => void }) {
  // The last one stays on the card while it fades out.
  const [shown] = useChoice<Result | undefined>(result, undefined);
  // Visibility follows `result`, the content follows `shown`. Read from `result`, the words would
  // vanish on closing and a success would turn into the error picture, which stands for anything
  // but 'success'.
  return (
    <Dialog visible={!!result} onClose={onClose} role="alertdialog" label={shown?.title} style={styles.card}>
      <Image source={shown?.type === 'success' ? success : failure} style={styles.picture} />
      <Text style={styles.title}>{shown?.title}</Text>
      <Text style={styles.message}>{shown?.message}</Text>
      <Button title="确定" onPress={onClose} style={styles.button} />
    </Dialog>
  );
}

const styles = scaled({
  card: { alignItems: 'center', padding: 48 },
  picture: { width: 180, height: 180 },
  title: { marginTop: 24, fontSize: 38, lineHeight: 52, fontWeight: '700', color: colors.text },
  message: { marginTop: 16, textAlign: 'center', fontSize: 30, lineHeight: 44, color: colors.textSoft },
  button: { alignSelf: 'stretch', marginTop: 48 },
});
