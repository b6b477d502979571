import failure from '@assets/images/dialog_error.png';
import success from '@assets/images/dialog_success.png';
import { Image } from 'expo-image';
import { TouchableOpacity, View } from 'react-native';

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
          <TouchableOpacity style={styles.button} onPress={onClose} activeOpacity={0.7} role="button">
            <Text style={styles.buttonText}>确定</Text>
          </TouchableOpacity>
        </View>
      </View>
    </Modal>
  );
}

const styles = scaled({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: { width: 640, alignItems: 'center', padding: 48, borderRadius: 24, backgroundColor: '#FFFFFF' },
  picture: { width: 180, height: 180 },
  title: { marginTop: 24, fontSize: 38, lineHeight: 52, fontWeight: '700', color: '#333333' },
  message: { marginTop: 16, textAlign: 'center', fontSize: 30, lineHeight: 44, color: '#666666' },
  button: {
    alignSelf: 'stretch',
    height: 88,
    marginTop: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 44,
    backgroundColor: '#34C759',
  },
  buttonText: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: '#FFFFFF' },
});
