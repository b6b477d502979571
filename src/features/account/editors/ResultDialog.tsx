import failure from '@assets/images/dialog_error.png';
import success from '@assets/images/dialog_success.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/dialogs/Modal';
import { useChoice } from '@/ui/hooks/useChoice';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

export type Result = { type: 'success' | 'error'; title: string; message: string };

/** Says how something ended that matters more than a toast; it shows while there is a result. */
export function ResultDialog({ result, onClose }: { result?: Result; onClose: () => void }) {
  // The last one stays on the card while it fades out.
  const [shown] = useChoice<Result | undefined>(result, undefined);
  return (
    <Modal visible={!!result} onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <View style={styles.card} role="alertdialog" aria-label={shown?.title}>
          <Image source={shown?.type === 'success' ? success : failure} style={styles.picture} />
          <Text style={styles.title}>{shown?.title}</Text>
          <Text style={styles.message}>{shown?.message}</Text>
          <Touchable style={styles.button} onPress={onClose} role="button">
            <Text style={styles.buttonText}>确定</Text>
          </Touchable>
        </View>
      </View>
    </Modal>
  );
}

const styles = scaled({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.shade },
  card: { width: 640, alignItems: 'center', padding: 48, borderRadius: 24, backgroundColor: colors.white },
  picture: { width: 180, height: 180 },
  title: { marginTop: 24, fontSize: 38, lineHeight: 52, fontWeight: '700', color: colors.text },
  message: { marginTop: 16, textAlign: 'center', fontSize: 30, lineHeight: 44, color: colors.textSoft },
  button: {
    alignSelf: 'stretch',
    height: 88,
    marginTop: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 44,
    backgroundColor: colors.primary,
  },
  buttonText: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.white },
});
