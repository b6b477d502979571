import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = { visible: boolean; onConfirm: () => void; onClose: () => void };

export const LogoutSheet = ({ visible, onConfirm, onClose }: Props) => (
  <Sheet visible={visible} onClose={onClose}>
    <View style={styles.header}>
      <Text style={styles.title}>退出登录</Text>
      <Touchable style={styles.close} onPress={onClose} role="button" aria-label="关闭">
        <CloseIcon size={calculateResponsiveWidth(60)} />
      </Touchable>
    </View>
    <Text style={styles.question}>是否要退出登录？</Text>
    <View style={styles.buttons}>
      <Button title="再考虑一下" color={colors.primary} onPress={onClose} />
      <Button title="确定退出" color={colors.danger} onPress={onConfirm} />
    </View>
  </Sheet>
);

const Button = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <Touchable style={[styles.button, { backgroundColor: color }]} onPress={onPress} role="button">
    <Text style={styles.buttonText}>{title}</Text>
  </Touchable>
);

const styles = scaled({
  header: { height: 104, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 34, lineHeight: 48, fontWeight: '600', color: colors.text },
  close: { position: 'absolute', right: 12, padding: 12 },
  question: { paddingVertical: 32, textAlign: 'center', fontSize: 30, lineHeight: 42, color: colors.textSoft },
  buttons: { gap: 24, padding: 32 },
  button: { height: 92, alignItems: 'center', justifyContent: 'center', borderRadius: 46 },
  buttonText: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.white },
});
