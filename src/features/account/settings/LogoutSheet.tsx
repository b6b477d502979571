/*
 * Asks for confirmation before signing out. It holds no state: both buttons only call back, so
 * whoever shows the sheet must also close it, even after a confirmation.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Sheet } from '@/ui/dialogs/Sheet';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { visible: boolean; onConfirm: () => void; onClose: () => void };

/**
 * The confirming button is throttled at 2000 ms, since it starts a network request.
 */
export const LogoutSheet = ({ visible, onConfirm, onClose }: Props) => (
  <Sheet visible={visible} onClose={onClose} title="退出登录">
    <Text style={styles.question}>是否要退出登录？</Text>
    <View style={styles.buttons}>
      <Button title="再考虑一下" onPress={onClose} />
      <Button look="danger" title="确定退出" onPress={onConfirm} throttle={2000} />
    </View>
  </Sheet>
);

const styles = scaled({
  question: { paddingVertical: 32, textAlign: 'center', fontSize: 30, lineHeight: 42, color: colors.textSoft },
  buttons: { gap: 24, padding: 32 },
});
